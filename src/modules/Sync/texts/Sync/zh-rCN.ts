import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  sync_reducer_synchronizing_message: '正在同步…',
  sync_reducer_processing_preferences: '正在处理更新的偏好设置…',
  sync_reducer_successful_sync_message: shared('sync_success', 'zh-rCN'),
  sync_actions_cant_logout_after_sync_failure_toast_text: '同步失败，无法退出登录。请重新尝试退出。',
  sync_actions_cant_logout_after_sync_failure_toast_ok_button: shared('OK', 'zh-rCN'),
};
