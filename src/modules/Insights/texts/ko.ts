/*
 * Supplies the Korean wording for the pain-insights texts. Pain types and the daily average are
 * looked up in the shared catalog under the code 'ko', and the remaining labels are literals.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Keys follow the English catalog through the type. {0} marks where a value goes, so it must
 * survive any rewording: with 3, the records tooltip reads "통증 기록 수: 3".
 */
export const ko: Translation<typeof en> = {
  less_hour: '< 1시간',
  less_three: '1 - 3시간',
  less_six: '3 - 6시간',
  less_twelve: '6 - 12시간',
  less_twenty_four: '12 - 24시간',
  twenty_four: '24시간',
  more_twenty_four: '> 24시간',
  content_Breakthrough: shared('Breakthrough', 'ko'),
  content_Intermittent: shared('Intermittent', 'ko'),
  content_Constant: shared('Constant', 'ko'),
  daily_average: shared('Daily Average', 'ko'),
  tooltip_num_of_records: '통증 기록 수: {0}',
  tooltip_num_of_reflections: '하루 돌아보기 수: {0}',
  data_none_reported: '기록 없음',
  meaningful_section_severity_txt: '평균 하루 점수',
  other_section_severity_txt: '평균 통증 정도',
  tooltip_new: '(신규)',
  tooltip_no_change_txt: '(변화 없음)',
  change_good: '{0}, 좋아짐',
  change_bad: '{0}, 나빠짐',
  change_neutral: null,
  tooltip_records_txt: '기록 수',
  number_of_pain_records: '통증 기록 수',
  number_of_daily_reflections: '하루 돌아보기 수',
  calendar_previous_month: '이전 달',
  calendar_next_month: '다음 달',
  calendar_month: '월',
  calendar_year: '연도',
};
