import { clockReading, dayOf } from '@/core/dates/clock';
import { clearDailyReflection } from '@/modules/Records/actions';
import { openReflection } from '@/modules/Records/CreateReflectionScene/openReflection';
import { exampleDevice } from '@/testing/exampleDevice';
import { inTimeZone } from '@/testing/inTimeZone';
import { addReflectionInGap, addReflectionOn } from './actions';

jest.mock('@/core/navigation/rootNavigation', () => ({ rootNavigation: { navigate: jest.fn() } }));

describe.each([
  ['a day without one', addReflectionOn],
  ['a gap', addReflectionInGap],
])('a reflection for %s', (_link, add) => {
  test.each([
    ['this morning', '2024-03-14', '2024-03-14T07:00Z'],
    ['an earlier day', '2024-03-11', '2024-03-14T07:00Z'],
    ['a day before the clocks changed', '2024-03-29', '2024-04-02T18:00Z'],
  ])('keeps its date in the editor: %s', (_case, date, now) =>
    inTimeZone('Europe/Berlin', () => {
      const { dispatch, diary } = exampleDevice([], now);
      const day = dayOf(Date.parse(date));
      void dispatch(clearDailyReflection());
      void dispatch(add(day));
      dispatch(openReflection(undefined));
      expect(dayOf(clockReading(diary().current.reflection!.recordTime))).toBe(day);
    }),
  );
});
