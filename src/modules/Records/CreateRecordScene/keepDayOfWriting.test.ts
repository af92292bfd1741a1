/*
 * Checks which time an unsaved record gets when its writer returns later. Each row starts a record
 * at 21:00Z on the 14th, applies its edits, moves the clock and runs the thunk once.
 */
import { exampleDevice } from '@/testing/exampleDevice';
import { emptyPainRecord } from '../actions';
import { setCurrentNote, setCurrentTime } from '../editing';
import { keepDayOfWriting } from './keepDayOfWriting';

const evening = Date.parse('2024-03-14T21:00Z');
const chosen = Date.parse('2024-03-14T08:00Z');
const write = setCurrentNote('x');

afterEach(() => jest.useRealTimers());

// In the third row the writing time, the 14th, lies after the clock's 10th, so the time stays
// undefined instead of pointing to the future.
test.each([
  ['of an evening keeps it the next morning', [write], '2024-03-15T07:00Z', evening],
  ['stays one of now on the same day', [write], '2024-03-14T23:00Z', undefined],
  ['does so, too, once a clock that was days ahead is put right', [write], '2024-03-10T21:00Z', undefined],
  ['in which nothing was written does so, too', [], '2024-03-15T07:00Z', undefined],
  ['keeps its chosen time', [setCurrentTime(chosen), write], '2024-03-15T07:00Z', chosen],
])('a new record %s', (_what, edits, back, expected) => {
  jest.useFakeTimers({ now: evening });
  const { dispatch, diary, clock } = exampleDevice([]);
  void dispatch(emptyPainRecord());
  dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'record' });
  edits.forEach((edit) => dispatch(edit));
  clock.time = Date.parse(back);
  dispatch(keepDayOfWriting());
  expect(diary().current.record?.recordTime).toBe(expected);
});
