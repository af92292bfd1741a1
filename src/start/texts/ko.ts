/*
 * Gives the Korean wording for the texts of the app's start, under the keys that the English
 * catalog sets.
 */
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The particles fixed to the app's name ("Brelvio가", "Brelvio는", "Brelvio를") are the forms that
 * follow a vowel. A name ending in a consonant would need 이, 은 and 을, so it can't simply be
 * swapped in. The reset text calls the guide "통증 가이드", a pain guide, which is more exact than the
 * English.
 */
export const ko: Translation<typeof en> = {
  already_open_title: 'Brelvio가 이미 열려 있습니다',
  already_open_text: '다른 탭이나 창을 닫으면 여기에서 Brelvio가 열립니다. 그래야 기록이 사라지지 않습니다.',
  one_tab_title: '탭은 하나만 사용하세요',
  one_tab_text:
    '이 주소에서는 Brelvio가 두 번 열려 있는지 브라우저가 알 수 없습니다. 탭이 두 개이면 서로의 기록을 덮어씁니다.',
  storage_blocked_title: '브라우저에 일기를 저장할 수 없습니다',
  storage_blocked_text:
    'Brelvio는 일기를 이 브라우저에 저장하는데, 브라우저 설정에서 저장을 막고 있습니다. 이 사이트의 쿠키와 사이트 데이터를 허용한 뒤 페이지를 새로 고쳐 주세요.',
  unreadable_title: '일기를 읽지 못했습니다',
  unreadable_text:
    '변경되거나 삭제된 내용은 없습니다. 다시 시도해 주세요. 그래도 안 되면 기기를 다시 시작하세요.',
  unreadable_retrying: '읽는 중…',
  unreadable_continue_button: '그래도 계속',
  unreadable_warning:
    '읽을 수 있는 내용만으로 Brelvio를 엽니다. 기록, 목록 항목 또는 약이 빠져 있을 수 있으며, 변경한 내용이 읽지 못한 내용을 대체할 수 있습니다.',
  unreadable_warning_button: '열기',
  loss_title: '일부 내용을 읽지 못했습니다',
  loss_text:
    '이 기기에 저장된 내용 중 일부를 읽지 못했습니다. 나머지는 그대로 있습니다. 기록, 목록, 약을 확인해 주세요. 계정이 있다면 다음 동기화 때 계정에 저장된 내용이 복원됩니다.',
  failure_title: '문제가 발생했습니다',
  failure_text: 'Brelvio를 다시 시작해야 합니다. 다시 시작해도 아무것도 삭제되지 않습니다.',
  failure_restart_button: '다시 시작',
  failure_reset_text:
    '문제가 계속되면 필터, 홈 화면 카드, 보고서 옵션, 통증 가이드를 초기화하세요. 일기는 그대로 유지됩니다.',
  failure_reset_button: '초기화 후 다시 시작',
};
