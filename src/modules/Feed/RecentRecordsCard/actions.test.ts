/*
 * Checks that a reflection begun for a chosen day opens in the editor under that day and counts as
 * unchanged. Navigation is mocked, so only the store is looked at.
 */
import { clockReading, dayOf } from '@/core/dates/clock';
import { clearDailyReflection } from '@/modules/Records/actions';
import { hasChanges } from '@/modules/Records/applyEdits';
import { openReflection } from '@/modules/Records/CreateReflectionScene/openReflection';
import { exampleDevice } from '@/testing/exampleDevice';
import { inTimeZone } from '@/testing/inTimeZone';
import { addReflectionOn } from './actions';

jest.mock('@/core/navigation/rootNavigation', () => ({ rootNavigation: { navigate: jest.fn() } }));

// In the last case the change to summer time lies between the chosen day and now, so the two
// differ in their offset from UTC.
test.each([
  ['this morning', '2024-03-14', '2024-03-14T07:00Z'],
  ['an earlier day', '2024-03-11', '2024-03-14T07:00Z'],
  ['a day before the clocks changed', '2024-03-29', '2024-04-02T18:00Z'],
])(
  'a reflection for a day without one keeps its date in the editor, which may close: %s',
  (_case, date, now) =>
    inTimeZone('Europe/Berlin', () => {
      const { dispatch, diary } = exampleDevice([], now);
      // A date without a time is parsed as midnight UTC, whatever the time zone.
      const day = dayOf(Date.parse(date));
      // Nothing is awaited, so the check sees only what the thunks do before they first pause.
      void dispatch(clearDailyReflection());
      void dispatch(addReflectionOn(day));
      dispatch(openReflection(undefined));
      const { reflection } = diary().current;
      expect(dayOf(clockReading(reflection!.recordTime))).toBe(day);
      expect(hasChanges(reflection)).toBe(false);
    }),
);
