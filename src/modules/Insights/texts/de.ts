/*
 * Holds the German texts of the insights: labels for durations and pain types, chart tooltips,
 * notes on changes and the calendar's controls.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type ties the keys to those of the English texts. The duration keys match the buckets that
 * sectionCounts.ts assigns, so both have to be renamed together. In a text, {0} marks the place of
 * an inserted value and has to survive rewording. Labels made with shared come from the common
 * catalog and are changed there.
 */
export const de: Translation<typeof en> = {
  less_hour: '< 1 Std.',
  less_three: '1 - 3 Std.',
  less_six: '3 - 6 Std.',
  less_twelve: '6 - 12 Std.',
  less_twenty_four: '12 - 24 Std.',
  twenty_four: '24 Std.',
  more_twenty_four: '> 24 Std.',
  content_Breakthrough: shared('Breakthrough', 'de'),
  content_Intermittent: shared('Intermittent', 'de'),
  content_Constant: shared('Constant', 'de'),
  daily_average: shared('Daily Average', 'de'),
  tooltip_num_of_records: 'Anzahl der Schmerzeinträge: {0}',
  tooltip_num_of_reflections: 'Anzahl der Tagesrückblicke: {0}',
  data_none_reported: 'Keine Angaben',
  meaningful_section_severity_txt: 'Mittlere Tageswertung',
  other_section_severity_txt: 'Mittlere Stärke',
  tooltip_new: '(NEU)',
  tooltip_no_change_txt: '(UNVERÄNDERT)',
  change_good: '{0}, besser',
  change_bad: '{0}, schlechter',
  change_neutral: null,
  tooltip_records_txt: 'Einträge',
  number_of_pain_records: 'Anzahl der Schmerzeinträge',
  number_of_daily_reflections: 'Anzahl der Tagesrückblicke',
  calendar_previous_month: 'Voriger Monat',
  calendar_next_month: 'Nächster Monat',
  calendar_month: 'Monat',
  calendar_year: 'Jahr',
};
