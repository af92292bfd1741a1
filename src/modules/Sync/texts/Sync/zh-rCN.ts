/*
 * Simplified Chinese messages of a sync; the shared text is looked up under 'zh-rCN', unlike the
 * export's name.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  sync_reducer_synchronizing_message: '正在同步…',
  sync_reducer_processing_preferences: '正在处理更新的偏好设置…',
  sync_reducer_successful_sync_message: shared('sync_success', 'zh-rCN'),
};
