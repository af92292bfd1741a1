/*
 * Runs the scheduling of reminders against fakes of the device's notifications, permission and
 * foreground events, and reads what ends up scheduled. The clock of the store stands at noon on 15
 * May 2024, from which the expected times follow. Some tests await the refresh itself; where a
 * refresh follows from another action, they wait for the pending promises instead. The catalogs
 * are imported for their effect alone, as the titles are compared as texts.
 */
import '@/start/catalogs';
import { getOffset } from '@/core/dates/clock';
import type { RecordsState } from '@/modules/Records/model';
import { comeToForeground, foregroundListeners } from '@/platform/fakes/appState';
import { notificationCenter, notifications } from '@/platform/fakes/notifications';
import { notificationPermission } from '@/platform/fakes/permissions';
import { dailyReflection, diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import type { Reminder } from '../model';
import { deleteReminder, editReminder, setLanguage } from '../operations';
import { refreshAllReminders } from './refresh';
import { notificationsInit } from './setUp';

const may = (day: number, hour: number) => new Date(2024, 4, day, hour).getTime();
const settled = () => new Promise((resolve) => setImmediate(resolve));

const daily = (id: number, time: string, enabled = true): Reminder => ({
  id,
  enabled,
  sound: true,
  vibration: true,
  created_at: may(1, 0),
  frequency_info: { frequency: 'daily', time, repeat_every: '1' },
});

function deviceWith(reminders: Reminder[], records: Partial<RecordsState> = {}) {
  return exampleStore({ settings: { reminders }, records: diary(records) }, { now: () => may(15, 12) });
}

// The fakes are shared by all tests here, so what one has scheduled or refused must not reach the
// next.
beforeEach(() => {
  jest.restoreAllMocks();
  notificationCenter.scheduled = [];
  notificationPermission.granted = true;
});

test('each enabled reminder has its next ten firings scheduled, however often another fires', async () => {
  const hourly = { frequency: 'hourly', time_start: '08:00', time_end: '20:00', repeat_every: '1' } as const;
  const reminders = [
    daily(7, '09:00'),
    daily(3, '13:00', false),
    { ...daily(2, ''), frequency_info: hourly },
  ];
  await deviceWith(reminders).dispatch(refreshAllReminders());
  // Ids follow the place in the list, not the reminder's own id: place 0 has 1 to 10, place 1 has
  // 11 to 20, place 2 has 21 to 30. A disabled reminder leaves its range empty.
  const timesFrom = (first: number) =>
    notificationCenter.scheduled.filter(({ id }) => id >= first && id < first + 10).map(({ time }) => time);
  // At noon 09:00 has passed, so the first firing is on the 16th.
  expect(timesFrom(1)).toEqual(Array.from({ length: 10 }, (_, day) => may(16 + day, 9)));
  expect(timesFrom(11)).toEqual([]);
  // Hours beyond 23 run on into the next day: 32 is 08:00 on the 16th. Eight firings are left
  // today, two follow tomorrow.
  expect(timesFrom(21)).toEqual([13, 14, 15, 16, 17, 18, 19, 20, 32, 33].map((hour) => may(15, hour)));
});

test('no number of reminders needs more alarms than Android gives to an app', async () => {
  // 60 reminders with 10 firings each would make 600 alarms; the limit over all reminders cuts
  // them.
  const reminders = Array.from({ length: 60 }, (_, id) => daily(id, '20:00'));
  await deviceWith(reminders).dispatch(refreshAllReminders());
  expect(notificationCenter.scheduled.length).toBeLessThan(500);
});

test('a refresh that the system ends half-way leaves every reminder with firings', async () => {
  const { dispatch } = deviceWith([daily(1, '20:00'), daily(2, '21:00')]);
  await dispatch(refreshAllReminders());
  // The second refresh fails at its first call and stops there. The 20 firings of the first must
  // still stand, so old ones may not be cleared before new ones are set.
  const schedule = jest.spyOn(notifications, 'schedule').mockRejectedValue(new Error('Ended'));
  await dispatch(refreshAllReminders());
  expect(schedule).toHaveBeenCalledTimes(1);
  expect(notificationCenter.scheduled).toHaveLength(20);
});

/** On the 12th, 13th and 14th. */
const writing = [14, 13, 12].map((day) =>
  painRecord({ recordTime: may(day, 12), timeOffset: getOffset(may(day, 12)) }),
);
const today = dailyReflection({ recordTime: may(15, 12), timeOffset: getOffset(may(15, 12)) });
const [day, pain, praise] = ['How was your day?', 'How is your pain?', 'Keep up the good work!'];

// Praise goes before the question about the day, and that before the one about pain. With entries
// on the 12th, 13th and 14th, the firing on the 15th praises; the one on the 16th would need an
// entry on the 15th, so it asks. At 01:00 on the 16th the day in question is still the 15th, whose
// reflection is written.
test.each<[string, string, Partial<RecordsState>, string[]]>([
  ['in the afternoon', '18:45', {}, [pain, pain]],
  ['in the evening', '18:46', {}, [day, day]],
  ["with today's reflection", '20:00', { list: [today] }, [pain, day]],
  ['after midnight, which still belongs to today', '01:00', { list: [today] }, [pain, day]],
  ['after three days in a row', '20:00', { list: writing }, [praise, day]],
  ['long after three days in a row', '20:00', { list: writing.slice(1) }, [day, day]],
])('the first two titles %s', async (_, time, records, titles) => {
  await deviceWith([daily(1, time)], records).dispatch(refreshAllReminders());
  expect(notificationCenter.scheduled.slice(0, 2).map(({ title }) => title)).toEqual(titles);
});

test('scheduled reminders forget the diary at a logout, and follow the language', async () => {
  const { dispatch } = deviceWith([daily(1, '20:00')], { list: writing });
  await dispatch(refreshAllReminders());
  dispatch({ type: 'LOGOUT' });
  // The dispatch gives no promise of the refresh that follows it, so the test waits for it here.
  await settled();
  expect(notificationCenter.scheduled[0]?.title).toBe(day);

  dispatch(setLanguage('de'));
  await settled();
  // Kept for the check at the end: the language goes back to English first, so that a failure here
  // can't leave later tests in German.
  const title = notificationCenter.scheduled[0]?.title;
  dispatch(setLanguage('en'));
  await settled();
  expect(title).toBe('Wie war Ihr Tag?');
});

test('a refresh reads each entry of the diary once', async () => {
  // A getter that counts how often the type is read. Ten firings are worded from this one entry,
  // so a search through the diary for each firing would read it ten times.
  const type = jest.fn(() => 'PainRecord');
  const store = deviceWith([daily(1, '20:00')], {
    list: [Object.defineProperty({ ...today }, 'type', { get: type })],
  });
  await store.dispatch(refreshAllReminders());
  expect(type).toHaveBeenCalledTimes(1);
});

test('a reminder that is deleted during a refresh does not fire, even if it was the last one', async () => {
  const { dispatch } = deviceWith([daily(1, '20:00')]);
  // Not awaited, so that the deletion falls into the running refresh. Its promise may resolve only
  // when the deletion is taken into account, as nothing else is awaited before the check.
  const refresh = dispatch(refreshAllReminders());
  dispatch(deleteReminder(1));
  await refresh;
  expect(notificationCenter.scheduled).toEqual([]);
});

// The new id is one above the highest, not the number of reminders plus one: 3 and 1 give 4.
test.each([
  [[3, 1], 4],
  [[], 1],
])('after the ids %j a new reminder gets %d', async (ids, expected) => {
  const { dispatch } = deviceWith(ids.map((id) => daily(id, '20:00')));
  expect(dispatch(editReminder({ ...daily(0, '13:00'), id: null })).id).toBe(expected);
  await settled();
  // 13:00 comes before the 20:00 of the others, so the new reminder is first. The edit has to
  // bring about the refresh by itself.
  expect(notificationCenter.scheduled[0]?.time).toBe(may(15, 13));
});

test('after a failed start, coming to the foreground makes one refresh, however often it happens meanwhile', async () => {
  const cancel = jest.spyOn(notifications, 'cancelScheduled').mockRejectedValue(new Error('Too many alarms'));
  const { dispatch } = deviceWith([daily(1, '20:00')]);
  // A failed start must neither reject nor, when repeated, add a second foreground listener.
  await dispatch(notificationsInit());
  await dispatch(notificationsInit());
  expect(foregroundListeners.size).toBe(1);

  // The reset also clears the count of calls, so that only those from the foreground are counted
  // below.
  cancel.mockReset().mockResolvedValue();
  comeToForeground();
  comeToForeground();
  await settled();
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(notificationCenter.scheduled).toHaveLength(10);
});

test('without the permission the start schedules nothing', async () => {
  notificationPermission.granted = false;
  await deviceWith([daily(1, '20:00')]).dispatch(notificationsInit());
  expect(notificationCenter.scheduled).toEqual([]);
});
