/*
 * Simplified Chinese wording for the login and logout messages and the failed sync.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The language code passed to `shared` has to name this same language, or the cancel label would
 * differ from the rest.
 */
export const zhRCN: Translation<typeof en> = {
  login_loading_text: '正在登录...',
  logout_logging_out_message_for_overlay: '正在退出登录...',
  login_logged_out_warning_text: '为保障安全，您已被退出登录，请重新登录后继续',
  login_different_account_text: '您正在使用其他账户登录，请用您自己的账户重试',
  logout_sync_failed_title: '退出登录时同步失败',
  logout_sync_failed_message: '您有尚未同步的数据，强制退出后这些数据将丢失。',
  logout_sync_failed_force_logout_button: '退出并放弃数据',
  logout_sync_failed_try_again_button: '重试同步',
  logout_sync_failed_cancel_button: shared('Cancel', 'zh-rCN'),
};
