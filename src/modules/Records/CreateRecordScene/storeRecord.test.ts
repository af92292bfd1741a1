/*
 * Checks which screen storeRecord names after saving, and the time it gives a record kept open
 * past midnight. The tables build a store with a fixed clock and run in Berlin time, one hour
 * ahead of UTC on these dates. A chosen list of entries and the viewed flag decide between the
 * reflection, the question about reminders and nothing.
 */
import { notificationPermission } from '@/platform/fakes/permissions';
import { dailyReflection, diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { inTimeZone } from '@/testing/inTimeZone';
import { emptyPainRecord, setRecordToDuplicate, setRecordToEdit } from '../actions';
import { setDurationType } from '../editing';
import type { DiaryRecord } from '../model';
import { storeRecord } from './storeRecord';

const reflectionOn = (time: string) => dailyReflection({ createDate: 1, recordTime: Date.parse(time) });
/** In the evening of the 14th, when it was the 15th in Berlin already. */
const writtenInNewYork = dailyReflection({
  createDate: 1,
  recordTime: Date.parse('2024-03-15T00:00Z'),
  timeOffset: -4 * 3_600_000,
});
const stored = painRecord({ createDate: 2 });

/**
 * The flag defaults to true because storeRecord never leads to the reflection while it is false.
 */
function deviceWith(list: DiaryRecord[], time: string, notificationsViewed = true) {
  return exampleStore(
    { records: diary({ list }), intro: { notificationsViewed } },
    { now: () => Date.parse(time) },
  );
}

// 18:30Z is 19:30 in Berlin and counts as evening, 11:30Z is 12:30 and does not. In the flight row
// the reflection's 00:00Z less four hours is 20:00 on the 14th, so the 15th has none yet.
test.each([
  ['a new record in the evening', '2024-03-14T18:30Z', [], emptyPainRecord, true],
  ['a new record at noon', '2024-03-14T11:30Z', [], emptyPainRecord, false],
  ['with a reflection', '2024-03-14T18:30Z', [reflectionOn('2024-03-14T12:00Z')], emptyPainRecord, false],
  ['one of yesterday', '2024-03-14T18:30Z', [reflectionOn('2024-03-13T12:00Z')], emptyPainRecord, true],
  ['at night, with one', '2024-03-15T00:30Z', [reflectionOn('2024-03-14T12:00Z')], emptyPainRecord, false],
  ['after a flight', '2024-03-15T18:30Z', [writtenInNewYork], emptyPainRecord, true],
  ['a changed record', '2024-03-14T18:30Z', [stored], () => setRecordToEdit(stored), false],
  ['a duplicate', '2024-03-14T18:30Z', [stored], () => setRecordToDuplicate(stored), true],
])('the reflection comes next, or not: %s', async (_what, time, list, open, expected) => {
  const { dispatch } = deviceWith(list, time);
  // storeRecord decides about the reflection before its first await, so that happens inside this
  // callback, and the promise can be awaited outside it.
  const asks = inTimeZone('Europe/Berlin', () => {
    void dispatch(open());
    return dispatch(storeRecord());
  });
  expect(await asks).toBe(expected ? 'createReflection' : undefined);
});

test('a pain of the whole day is of the day on which it was written, also once midnight has passed', async () => {
  jest.useFakeTimers({ now: Date.parse('2024-03-14T23:55Z') });
  const { dispatch, getState } = exampleStore();
  await dispatch(emptyPainRecord());
  dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'record' });
  dispatch(setDurationType('all_day'));
  jest.setSystemTime(Date.parse('2024-03-15T00:05Z'));
  await dispatch(storeRecord());
  jest.useRealTimers();
  // A date without a time parses as midnight UTC, so the start of the 14th is expected, not 23:55.
  expect(getState().records.list[0]?.recordTime).toBe(Date.parse('2024-03-14'));
});

test.each([
  ['the first record', [], false, false, 'notifications'],
  ['a second one', [stored], false, false, undefined],
  ['with the permission', [], true, false, undefined],
  ['once it was asked', [], false, true, 'createReflection'],
])('the question about reminders comes next, or not: %s', async (_what, list, granted, viewed, expected) => {
  // The fake is shared by the rows, so each sets it anew.
  notificationPermission.granted = granted;
  const { dispatch } = deviceWith(list, '2024-03-14T18:30Z', viewed);
  expect(await inTimeZone('Europe/Berlin', () => dispatch(storeRecord()))).toBe(expected);
});
