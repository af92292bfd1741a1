/*
 * Pins the request that a report is made from, by laying changed criteria, report options and
 * other state over one example store. The instant of asking and the time zone are fixed, so that
 * the expected instants hold on any machine. The cases cover the period to compare with, the keys
 * that drop out, and the marks of the calendar.
 */
import { dayOf } from '@/core/dates/clock';
import type { RootState } from '@/core/store/types';
import { prepareFactor } from '@/modules/Fields/prepareFactor';
import type { FilterCriteria } from '@/modules/Filter/model';
import { medication } from '@/testing/exampleMeds';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { inTimeZone } from '@/testing/inTimeZone';
import type { ReportState } from './model';
import { reportRequest } from './reportRequest';

/**
 * The Z makes these UTC instants. The year matters: 2024 has a 29 February, on which the 30 day
 * case ends.
 */
const at = (time: string) => Date.parse(`2024-${time}Z`);
const initial = exampleStore().getState();

function requestFor(
  criteria: Partial<FilterCriteria>,
  report: Partial<ReportState> = {},
  more: Partial<RootState> = {},
) {
  // The first entry lies well before the ranges that are tested; without entries before a range,
  // no comparison would be offered.
  const filter = {
    ...initial.filter,
    first_day: at('01-01T10:00'),
    current: { ...initial.filter.current, ...criteria },
  };
  const state = { ...initial, filter, report: { ...initial.report, ...report }, ...more };
  return inTimeZone('UTC', () => reportRequest(state, at('03-31T12:00')));
}

test.each<[Partial<FilterCriteria>, string, string]>([
  [{ dateRange: '30days' }, '01-31T00:00:00.001', '02-29T23:59:59'],
  [
    { dateRange: 'custom', days: { first: dayOf(at('03-10T00:00')), last: dayOf(at('03-10T00:00')) } },
    '03-09T00:00:00.001',
    '03-09T23:59:59',
  ],
])('%j is compared with the period before it', (criteria, start, end) => {
  expect(requestFor(criteria)).toMatchObject({
    change_values: 1,
    compare_to_start_date: at(start),
    compare_to_end_date: at(end),
  });
});

test('nothing is compared when the user unticks it, and all time has neither comparison nor filter', () => {
  // The section itself stays on, so change_values is sent as 0 and not left out.
  const unticked = requestFor({ dateRange: '30days' }, { pain_summary: [] });
  expect(unticked.change_values).toBe(0);
  expect(unticked).not.toHaveProperty('compare_to_start_date');

  const allTime = requestFor(
    { dateRange: 'alltime' },
    { filter_summary_enabled: 1, calendar_view_enabled: 1, charts_view: ['location'] },
  );
  // The joined keys pin their order too. The calendar is enabled here but missing from the
  // request, because the example diary has neither records nor overlays.
  expect(Object.keys(allTime).join(' ')).toBe(
    'pain_summary start_offset end_offset time_offset filter_summary pkg_name cover_page',
  );
  expect(allTime.filter_summary).toBe(0);
});

test('the calendar marks the chosen values, a medication by its line, or else the most used ones', () => {
  const advil = {
    ...prepareFactor(
      medication({ common_name: 'Ibuprofen', brand_name: 'Advil', strength: '200', strength_units: 'mg' }),
      'alleviating_factor',
    ),
    id: 0,
  };
  const fields = { ...initial.fields, alleviating_factor: [advil] };
  const list = [painRecord({ fields: { location: [0] } })];
  // The one record in the list is enough for the calendar to be sent, even when the chosen
  // overlays are empty.
  const marks = (overlays: object) =>
    requestFor({}, { calendar_view_enabled: 1 }, { fields, records: diary({ list, overlays }) }).calendar_view
      ?.overlay_settings;

  expect(marks({ location: [] })).toEqual([
    { location: [fields.location[0]?.name], pref_type: 'overlay_settings' },
  ]);
  // The name is found among the alleviating factors although it marks an aggravating one. With
  // another type marked, the empty location list stays empty, and record_type is dropped because
  // it is no field type.
  expect(marks({ location: [], aggravating_factor: [advil.name, 'Stress'], record_type: 'x' })).toEqual([
    {
      location: [],
      aggravating_factor: ['Advil (Ibuprofen) - 200mg', 'Stress'],
      pref_type: 'overlay_settings',
    },
  ]);
});
