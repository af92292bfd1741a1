import { clockReading, dayOf, startOfDay } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import { onForeground } from '@/platform/appState';
import { performFilter } from './actions';

/**
 * Runs the filter when the app comes back on another day or in another time zone. The results hold the days and
 * the midnights of their run: after a flight west, the charts would show every entry a day too early.
 */
export function filterOnNewDay(): AppThunk {
  return (dispatch, _getState, { now }) => {
    const lastMidnight = () => startOfDay(dayOf(clockReading(now())));
    let known = lastMidnight();
    onForeground(() => {
      if (lastMidnight() === known) return;
      known = lastMidnight();
      dispatch(performFilter());
    });
  };
}
