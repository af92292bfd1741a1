/*
 * Checks the answer of `storeReflection` with the clock at 18:30Z: true for a new reflection or a
 * duplicate without a recent pain record, false otherwise.
 */
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { clearDailyReflection, setRecordToDuplicate, setRecordToEdit } from '../actions';
import { storeReflection } from './storeReflection';

const stored = dailyReflection({ createDate: 1 });
const recordMade = (time: string) => painRecord({ id: 1, createDate: Date.parse(time) });
/**
 * At 31 minutes old this falls just outside the half hour; the next one, 10 minutes old, is within
 * it.
 */
const old = recordMade('2024-03-14T17:59Z');
const recent = recordMade('2024-03-14T18:20Z');

// The changed one gets false although its record is old, because its `createDate` shows that it
// was stored before.
test.each([
  ['a new one', old, clearDailyReflection, true],
  ['with a recent record', recent, clearDailyReflection, false],
  ['a duplicate', old, () => setRecordToDuplicate(stored), true],
  ['a changed one', old, () => setRecordToEdit(stored), false],
])('after a reflection a pain record comes next, or not: %s', async (_what, record, open, expected) => {
  const { dispatch } = exampleDevice([stored, record], '2024-03-14T18:30Z');
  void dispatch(open());
  expect(await dispatch(storeReflection())).toBe(expected);
});
