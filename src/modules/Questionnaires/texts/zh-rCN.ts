/*
 * Holds the simplified Chinese wording for the questionnaire screens under the keys of the English
 * catalog. Four common labels are read from the shared catalog as the module is evaluated, by the
 * locale name 'zh-rCN'.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The constant is spelled zhRCN because an identifier cannot contain the hyphen of the locale
 * name. The section header puts {1} before {0}, while questionnaire_completed_out_of_text keeps
 * the order, so 2 and 5 read '2/5'. Colons and commas are full-width and carry their own spacing,
 * so no space follows them.
 */
export const zhRCN: Translation<typeof en> = {
  questionnaires_screen_header: '问卷',
  questionnaires_plural_screen_header: '问卷',
  questionnaires_section_header: '{1}：{0}的问卷',
  questionnaire_due_date: '截止日期：',
  questionnaire_last_completed: '上次填写：',
  questionnaire_completed_by: '填写人：{0}，{1}',
  questionnaire_completed_by_update: '最初填写人：{0}，{1}',
  questionnaire_completed_update_response: '您需要更新问卷的回答。请尽量按照最初填写当天的情况作答。',
  questionnaire_submit_in_progress_text: '正在发送您的回答…',
  questionnaire_submit_success_text: '感谢您填写问卷！',
  questionnaire_submit_success_button: shared('Close', 'zh-rCN'),
  questionnaire_submit_error_text: '无法发送您的回答',
  questionnaire_submit_error_button: shared('Retry', 'zh-rCN'),
  questionnaire_completed_text: '已填写的问卷：',
  questionnaire_completed_out_of_text: '{0}/{1}',
  questionnaire_empty_text: '目前没有需要填写的问卷。',
  questionnaire_enter_responses_button: '填写',
  questionnaire_not_institution_member_text: '目前没有需要填写的问卷。请确认您登录的是正确的账号。',
  questionnaire_status_text: '状态：',
  questionnaire_status_to_be_updated: '需要更新',
  questionnaire_status_to_be_completed: '需要填写',
  questionnaire_status_recently_completed: '最近已填写',
  questionnaire_loading_overlay: shared('Loading...', 'zh-rCN'),
  questionnaire_status_incomplete_text: '部分填写',
  questionnaire_layout_error_text: '无法显示此问卷，请告知您的诊所。',
  not_logged_in_scene_text: '请先登录',
  not_logged_in_button_text: shared('Log In', 'zh-rCN'),
};
