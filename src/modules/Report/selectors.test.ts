/*
 * Checks that the offer to make a report and the request itself agree on whether the filter's
 * summary is held.
 */
import { painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { reportRequest } from './reportRequest';
import { canGenerateReport } from './selectors';

const initial = exampleStore().getState();

test.each([
  ['leaves out an entry', 2, 1],
  ['leaves out none, so that its summary is not offered', 1, 0],
])('with only the summary of a filter ticked that %s', (_case, dateRangeRecords, held) => {
  const current = { ...initial.filter.current, dateRange: '30days' } as const;
  // One entry passes the filter: of 2 in the range it leaves one out, of 1 it leaves out none and
  // has nothing to summarize.
  const filter = { ...initial.filter, current, dateRangeRecords, filteredRecords: [painRecord({})] };
  const report = { ...initial.report, pain_summary_enabled: 0, filter_summary_enabled: 1 } as const;
  const state = { ...initial, filter, report };
  expect(canGenerateReport(state)).toBe(held === 1);
  expect(reportRequest(state, Date.now()).filter_summary).toBe(held);
});
