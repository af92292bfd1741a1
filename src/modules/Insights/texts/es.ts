/*
 * Supplies the Spanish wording for the pain-insights texts: duration ranges, severity labels,
 * tooltips and calendar controls. The pain types and the daily average come from the shared
 * catalog through a lookup with the code 'es'; the other texts are written out here.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type is derived from the English catalog, so keys follow that one. Keep each {0}, where a
 * value is filled in: with 2, change_good reads "2, mejora".
 */
export const es: Translation<typeof en> = {
  less_hour: '< 1 h',
  less_three: '1 - 3 h',
  less_six: '3 - 6 h',
  less_twelve: '6 - 12 h',
  less_twenty_four: '12 - 24 h',
  twenty_four: '24 h',
  more_twenty_four: '> 24 h',
  content_Breakthrough: shared('Breakthrough', 'es'),
  content_Intermittent: shared('Intermittent', 'es'),
  content_Constant: shared('Constant', 'es'),
  daily_average: shared('Daily Average', 'es'),
  tooltip_num_of_records: 'Número de registros de dolor: {0}',
  tooltip_num_of_reflections: 'Número de resúmenes del día: {0}',
  data_none_reported: 'Sin datos',
  meaningful_section_severity_txt: 'Puntuación media del día',
  other_section_severity_txt: 'Intensidad media',
  tooltip_new: '(NUEVO)',
  tooltip_no_change_txt: '(SIN CAMBIOS)',
  change_good: '{0}, mejora',
  change_bad: '{0}, empeora',
  change_neutral: null,
  tooltip_records_txt: 'Registros',
  number_of_pain_records: 'Número de registros de dolor',
  number_of_daily_reflections: 'Número de resúmenes del día',
  calendar_previous_month: 'Mes anterior',
  calendar_next_month: 'Mes siguiente',
  calendar_month: 'Mes',
  calendar_year: 'Año',
};
