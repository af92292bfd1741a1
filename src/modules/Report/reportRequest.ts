/*
 * Turns the app's state into the object that asks the server for a report. Sections, the filter's
 * settings, time offsets and the period to compare with are worked out separately and spread into
 * one result. Most of them hang on two values: the settings, which may be missing, and whether
 * values are compared. The state is only read, and the instant comes from the caller, so that all
 * parts agree on it.
 */
import { getOffset, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import type { RootState } from '@/core/store/types';
import { medicationLine } from '@/modules/Fields/medicationDisplay';
import { FACTOR_FIELDS, type FieldList, FIELDS_ALL } from '@/modules/Fields/model';
import { dateRange } from '@/modules/Filter/filterRecords';
import { type FilterSettings, mapToUserSettings } from '@/modules/Filter/filterSettings';
import type { FilterCriteria, Range } from '@/modules/Filter/model';
import type { DiaryRecord } from '@/modules/Records/model';
import { getOverlays } from '@/modules/Records/overlays';
import { deviceFacts } from '@/platform/deviceFacts';
import type { ReportSection } from './model';
import { changeValuesShow, reportHolds } from './selectors';

/** What the server needs to know for a report with the chosen options, range and criteria. */
export function reportRequest(state: RootState, now: number): ApiReportGenerateObject {
  const { report, filter, fields, records } = state;
  const includes = (section: ReportSection) => reportHolds(state, section);
  const settings = mapToUserSettings(filter.current, fields, now);
  // Offered and chosen are kept apart: change_values is missing if no comparison can be made, and
  // 0 if the user unticked it.
  const mayCompare = includes('pain_summary') && changeValuesShow(state, now);
  const compares = mayCompare && report.pain_summary.includes('change_values');
  const hasOverlays = records.list.length > 0 || Object.values(records.overlays).some(({ length }) => length);
  // Spreading false adds nothing, so a section that is left out has no key at all. The two
  // summaries are flags instead and are sent as 0.
  return {
    pain_summary: includes('pain_summary') ? 1 : 0,
    ...(mayCompare && { change_values: compares ? 1 : 0 }),
    ...(includes('patient_profile') && { patient_profile: report.patient_profile }),
    ...(includes('charts_view') && { charts_view: report.charts_view }),
    ...(includes('timeline_view') && { timeline_view: report.timeline_view }),
    ...(includes('pain_details') && { pain_details: report.pain_details }),
    ...(includes('calendar_view') &&
      hasOverlays && { calendar_view: { overlay_settings: [overlays(state)] } }),
    ...offsets(filter.filteredRecords, settings ? dateRange(filter.current, now) : undefined),
    time_offset: getOffset(now),
    ...(settings && { filter_settings: settings }),
    ...(settings && compares && comparisonPeriod(settings, filter.current)),
    filter_summary: includes('filter_summary') ? 1 : 0,
    pkg_name: deviceFacts.applicationId,
    cover_page: '0',
  };
}

/** The device's offsets at both ends of the range, or else at the first and the last entry. */
function offsets(entries: readonly DiaryRecord[], range: Range | undefined) {
  // The map has made a new array, so sorting it leaves the store's entries in their order.
  const times = entries.map(({ recordTime }) => recordTime).sort((one, other) => one - other);
  // With neither a range nor entries there is no instant, and the offset is 0. An instant of 0
  // still counts as one.
  const offsetAt = (instant?: number) => (instant === undefined ? 0 : getOffset(instant));
  return {
    start_offset: offsetAt(range?.start ?? times[0]),
    end_offset: offsetAt(range?.end ?? times.at(-1)),
  };
}

function comparisonPeriod({ start_date, end_date }: FilterSettings, { dateRange }: FilterCriteria) {
  if (start_date === undefined || end_date === undefined) return {};
  // The last 7 or 30 days come with today on top, which the period before them doesn't have.
  const today = dateRange === 'custom' ? 0 : MILLISECONDS_IN_DAY;
  // For 1 March 00:00 to 31 March 23:59:59.999 the length is 31 days less 1 ms. Going back by that
  // and adding a day gives 31 January 00:00:00.001, which is 30 days before the start, give or
  // take that millisecond.
  const start = start_date - (end_date - start_date) + today;
  // One second before the range starts, so that the periods don't overlap.
  const end = start_date - 1000;
  return {
    compare_to_end_date: end,
    compare_to_end_offset: getOffset(end),
    compare_to_start_date: start,
    compare_to_start_offset: getOffset(start),
  };
}

function overlays(state: RootState) {
  const marked = getOverlays(state);
  const factorLists: readonly string[] = FACTOR_FIELDS;
  // A type without marks gets no key, while one with an empty list keeps it. Only factors can be
  // medications, so the names of other types pass unchanged.
  const lists = FIELDS_ALL.flatMap((type): [string, readonly string[]][] => {
    const names = marked[type];
    if (!names) return [];
    const shown = (name: string) => factorText(name, state.fields.alleviating_factor);
    return [[type, factorLists.includes(type) ? names.map(shown) : names]];
  });
  return { ...Object.fromEntries(lists), pref_type: 'overlay_settings' } as const;
}

/** The line of the medication that has this name in the list; any other name stays. */
export function factorText(name: string, factors: FieldList): string {
  // An empty line falls back to the name as well, which a check for undefined alone would not do.
  return medicationLine(factors.find((item) => item?.name === name)) || name;
}
