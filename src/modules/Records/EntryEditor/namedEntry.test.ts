/*
 * Checks how a route parameter, as text or number, picks a pain record by server id or by negated
 * local number.
 */
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { emptyPainRecord } from '../actions';
import { openNamedEntry } from './namedEntry';

const list = [
  painRecord({ id: 0, createDate: 10 }),
  painRecord({ id: 3, createDate: 13 }),
  painRecord({ id: 4, createDate: 14, idOnServer: 5 }),
  dailyReflection({ id: 6, createDate: 16, idOnServer: 7 }),
];

// '0' finds local number 0, since -0 equals 0. 7 belongs to a reflection and 'x' becomes NaN, so
// neither matches a pain record.
test.each([
  ['5', 14],
  [5, 14],
  ['-3', 13],
  ['0', 10],
  [7, undefined],
  ['x', undefined],
  [undefined, undefined],
])('the parameter %p opens the record created at %p', (id, createDate) => {
  const { dispatch, diary } = exampleDevice(list);
  // Starts with a new record, whose missing `createDate` shows that nothing was opened.
  void dispatch(emptyPainRecord());
  dispatch(openNamedEntry('PainRecord', id));
  expect(diary().current.record?.createDate).toBe(createDate);
});
