/*
 * Runs the app on a simulated phone with a faked clock and lets evenings, nights and hours go by
 * while an editor is open, to settle which time and day an unfinished entry gets. A test launches
 * at a fixed time, opens an editor, and then moves on either with the app in front or by a round
 * trip through the background, sometimes with a tapped reminder. What the screen names is checked
 * first, and where something is saved, the entry in the store is checked too.
 */
import { launch, type RunningApp } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

async function launchAt(time: string) {
  // The clock is faked before the launch, so that the app already starts at the given time. The
  // strings carry no zone and are read as local time, so getDate() and getHours() give the written
  // numbers in any zone.
  jest.useFakeTimers({ now: new Date(time) });
  const app = await launch(new Phone());
  await app.passOnboarding();
  return app;
}

async function writeNote(app: RunningApp) {
  await app.press(/Notes/);
  await app.wait(500);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(''), 'By the sea');
}

async function comeBackAt(app: RunningApp, time: string) {
  await app.emit('appStateDidChange', { app_state: 'background' });
  // The jump moves the date without running the timers that fall due, so the app has to notice the
  // new time on its return.
  jest.setSystemTime(new Date(time));
  await app.emit('appStateDidChange', { app_state: 'active' });
}

test.each<[string, (app: RunningApp) => Promise<unknown>]>([
  ['the next morning', (app) => comeBackAt(app, '2024-03-15T07:30')],
  ['after midnight, with the app in front', (app) => app.wait(2 * 3_600_000)],
])('a pain that was written in the evening and is saved %s is of the evening', async (_when, pass) => {
  // From 23:00, the two hours of waiting end at 01:00 on March 15, and the other row returns at
  // 07:30, so both cross midnight.
  const app = await launchAt('2024-03-14T23:00');
  await app.press(/Add pain record/i);
  await writeNote(app);
  await pass(app);
  await app.see('Mar 14, 2024');
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  const [saved] = (await app.getStore()).getState().records.list;
  expect(new Date(saved!.recordTime).getDate()).toBe(14);
});

test('a pain without a chosen time shows the start with which it is stored', async () => {
  const app = await launchAt('2024-03-14T15:30');
  await app.press(/Add pain record/i);
  await app.press(/How long/);
  await app.see('3:30 PM');
  // Another answer does not fix the time: 600,000 ms after 3:30 the page shows 3:40.
  await app.press(/Constant/, 'checkbox');
  await app.wait(600_000);
  await app.see('3:40 PM');
  await comeBackAt(app, '2024-03-14T18:00');
  await app.see('6:00 PM');
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  const [saved] = (await app.getStore()).getState().records.list;
  expect(new Date(saved!.recordTime).getHours()).toBe(18);
});

/** A reminder is tapped, and brings the app back. That of an evening asks for the day, the others for the pain. */
async function tapReminderAt(app: RunningApp, time: string, day?: string) {
  await app.emit('appStateDidChange', { app_state: 'background' });
  jest.setSystemTime(new Date(time));
  // Without a day, JSON.stringify drops the key, and the data is "{}".
  const request = { identifier: 'reminder-1', content: { dataString: JSON.stringify({ day }) } };
  await app.emit('onDidReceiveNotificationResponse', { notification: { date: Date.now(), request } });
  await app.emit('appStateDidChange', { app_state: 'active' });
  await app.wait(1000);
}

test('a reminder leads on into a pain of the same day, and leaves that of the day before alone', async () => {
  const app = await launchAt('2024-03-14T14:00');
  await app.press(/Add pain record/i);
  await writeNote(app);
  await tapReminderAt(app, '2024-03-14T15:00');
  app.screen.getByDisplayValue('By the sea');
  await tapReminderAt(app, '2024-03-15T07:00');
  await app.press(/Save and close/i);
  await app.see('Pain record saved successfully');
  await app.press(/Save record and close/i);
  await app.wait(1000);
  const { list } = (await app.getStore()).getState().records;
  // The empty note shows that the second tap opened a new entry and did not carry the old one
  // over.
  expect(list.map(({ note, recordTime }) => [note, new Date(recordTime).getDate()])).toEqual([
    ['By the sea', 14],
    ['', 15],
  ]);
});

test('a reflection that nobody has begun asks about the day of the return, and once begun it names its day', async () => {
  const app = await launchAt('2024-03-14T20:00');
  const { rootNavigation } = jest.requireActual('@/core/navigation/rootNavigation');
  await app.act(async () => rootNavigation.navigate('common', { screen: 'createReflection' }));
  await comeBackAt(app, '2024-03-15T20:00');
  await app.see(/mattered to you today/);
  await writeNote(app);
  await comeBackAt(app, '2024-03-16T20:00');
  await app.see('Mar 15, 2024');
});

test('after a reflection that waited for the next evening’s reminder, one pain record opens, not two', async () => {
  const app = await launchAt('2024-03-14T20:00');
  const { getCurrentScreen, rootNavigation } = jest.requireActual('@/core/navigation/rootNavigation');
  await app.act(async () => rootNavigation.navigate('common', { screen: 'createReflection' }));
  await writeNote(app);
  await tapReminderAt(app, '2024-03-15T20:01', '2024-03-15');
  await app.press(/Save and close/i);
  await app.wait(1000);
  await writeNote(app);
  // The first save must lead to createRecord and the second to main, so another editor waiting
  // behind them would fail the last check.
  for (const next of ['createRecord', 'main']) {
    await app.press(/Save record and close/i);
    await app.wait(1000);
    expect(getCurrentScreen()).toBe(next);
  }
  expect((await app.getStore()).getState().records.list).toHaveLength(3);
});
