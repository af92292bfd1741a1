/*
 * Supplies the Russian wording for the pain-insights texts. Pain types and the daily average are
 * looked up in the shared catalog under the code 'ru', and the remaining labels are literals.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Russian nouns change their ending with the number before them. The tooltips put {0} after a
 * colon instead, so one wording fits 1, 2 and 5 alike: "Записей о боли: 1".
 */
export const ru: Translation<typeof en> = {
  less_hour: '< 1 ч',
  less_three: '1 - 3 ч',
  less_six: '3 - 6 ч',
  less_twelve: '6 - 12 ч',
  less_twenty_four: '12 - 24 ч',
  twenty_four: '24 ч',
  more_twenty_four: '> 24 ч',
  content_Breakthrough: shared('Breakthrough', 'ru'),
  content_Intermittent: shared('Intermittent', 'ru'),
  content_Constant: shared('Constant', 'ru'),
  daily_average: shared('Daily Average', 'ru'),
  tooltip_num_of_records: 'Записей о боли: {0}',
  tooltip_num_of_reflections: 'Итогов дня: {0}',
  data_none_reported: 'Нет данных',
  meaningful_section_severity_txt: 'Средняя оценка дня',
  other_section_severity_txt: 'Средняя сила боли',
  tooltip_new: '(НОВОЕ)',
  tooltip_no_change_txt: '(БЕЗ ИЗМЕНЕНИЙ)',
  change_good: '{0}, лучше',
  change_bad: '{0}, хуже',
  change_neutral: null,
  tooltip_records_txt: 'Записей',
  number_of_pain_records: 'Число записей о боли',
  number_of_daily_reflections: 'Число итогов дня',
  calendar_previous_month: 'Предыдущий месяц',
  calendar_next_month: 'Следующий месяц',
  calendar_month: 'Месяц',
  calendar_year: 'Год',
};
