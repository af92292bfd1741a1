import { clockReading, dayOf, endOfDay, startOfDay } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import type { DateRangeKey } from '@/modules/Insights/model';
import {
  setDate,
  setDateDuration,
  setDateMode,
  setDateRange,
  setEndDate,
  updateDateAndDateEndValues,
} from '../actions';
import { lastDays } from '../filterRecords';
import type { DateMode, FilterState, Range } from '../model';

const dateModes: Readonly<Record<DateRangeKey, DateMode>> = {
  '7days': '>',
  '30days': '>',
  alltime: 'all',
  custom: '<>',
};

/** The days that a range covers now. */
function daysOf(key: DateRangeKey, { first_day, last_day }: FilterState, now: number): Range {
  if (key === '7days' || key === '30days') return lastDays(key, now);
  return {
    start: startOfDay(dayOf(clockReading(first_day ?? now))),
    end: endOfDay(dayOf(clockReading(last_day ?? now))),
  };
}

export function chooseDateRange(key: DateRangeKey): AppThunk {
  return (dispatch, getState, { now }) => {
    const { filter } = getState();
    const { dateRange: before = '30days' } = filter.current;
    if (key === before) return;
    // A custom range starts out with the days that were shown before.
    const { start, end } = daysOf(key === 'custom' ? before : key, filter, now());
    dispatch(setDateRange(key));
    dispatch(setDateMode(dateModes[key]));
    dispatch(updateDateAndDateEndValues(start, end));
  };
}

/** Takes a day as "YYYY-MM-DD". Returns false, and changes nothing, when the range would end before it begins. */
export function chooseDay(edge: 'start' | 'end', day: string): AppThunk<boolean> {
  return (dispatch, getState) => {
    const { date = -Infinity, date_end = Infinity } = getState().filter.current;
    const chosen = dayOf(Date.parse(day));
    const start = edge === 'start' ? startOfDay(chosen) : date;
    const end = edge === 'end' ? endOfDay(chosen) : date_end;
    if (start > end) return false;
    dispatch(edge === 'start' ? setDate(start) : setEndDate(end));
    return true;
  };
}

/** Narrows the range to the day that holds an instant. */
export function chooseSingleDay(instant: Date): AppThunk {
  return (dispatch) => {
    const day = dayOf(clockReading(instant.getTime()));
    dispatch(setDateRange('custom'));
    dispatch(setDateMode('<>'));
    dispatch(setDateDuration(startOfDay(day), endOfDay(day)));
  };
}

/** Gives criteria without dates those of the last 30 days. The results stay as they are. */
export function addMissingDates(): AppThunk {
  return (dispatch, getState, { now }) => {
    const { date, date_end } = getState().filter.current;
    if (date !== undefined || date_end !== undefined) return;
    const { start, end } = lastDays('30days', now());
    dispatch(updateDateAndDateEndValues(start, end, false, false));
  };
}
