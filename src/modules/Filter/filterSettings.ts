/*
 * Turns filter criteria into the flat settings object of a report request. Criteria that leave
 * nothing out end early with null; otherwise the members are filled in one after another, and a
 * criterion that is not in use leaves its member out. Comparisons travel as text, an operator and
 * a value, as in `< 90`. The chosen items are looked up in the value lists, because the criteria
 * hold ids and the settings hold names.
 */
import type { FieldItem, FieldsState, FieldType } from '@/modules/Fields/model';
import type { DurationUnit, PainType } from '@/modules/Records/model';
import { dateRange, isNarrowed } from './filterRecords';
import type { EffectCriteria, FilterCriteria, FilterMode, Range } from './model';

/** The criteria as a report request tells them to the server. */
export interface FilterSettings extends Partial<Record<FieldType, string[]>> {
  record_type: 'user_settings_record';
  pref_type: 'filter_settings';
  filter_mode: FilterMode;
  pain_type: readonly PainType[];
  severity_range?: Range;
  record_types?: string;
  reflection_score_range?: Range;
  timing_h_m_s?: string;
  pain_duration?: string;
  pain_duration_unit?: DurationUnit;
  start_date?: number;
  end_date?: number;
  timing?: readonly [string, string];
}

/** Null when the criteria leave nothing out. */
export function mapToUserSettings(
  criteria: FilterCriteria,
  fields: FieldsState,
  now = Date.now(),
): FilterSettings | null {
  if (isEmpty(criteria)) return null;
  const { severity, severityEnd, score, scoreEnd } = criteria;
  const settings: FilterSettings = {
    record_type: 'user_settings_record',
    pref_type: 'filter_settings',
    filter_mode: criteria.mode,
    pain_type: criteria.type_of_pain,
  };
  if (criteria.pain_records && isNarrowed(severity, severityEnd)) {
    settings.severity_range = { start: severity, end: severityEnd };
  }
  // An unticked kind leaves `false` in the array, which is filtered out before joining: with
  // reflections alone the text is `= DailyReflection`.
  const kinds = [criteria.pain_records && 'PainRecord', criteria.daily_reflections && 'DailyReflection'];
  if (kinds.some(Boolean)) settings.record_types = `= ${kinds.filter(Boolean).join(',')}`;
  if (criteria.daily_reflections && isNarrowed(score, scoreEnd)) {
    settings.reflection_score_range = { start: score, end: scoreEnd };
  }
  if (criteria.time_mode !== 'all') settings.timing_h_m_s = `${criteria.time_mode} ${criteria.time}`;
  if (criteria.duration_mode !== 'all') {
    settings.pain_duration = `${criteria.duration_mode} ${criteria.duration}`;
    settings.pain_duration_unit = criteria.duration_units ?? 'Minutes';
  }
  const range = dateRange(criteria, now);
  if (range) {
    settings.start_date = range.start;
    settings.end_date = range.end;
    settings.timing = [`>= ${range.start}`, `<= ${range.end}`];
  }
  addChosenNames(settings, criteria, fields);
  return settings;
}

/**
 * A criterion that is written to the settings has to be tested here as well; otherwise, used
 * alone, it would give null and be lost.
 */
function isEmpty(criteria: FilterCriteria): boolean {
  return (
    criteria.pain_records &&
    criteria.daily_reflections &&
    !criteria.fields?.length &&
    Object.keys(criteria.factors ?? {}).length === 0 &&
    Object.keys(criteria.medications ?? {}).length === 0 &&
    !isNarrowed(criteria.severity, criteria.severityEnd) &&
    !isNarrowed(criteria.score, criteria.scoreEnd) &&
    criteria.time_mode === 'all' &&
    criteria.duration_mode === 'all' &&
    criteria.type_of_pain.length === 0 &&
    criteria.dateRange === 'alltime'
  );
}

/** Items that have left the value lists are left out, too. */
function addChosenNames(settings: FilterSettings, criteria: FilterCriteria, fields: FieldsState): void {
  for (const { field, id } of criteria.fields ?? []) {
    // An id that is not found adds neither a name nor a list.
    const name = fields[field].find((item) => item?.id === id)?.name;
    if (name) (settings[field] ??= []).push(name);
  }
  const addEffects = (criteria: EffectCriteria = {}, isChosen: (item: FieldItem, id: string) => boolean) => {
    for (const { id, type } of Object.values(criteria)) {
      for (const effect of type) {
        // Effects have a list of their own: `aggravating` is looked up in and written to
        // `aggravating_factor`, so a criterion with two effects fills two lists.
        const list = `${effect}_factor` as const;
        const item = fields[list].find((item) => item && isChosen(item, String(id)));
        // Created before the item is known to exist: a criterion whose item is gone leaves an
        // empty list, not a missing one.
        const names = (settings[list] ??= []);
        if (item) names.push(item.name);
      }
    }
  };
  // Ids are compared as text, since a criterion may hold a number or a string.
  addEffects(criteria.factors, (item, id) => String(item.id) === id);
  addEffects(
    criteria.medications,
    (item, id) => item.medication?.some(({ nid }) => String(nid) === id) ?? false,
  );
}
