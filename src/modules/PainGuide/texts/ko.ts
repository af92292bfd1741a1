/*
 * Holds the guide's Korean texts under the keys of the English catalog, which is imported as a
 * type only. Common labels and the names of the legal documents are fetched from the shared
 * catalog with 'ko' as the language, and the other texts are written out here. A label copied from
 * another language's file needs that code changed along with its words.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Korean particles depend on the sound before them: "를" after the guide's name fits a name that
 * ends in a vowel when spoken in Korean, so another name may need "을". The words around {0} and
 * {1} in the disclaimer, "및" and "에서", stay the same after any sound, so any document names can
 * fill them. Capitals can't stress a word in Korean, so the disclaimer states plainly that
 * feedback isn't published.
 */
export const ko: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: 'Vuvi Rovaz를 이용할 권한이 없습니다',
  pain_guide_not_logged_in_error: shared('Log In', 'ko'),

  pain_guide_card_featured_articles_title: '추천 콘텐츠',
  pain_guide_card_featured_articles_view_all_button: '모두 보기',
  pain_guide_home_bookmarked_content_category_title: '북마크한 콘텐츠',
  pain_guide_home_bookmarked_content_empty: '아직 북마크한 콘텐츠가 없습니다',
  pain_guide_home_content_by_category_title: '카테고리별 콘텐츠',
  pain_guide_home_about_pain_category: '통증 알아보기',
  pain_guide_home_coping_strategy_category: '대처 방법',
  pain_guide_home_treatments_category: '치료',
  pain_guide_home_user_stories_category: '사용자 이야기',

  pain_guide_card_programs_title: '프로그램',
  pain_guide_card_show_completed_button: '완료 항목 보기',
  pain_guide_card_hide_completed_button: '완료 항목 숨기기',
  pain_guide_program_locked_text: '잠김',
  pain_guide_program_locked_message: '이전 모듈을 마치면 이 모듈이 열립니다.',
  pain_guide_program_title: '프로그램',
  pain_guide_program_retrieve_error_button: '프로그램을 불러오지 못했습니다',
  pain_guide_program_retry_button: shared('Retry', 'ko'),

  pain_guide_introduction_title: '시작할 준비가 되셨나요?',
  pain_guide_introduction_text:
    '읽기, 듣기, 참여 활동으로 스스로 진행하는 프로그램입니다.\n시작하기 전에 확인하세요:',
  pain_guide_introduction_point1: '조용하고 편안한 곳에 있습니다.',
  pain_guide_introduction_point2: '15분 동안 방해받지 않을 수 있습니다.',
  pain_guide_introduction_point3: '통증과 감정을 나만의 속도로 살펴볼 준비가 되었습니다.',
  pain_guide_introduction_continue_button: '지금 계속하기',
  pain_guide_introduction_dismiss_button: '나중에 다시 올게요',

  pain_guide_content_add_bookmark_header_button: '북마크하기',
  pain_guide_content_remove_bookmark_header_button: '북마크 해제',
  pain_guide_content_retrieve_error: '콘텐츠를 불러오지 못했습니다',
  pain_guide_related_articles_title: '관련 글',

  pain_guide_content_feedback_title: '이 내용이 도움이 되었나요?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'ko'),
  pain_guide_content_feedback_no_button: shared('No', 'ko'),
  pain_guide_content_feedback_additional_field_text: '추가 의견',
  pain_guide_content_feedback_send_button: '의견 보내기',
  pain_guide_content_feedback_update_button: '의견 수정',
  pain_guide_content_feedback_success_message: '의견이 저장되었습니다',
  pain_guide_content_feedback_disclaimer_text:
    '여기에 적은 의견은 공개되지 않으며 앱을 개선하는 데에만 쓰입니다. 데이터 보호 방법은 {0} 및 {1}에서 확인하세요.',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'ko'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'ko'),
};
