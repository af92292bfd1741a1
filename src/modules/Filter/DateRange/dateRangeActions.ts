import { clockReading, dayOf } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import type { DateRangeKey } from '@/modules/Insights/model';
import { setDateRange } from '../actions';
import { daysOf, shownCriteria } from '../filterRecords';
import type { Days, FilterState } from '../model';

/** The days that are shown now. */
function shownDays(filter: FilterState, now: number): Days {
  const { first_day = now, last_day = now } = filter;
  return (
    daysOf(shownCriteria(filter), now) ?? {
      first: dayOf(clockReading(first_day)),
      last: dayOf(clockReading(last_day)),
    }
  );
}

export function chooseDateRange(key: DateRangeKey): AppThunk {
  return (dispatch, getState, { now }) => {
    const { filter } = getState();
    const { dateRange = '30days' } = shownCriteria(filter);
    if (key === dateRange) return;
    // A custom range starts out with the days that were shown before.
    dispatch(setDateRange(key, key === 'custom' ? shownDays(filter, now()) : undefined));
  };
}

/** Takes a day as "YYYY-MM-DD". Returns false, and changes nothing, when the range would end before it begins. */
export function chooseDay(edge: keyof Days, day: string): AppThunk<boolean> {
  return (dispatch, getState, { now }) => {
    const days = { ...shownDays(getState().filter, now()), [edge]: dayOf(Date.parse(day)) };
    if (days.first > days.last) return false;
    dispatch(setDateRange('custom', days));
    return true;
  };
}
