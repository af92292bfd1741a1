import type { RootState } from '@/core/store/types';
import { dateRange } from '@/modules/Filter/filterRecords';
import { isIncluded, REPORT_SECTIONS, type ReportSection } from './model';

/** Whether there are entries before the date range, with which it can be compared. */
export function changeValuesShow({ filter }: RootState, now = Date.now()): boolean {
  const range = dateRange(filter.current, now);
  return range !== undefined && filter.first_day !== undefined && range.start > filter.first_day;
}

/** Whether the criteria leave out entries of the date range. */
export function filterApplied({ filter }: RootState): boolean {
  return filter.filteredRecords.length !== filter.dateRangeRecords;
}

/** Whether the report will hold a section. A summary of the filter is offered only while there is one. */
export function reportHolds(state: RootState, section: ReportSection): boolean {
  return isIncluded(state.report, section) && (section !== 'filter_summary' || filterApplied(state));
}

export function canGenerateReport(state: RootState): boolean {
  return (
    state.filter.filteredRecords.length > 0 && REPORT_SECTIONS.some((section) => reportHolds(state, section))
  );
}
