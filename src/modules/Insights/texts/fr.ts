/*
 * Supplies the French wording for the pain-insights texts, from duration ranges to calendar
 * labels. Four entries are looked up in the shared catalog under the code 'fr', and the rest are
 * literals kept in this object.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Keys follow the English catalog through the type. French sets a space before a colon, so the
 * tooltips keep it: with 5 filled in, the first reads "Nombre de relevés de douleur : 5".
 */
export const fr: Translation<typeof en> = {
  less_hour: '< 1 h',
  less_three: '1 - 3 h',
  less_six: '3 - 6 h',
  less_twelve: '6 - 12 h',
  less_twenty_four: '12 - 24 h',
  twenty_four: '24 h',
  more_twenty_four: '> 24 h',
  content_Breakthrough: shared('Breakthrough', 'fr'),
  content_Intermittent: shared('Intermittent', 'fr'),
  content_Constant: shared('Constant', 'fr'),
  daily_average: shared('Daily Average', 'fr'),
  tooltip_num_of_records: 'Nombre de relevés de douleur : {0}',
  tooltip_num_of_reflections: 'Nombre de bilans du jour : {0}',
  data_none_reported: 'Aucune donnée',
  meaningful_section_severity_txt: 'Score du jour moyen',
  other_section_severity_txt: 'Intensité moyenne',
  tooltip_new: '(NOUVEAU)',
  tooltip_no_change_txt: '(INCHANGÉ)',
  change_good: '{0}, amélioration',
  change_bad: '{0}, aggravation',
  change_neutral: null,
  tooltip_records_txt: 'Relevés',
  number_of_pain_records: 'Nombre de relevés de douleur',
  number_of_daily_reflections: 'Nombre de bilans du jour',
  calendar_previous_month: 'Mois précédent',
  calendar_next_month: 'Mois suivant',
  calendar_month: 'Mois',
  calendar_year: 'Année',
};
