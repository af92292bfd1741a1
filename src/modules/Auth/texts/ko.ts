/*
 * Korean wording for logging in, logging out and a sync that fails on the way out.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Typed from the English catalog, which is imported as a type only, so no English text is loaded
 * through it.
 */
export const ko: Translation<typeof en> = {
  login_loading_text: '로그인 중...',
  logout_logging_out_message_for_overlay: '로그아웃 중...',
  login_logged_out_warning_text: '보안을 위해 로그아웃되었습니다. 계속하려면 다시 로그인해 주세요',
  login_different_account_text: '다른 계정으로 로그인하려고 합니다. 본인 계정으로 다시 시도해 주세요',
  logout_sync_failed_title: '로그아웃 중 동기화 실패',
  logout_sync_failed_message: '동기화되지 않은 데이터가 있습니다. 지금 로그아웃하면 이 데이터가 사라집니다.',
  logout_sync_failed_force_logout_button: '데이터를 버리고 로그아웃',
  logout_sync_failed_try_again_button: '다시 동기화',
  logout_sync_failed_cancel_button: shared('Cancel', 'ko'),
};
