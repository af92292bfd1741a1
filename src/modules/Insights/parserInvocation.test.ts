/*
 * Checks the current and the compared window that parserInvocation derives from a filter choice.
 * The daterange helper sets the clock, runs the choice through insightsWindow and
 * parserInvocation, and joins the four resulting dates into one text. Fixed and custom ranges are
 * run in several time zones, all time with different sets of entries.
 */
import { dayOf } from '@/core/dates/clock';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { insightsWindow } from '@/modules/Filter/filterRun';
import type { FilterCriteria } from '@/modules/Filter/model';
import { FilterReducer } from '@/modules/Filter/reducer';
import { painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import { parserInvocation } from './parserInvocation';
import { recordsDataTransformer } from './recordsDataTransformer';

const { current } = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' });

function daterange(now: string, criteria: Partial<FilterCriteria>, readings: readonly string[] = []) {
  // The text has no offset, so it is read as local time in the zone under test. The fake clock is
  // needed because parserInvocation asks Date.now() itself.
  const time = new Date(now).getTime();
  jest.useFakeTimers({ now: time });
  // With Z and an offset of 0, the entry's clock shows exactly the time in the text, whatever the
  // zone.
  const records = readings.map((reading) =>
    painRecord({ recordTime: Date.parse(`${reading}Z`), timeOffset: 0 }),
  );
  // These instants end up in the calendar's range, which the result doesn't include.
  const wholeDiary = { first_day: time, last_day: time };
  const choice = { ...insightsWindow({ ...current, ...criteria }, wholeDiary, time), ...wholeDiary };
  const result = parserInvocation(recordsDataTransformer(records, getDefaultFields()), undefined, choice, {});
  const { start_date, end_date, compare_to_start_date, compare_to_end_date } = result.daterange;
  return [start_date, end_date, compare_to_start_date, compare_to_end_date].join(' ');
}

const custom = (first: string, last: string) => ({
  dateRange: 'custom' as const,
  days: { first: dayOf(Date.parse(first)), last: dayOf(Date.parse(last)) },
});

test.each(['UTC', 'Europe/Berlin', 'Australia/Sydney', 'Africa/Cairo'])('the windows in %s', (zone) => {
  inTimeZone(zone, () => {
    expect(daterange('2024-03-15T12:00', { dateRange: '7days' })).toBe(
      '2024-03-08 2024-03-15 2024-03-01 2024-03-07',
    );
    // The compared window crosses the leap day: 30 days before 1 March 2024 is 31 January. In
    // Berlin the clocks also change on 31 March.
    expect(daterange('2024-03-31T12:00', { dateRange: '30days' })).toBe(
      '2024-03-01 2024-03-31 2024-01-31 2024-02-29',
    );
    // In Cairo the clocks went forward at midnight on 26 April 2024, so the first day has 23
    // hours, and the range must still count as 7 days.
    expect(daterange('2024-05-05T00:30', custom('2024-04-26', '2024-05-02'))).toBe(
      '2024-04-26 2024-05-02 2024-04-19 2024-04-25',
    );
    expect(daterange('2024-05-05T00:30', custom('2024-04-27', '2024-04-27'))).toBe(
      '2024-04-27 2024-04-27 2024-04-26 2024-04-26',
    );
  });
});

// An entry of tomorrow doesn't move the end past today, but a diary whose last entry is older ends
// on that day. Without a span of at least two days, the window goes back 30 days from 15 May to 15
// April.
test.each([
  ['no entry', [], '2024-04-15 2024-05-15'],
  ['only entries of today', ['2024-05-15T08:00', '2024-05-15T09:00'], '2024-04-15 2024-05-15'],
  ['an entry of tomorrow', ['2024-05-10T08:00', '2024-05-16T09:00'], '2024-05-10 2024-05-15'],
  ['entries of two centuries', ['1999-03-02T00:30', '2024-05-03T23:59'], '1999-03-02 2024-05-03'],
])('all time with %s is compared with itself', (_case, readings, window) => {
  expect(daterange('2024-05-15T12:00', { dateRange: 'alltime' }, readings)).toBe(`${window} ${window}`);
});
