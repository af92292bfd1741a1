/*
 * Describes the options for the next report, the sections and fields on offer, and the actions
 * that change them. The constant lists are the source of the section and field types, so an entry
 * added to a list widens its type as well. The functions only read what they are given; the
 * changes are made in the reducer.
 */
import type { PreviousReport, ReportSort } from '@/core/server/operations/reports';

/**
 * The reducer writes these with `Number(isOn)`, and `isIncluded` compares with 1.
 */
type Flag = 0 | 1;

/**
 * Picks the member of the `ReportSort` union that has `sort_by` and takes the type of its value,
 * so the keys follow the server's definition.
 */
export type SortKey = Extract<ReportSort, { sort_by: unknown }>['sort_by'];
export type SortOrder = Extract<ReportSort, { sort_order: unknown }>['sort_order'];

/** What the next report holds: a flag for each section and the fields chosen in it. */
export interface ReportState {
  readonly pain_summary_enabled: Flag;
  readonly pain_summary: readonly string[];
  readonly filter_summary_enabled: Flag;
  readonly patient_profile_enabled: Flag;
  readonly patient_profile: readonly string[];
  readonly charts_view_enabled: Flag;
  readonly charts_view: readonly string[];
  readonly timeline_view_enabled: Flag;
  readonly timeline_view: readonly string[];
  readonly pain_details_enabled: Flag;
  /**
   * Mixes field names with sort objects, for example 'notes', { sort_order: 'desc' } and {
   * sort_by: 'timing' }. Its length therefore says nothing about whether a field is chosen;
   * `isFieldName` has to sort them out.
   */
  readonly pain_details: readonly (string | ReportSort)[];
  readonly calendar_view_enabled: Flag;
  readonly calendar_view: { readonly overlay_settings: readonly unknown[] };
  /** As the server last listed them. */
  readonly previous_reports: readonly PreviousReport[] | null;
}

/**
 * Shared by the charts and the details: a name added here is offered in both.
 */
const valueLists = [
  'location',
  'symptom',
  'character',
  'aggravating_factor',
  'ineffective_factor',
  'alleviating_factor',
  'environment',
  'meaningful_activities',
] as const;

/** The fields that each section offers. */
export const REPORT_FIELDS = {
  pain_summary: ['change_values'],
  patient_profile: ['name', 'gender', 'birth_date', 'weight', 'height', 'condition', 'medications'],
  charts_view: valueLists,
  timeline_view: ['severity', 'reflection_score'],
  pain_details: [...valueLists, 'severity', 'notes', 'reflection_score', 'reflection_notes'],
} as const;

export type SectionWithFields = keyof typeof REPORT_FIELDS;
export type ReportField<Section extends SectionWithFields> = (typeof REPORT_FIELDS)[Section][number];

/**
 * Also names the two sections that can be switched but offer no fields, `filter_summary` and
 * `calendar_view`. Each name needs a flag in `ReportState` that ends in `_enabled`, because
 * `isIncluded` builds its key that way.
 */
export const REPORT_SECTIONS = [
  'pain_summary',
  'patient_profile',
  'pain_details',
  'filter_summary',
  'charts_view',
  'timeline_view',
  'calendar_view',
] as const;

export type ReportSection = (typeof REPORT_SECTIONS)[number];

/**
 * As a type guard it lets the reducer treat `state[section]` as a list, which `calendar_view`
 * isn't.
 */
export function hasFields(section: ReportSection): section is SectionWithFields {
  return section in REPORT_FIELDS;
}

export function isIncluded(options: ReportState, section: ReportSection): boolean {
  return options[`${section}_enabled`] === 1;
}

export function isFieldName(entry: string | ReportSort): entry is string {
  return typeof entry === 'string';
}

/** The sort entries among the record details, as one object. */
export function sortOf(details: ReportState['pain_details']): { sort_by: SortKey; sort_order: SortOrder } {
  const entries = details.filter((entry) => !isFieldName(entry));
  // Lays the entries over the defaults, later ones winning: { sort_order: 'asc' } alone gives
  // 'timing' and 'asc'. The target is a new object, so the state isn't changed.
  return Object.assign({ sort_by: 'timing', sort_order: 'desc' }, ...entries);
}

export type ReportAction =
  | { readonly type: 'GENERATE_REPORT' | 'GENERATE_REPORT_SUCCESS' | 'GET_PREVIOUS_REPORTS' }
  | { readonly type: 'REPORT_CHECK_SECTION'; readonly payload: ReportSection }
  | {
      readonly type: 'REPORT_CHECK_FIELD';
      /**
       * The field is a plain string, so the compiler doesn't check that the section offers it.
       */
      readonly payload: { readonly section: SectionWithFields; readonly field: string };
    }
  | { readonly type: 'REPORT_SET_SORT'; readonly payload: SortKey }
  | { readonly type: 'REPORT_SET_SORT_ORDER'; readonly payload: SortOrder }
  | { readonly type: 'GET_PREVIOUS_REPORTS_SUCCESS'; readonly payload: readonly PreviousReport[] };
