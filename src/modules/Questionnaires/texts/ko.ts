/*
 * Holds the Korean wording for the questionnaire screens, with the keys of the English catalog.
 * The labels for closing, retrying, loading and logging in are read from the shared catalog with
 * 'ko' while the module is evaluated.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Word order often turns the placeholders round, so {1} may come before {0}: with 2 done out of 5,
 * questionnaire_completed_out_of_text reads '5개 중 2개'. The numbers must not be swapped to look
 * ascending. Both screen headers are the same, as the noun needs no plural form.
 */
export const ko: Translation<typeof en> = {
  questionnaires_screen_header: '설문지',
  questionnaires_plural_screen_header: '설문지',
  questionnaires_section_header: '{1} {0} 설문지',
  questionnaire_due_date: '마감일:',
  questionnaire_last_completed: '최근 작성일:',
  questionnaire_completed_by: '{1}에 {0} 님이 작성',
  questionnaire_completed_by_update: '{1}에 {0} 님이 처음 작성',
  questionnaire_completed_update_response:
    '설문지 답변을 수정해 달라는 요청이 있습니다. 처음 작성한 날을 기준으로 답해 주세요.',
  questionnaire_submit_in_progress_text: '답변을 보내는 중...',
  questionnaire_submit_success_text: '설문지를 작성해 주셔서 감사합니다!',
  questionnaire_submit_success_button: shared('Close', 'ko'),
  questionnaire_submit_error_text: '답변을 보내지 못했습니다',
  questionnaire_submit_error_button: shared('Retry', 'ko'),
  questionnaire_completed_text: '작성한 설문지:',
  questionnaire_completed_out_of_text: '{1}개 중 {0}개',
  questionnaire_empty_text: '지금은 작성할 설문지가 없습니다.',
  questionnaire_enter_responses_button: '답변하기',
  questionnaire_not_institution_member_text:
    '지금은 작성할 설문지가 없습니다. 올바른 계정으로 로그인했는지 확인해 주세요.',
  questionnaire_status_text: '상태:',
  questionnaire_status_to_be_updated: '수정 필요',
  questionnaire_status_to_be_completed: '작성 필요',
  questionnaire_status_recently_completed: '최근 작성함',
  questionnaire_loading_overlay: shared('Loading...', 'ko'),
  questionnaire_status_incomplete_text: '일부만 작성함',
  questionnaire_layout_error_text: '이 설문지를 표시할 수 없습니다. 병원에 알려 주세요.',
  not_logged_in_scene_text: '계속하려면 로그인해 주세요',
  not_logged_in_button_text: shared('Log In', 'ko'),
};
