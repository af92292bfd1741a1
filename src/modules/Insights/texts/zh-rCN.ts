/*
 * Supplies the Simplified Chinese wording for the pain-insights texts. Four entries are looked up
 * in the shared catalog under the code 'zh-rCN', and the rest are literals.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The name drops the hyphen of 'zh-rCN', which an identifier cannot hold. The texts use full-width
 * colons, commas and brackets, so a filled-in 4 reads "疼痛记录数：4".
 */
export const zhRCN: Translation<typeof en> = {
  less_hour: '< 1小时',
  less_three: '1 - 3小时',
  less_six: '3 - 6小时',
  less_twelve: '6 - 12小时',
  less_twenty_four: '12 - 24小时',
  twenty_four: '24小时',
  more_twenty_four: '> 24小时',
  content_Breakthrough: shared('Breakthrough', 'zh-rCN'),
  content_Intermittent: shared('Intermittent', 'zh-rCN'),
  content_Constant: shared('Constant', 'zh-rCN'),
  daily_average: shared('Daily Average', 'zh-rCN'),
  tooltip_num_of_records: '疼痛记录数：{0}',
  tooltip_num_of_reflections: '每日回顾数：{0}',
  data_none_reported: '暂无记录',
  meaningful_section_severity_txt: '平均每日得分',
  other_section_severity_txt: '平均疼痛程度',
  tooltip_new: '（新）',
  tooltip_no_change_txt: '（无变化）',
  change_good: '{0}，好转',
  change_bad: '{0}，变差',
  change_neutral: null,
  tooltip_records_txt: '记录数',
  number_of_pain_records: '疼痛记录数',
  number_of_daily_reflections: '每日回顾数',
  calendar_previous_month: '上个月',
  calendar_next_month: '下个月',
  calendar_month: '月份',
  calendar_year: '年份',
};
