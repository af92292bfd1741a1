/*
 * Follows the daily reminders from their scheduling to the tap that opens an editor. The simulated
 * phone keeps its alarms, shown notifications and channels from one launch to the next, so a test
 * can end a run, move the clock and start the app again, with or without a screen. The tests then
 * read the system's side directly: which times are set, in what language and with which sound.
 */
import { StyleSheet } from 'react-native';
import { backgroundTasks } from '@/testing/phone/kotlin/backgroundTask';
import { notificationManager, serialized } from '@/testing/phone/kotlin/notifications';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

/**
 * Months count from 0, so 4 is May. Days past the end of the month roll over into June.
 */
const may = (day: number, hour: number) => new Date(2024, 4, day, hour).getTime();

function phoneAtNoon() {
  jest.useFakeTimers({ now: may(15, 12) });
  const phone = new Phone();
  const system = phone.memory(notificationManager);
  const times = () => [...system.alarms.values()].map(({ trigger }) => trigger.timestamp);
  return { phone, system, times };
}

test('a tap on a reminder starts the app in the right editor, and only once', async () => {
  const { phone, system, times } = phoneAtNoon();
  const app = await launch(phone);
  await app.passOnboarding();
  await app.wait(2000);
  // Ten evenings are set ahead, from May 15 to May 24, beginning with today because noon is before
  // 20:00.
  expect(times()).toEqual(Array.from({ length: 10 }, (_, day) => may(15 + day, 20)));
  const first = system.alarms.get('reminder-1')!;
  expect(first.content).toMatchObject({ title: 'How was your day?', sound: true });
  // The sound key has to be absent, unlike the null that a silent channel carries.
  expect(system.channels.get(first.trigger.channelId)).not.toHaveProperty('sound');

  jest.setSystemTime(may(15, 20));
  // One reminder and one foreign message are on display. The start has to remove its own and leave
  // the other.
  system.shown = [first, { ...first, identifier: 'a push message' }];
  system.lastResponse = { notification: serialized(first) };
  await (await launch(phone)).see('Add Daily Reflection');
  expect(times()[0]).toBe(may(16, 20));
  expect(system.shown).toMatchObject([{ identifier: 'a push message' }]);

  // The phone still reports the same last response, so the app itself must remember that it has
  // dealt with this tap.
  const later = await launch(phone);
  await later.wait(1000);
  expect(later.screen.queryByText('Add Daily Reflection')).toBeNull();
  jest.setSystemTime(may(16, 13));
  // The reminder of May 15 is tapped on May 16 at 13:00, and the reflection must belong to the
  // evening that it asked about.
  await later.emit('onDidReceiveNotificationResponse', { notification: serialized(first) });
  await later.see('Add Daily Reflection');
  const { reflection } = (await later.getStore()).getState().records.current;
  expect(new Date(reflection!.recordTime).getDate()).toBe(15);
});

test('a tap opens the editor also after Back has closed the app, whose process lives on', async () => {
  const { phone, system } = phoneAtNoon();
  const app = await launch(phone);
  await app.passOnboarding();
  await app.wait(2000);
  const notification = serialized(system.alarms.get('reminder-1')!);
  jest.setSystemTime(may(15, 20));
  // The tap arrives while the app is being reopened in the same process, so nothing from a fresh
  // start can help it.
  await app.reopen(() => app.emit('onDidReceiveNotificationResponse', { notification }));
  await app.see('Add Daily Reflection');
});

test.each([
  ['the chosen language', 'de', 'Wie war Ihr Tag?'],
  ["the phone's", undefined, 'How was your day?'],
] as const)('a task schedules on in %s, and leaves alone what is shown', async (_, payload, title) => {
  const { phone, system, times } = phoneAtNoon();
  const app = await launch(phone);
  await app.passOnboarding();
  const store = await app.getStore();
  if (payload) await app.act(async () => store.dispatch({ type: 'SETTINGS_SET_LANGUAGE', payload }));
  await app.wait(2000);
  system.shown = [system.alarms.get('reminder-1')!];

  // On May 24 at noon only the last of the first ten alarms is still ahead.
  jest.setSystemTime(may(24, 12));
  const { emit, wait } = await launch(phone, { hasScreen: false });
  const [taskName] = phone.memory(backgroundTasks).keys();
  await emit('TaskManager.executeTask', { executionInfo: { taskName, eventId: '1' } });
  await wait(1000);
  // The series starts again with this evening and runs to May 33, which is June 2.
  expect(times()).toEqual(Array.from({ length: 10 }, (_, day) => may(24 + day, 20)));
  expect(system.alarms.get('reminder-1')!.content.title).toBe(title);
  // Unlike a start with a screen, the task must not clear a reminder that the user may not have
  // seen yet.
  expect(system.shown).toHaveLength(1);
  // The system has to be told that the task has ended.
  expect(phone.calls).toContainEqual(['finishTask', taskName, expect.anything()]);
});

test('a push message that holds only data offers its report while the app is open', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  const content = { title: 'Report', body: 'It is ready', data: { urlToOpen: 'brv://report/1' } };
  await app.emit('onDidReceiveNotification', { date: 1, request: { identifier: '0:1', content } });
  await app.see('It is ready');
});

test('who skips the permission and grants it later is reminded, also beyond the tenth time', async () => {
  const { phone, system, times } = phoneAtNoon();
  // Refused for good, the permission can't be asked for in the app, so agreeing to be reminded has
  // to open the settings.
  system.permission.refuseForGood();
  const app = await launch(phone);
  await app.passOnboarding();
  await app.press(/Add pain record/i);
  await app.press(/Save record and close/i);
  await app.press(/Yes, remind me/i);
  await app.wait(100);
  expect(phone.calls).toContainEqual(['openNotificationsSettings']);
  await app.press('Skip');
  await app.press(/^Yes$/i);
  await app.see(/Add daily reflection/);

  const nextRun = await launch(phone);
  system.permission.granted = true;
  // May 30 lies after all ten evenings counted from May 15, so an alarm for today shows that the
  // return to the app sets new ones.
  jest.setSystemTime(may(30, 12));
  await nextRun.emit('appStateDidChange', { app_state: 'active' });
  await nextRun.wait(100);
  expect(times()[0]).toBe(may(30, 20));
});

test('a reminder with the sound off goes through a silent channel', async () => {
  const { phone, system } = phoneAtNoon();
  const app = await launch(phone);
  await app.passOnboarding();
  await app.press(/Menu/, 'tab');
  await app.press(/Settings/);
  await app.press(/Edit: Daily at 8:00/);
  await app.fireEvent.press(await app.screen.findByLabelText('Sound'));
  await app.press(/Apply changes/i);
  await app.see('Notification: Vibration');

  // The sound is switched off in two places that must agree, the content of the alarm and the
  // channel it goes through.
  const { content, trigger } = system.alarms.get('reminder-1')!;
  expect(content).toMatchObject({ sound: false, vibrate: [0, 300] });
  expect(system.channels.get(trigger.channelId)).toMatchObject({ sound: null, enableVibrate: true });
});

test('a touch on the very switch of a privacy row reaches the row', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  await app.press(/Menu/, 'tab');
  await app.press(/Settings/);
  const row = await app.screen.findByRole('switch', { name: 'Allow crash reporting' });
  // Unlike a browser's click, a touch goes only to the innermost view that claims it.
  const picture = row.queryAll(({ props }) => StyleSheet.flatten(props.style)?.pointerEvents === 'none');
  expect(picture).toHaveLength(1);
});
