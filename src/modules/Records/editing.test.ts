import { exampleStore } from '@/testing/exampleStore';
import { emptyPainRecord } from './actions';
import { correctStart, setCurrentTime, setDuration, setDurationType } from './editing';

const at = (time: string) => Date.parse(`2024-03-14T${time}Z`);
const hour = 3600;

test.each([
  ['a set end stays when the start is corrected', 'end_date', correctStart, '08:30', 3.5 * hour],
  ['a start behind the end takes it along', 'end_date', correctStart, '12:30', 2 * hour],
  ['a new date takes the end along', 'end_date', setCurrentTime, '08:30', 2 * hour],
  ['a length stays that length', 'duration', correctStart, '08:30', 2 * hour],
] as const)('%s', async (_case, type, move, start, length) => {
  const { dispatch, getState } = exampleStore();
  await dispatch(emptyPainRecord());
  dispatch(setCurrentTime(at('10:00:42')));
  dispatch(setDurationType(type));
  dispatch(setDuration(2 * hour));
  dispatch(move(at(start)) as never);
  expect(getState().records.current.record).toMatchObject({
    recordTime: at(start),
    lengthOfPainValue: length,
  });
});

test('an end stays also when it was set before the start', async () => {
  jest.useFakeTimers({ now: at('10:00') });
  const { dispatch, getState } = exampleStore();
  await dispatch(emptyPainRecord());
  dispatch(setDurationType('end_date'));
  dispatch(setDuration(2 * hour));
  dispatch(correctStart(at('08:30')));
  expect(getState().records.current.record?.lengthOfPainValue).toBe(3.5 * hour);
  jest.useRealTimers();
});
