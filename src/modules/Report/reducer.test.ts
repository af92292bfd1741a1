/*
 * Feeds lists of actions through `ReportReducer`, beginning with the initial state, and compares
 * the whole result. A row names only what should differ from `REPORT_INITIAL`, so `{}` means that
 * the actions have cancelled each other out.
 */
import { checkField, checkSection, setSort, setSortOrder } from './actions';
import type { ReportAction, ReportState } from './model';
import { REPORT_INITIAL, ReportReducer } from './reducer';

const chart = checkField('charts_view', 'location');
const change = checkField('pain_summary', 'change_values');
const details = checkSection('pain_details');
/**
 * Written out instead of taken from `REPORT_FIELDS`, so that a changed field or order there makes
 * the sort row fail.
 */
const allDetails = [
  'location',
  'symptom',
  'character',
  'aggravating_factor',
  'ineffective_factor',
  'alleviating_factor',
  'environment',
  'meaningful_activities',
  'severity',
  'notes',
  'reflection_score',
  'reflection_notes',
];

// In the last row the section goes on, off and on again. The sort entries keep their places behind
// the fields, order before key, as they are replaced where they stand.
test.each<[string, ReportAction[], Partial<ReportState>]>([
  ['a field switches its section on', [chart], { charts_view_enabled: 1, charts_view: ['location'] }],
  ['the last field takes its section along', [chart, chart], {}],
  [
    'the sort alone keeps no section on',
    [checkField('pain_details', 'notes'), checkField('pain_details', 'notes')],
    {},
  ],
  ['the summary stays without change values', [change], { pain_summary: [] }],
  [
    'the summary comes back with them',
    [change, checkSection('pain_summary'), checkSection('pain_summary')],
    {},
  ],
  ['a section without fields only flips', [checkSection('calendar_view')], { calendar_view_enabled: 1 }],
  [
    'the sort outlives switching off and on',
    [setSort('severity'), details, setSortOrder('asc'), details, details],
    {
      pain_details_enabled: 1,
      pain_details: [...allDetails, { sort_order: 'asc' }, { sort_by: 'severity' }],
    },
  ],
])('%s', (_name, actions, changes) => {
  expect(actions.reduce(ReportReducer, REPORT_INITIAL)).toEqual({ ...REPORT_INITIAL, ...changes });
});
