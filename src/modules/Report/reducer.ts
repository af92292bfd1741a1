/*
 * Keeps the options for the next report and the list of earlier ones in one slice. Flags and
 * fields depend on each other in both directions: switching a section sets its fields, and
 * choosing a field sets the flag of its section. The helpers build new objects and leave the given
 * state as it was.
 */
import type { ReportSort } from '@/core/server/operations/reports';
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import {
  hasFields,
  isFieldName,
  isIncluded,
  REPORT_FIELDS,
  type ReportSection,
  type ReportState,
  type SectionWithFields,
} from './model';

/**
 * Both sort entries are there although the details are off: `replaceSort` swaps entries but adds
 * none, so without them a chosen sort would be lost. Null for `previous_reports` means not
 * fetched, unlike an empty list.
 */
export const REPORT_INITIAL: ReportState = {
  pain_summary_enabled: 1,
  pain_summary: ['change_values'],
  filter_summary_enabled: 0,
  patient_profile_enabled: 0,
  patient_profile: [],
  charts_view_enabled: 0,
  charts_view: [],
  timeline_view_enabled: 0,
  timeline_view: [],
  pain_details_enabled: 0,
  pain_details: [{ sort_order: 'desc' }, { sort_by: 'timing' }],
  calendar_view_enabled: 0,
  calendar_view: { overlay_settings: [] },
  previous_reports: null,
};

export const ReportReducer: SliceReducer<ReportState> = (state = REPORT_INITIAL, action) => {
  if (isLogout(action)) return REPORT_INITIAL;
  switch (action.type) {
    // This clears `previous_reports` too, so a list from before the new report doesn't linger.
    case 'GENERATE_REPORT_SUCCESS':
      return REPORT_INITIAL;
    case 'REPORT_CHECK_SECTION':
      return toggleSection(state, action.payload);
    case 'REPORT_CHECK_FIELD':
      return toggleField(state, action.payload.section, action.payload.field);
    case 'REPORT_SET_SORT':
      return replaceSort(state, { sort_by: action.payload });
    case 'REPORT_SET_SORT_ORDER':
      return replaceSort(state, { sort_order: action.payload });
    case 'GET_PREVIOUS_REPORTS_SUCCESS':
      return { ...state, previous_reports: action.payload };
    // Drops the fetched list but keeps the chosen options.
    case 'AUTH_FLUSH':
      return { ...state, previous_reports: null };
    default:
      return state;
  }
};

/** Switching a section on chooses all its fields, and switching it off none. The sort stays. */
function toggleSection(state: ReportState, section: ReportSection): ReportState {
  const isOn = !isIncluded(state, section);
  const flipped = { ...state, [`${section}_enabled`]: Number(isOn) };
  if (!hasFields(section)) return flipped;
  // Switching the details off leaves just the two sort entries. Switching them on again puts all
  // twelve fields in front, even if only 'notes' was chosen before.
  const sortEntries = state[section].filter((entry) => !isFieldName(entry));
  return { ...flipped, [section]: [...(isOn ? REPORT_FIELDS[section] : []), ...sortEntries] };
}

/** A section is on while it has a field. Only the pain summary makes sense without one. */
function toggleField(state: ReportState, section: SectionWithFields, field: string): ReportState {
  const before = state[section];
  // A new field goes to the end, so the list follows the order of choosing.
  const list = before.includes(field) ? before.filter((entry) => entry !== field) : [...before, field];
  // Counting names instead of entries matters for the details: with the last field gone, two sort
  // entries remain, yet the section must go off.
  const isOn = section === 'pain_summary' || list.some(isFieldName);
  return { ...state, [section]: list, [`${section}_enabled`]: Number(isOn) };
}

function replaceSort(state: ReportState, sort: ReportSort): ReportState {
  // The entry with the same key is replaced in its place: { sort_by: 'severity' } takes the place
  // of { sort_by: 'timing' } and leaves `sort_order` alone. The flag isn't touched, so a sort can
  // be set while the section is off.
  const kind = 'sort_by' in sort ? 'sort_by' : 'sort_order';
  const pain_details = state.pain_details.map((entry) =>
    !isFieldName(entry) && kind in entry ? sort : entry,
  );
  return { ...state, pain_details };
}
