/*
 * Korean messages of a sync, typed by the English catalog, which is imported as a type only.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ko: Translation<typeof en> = {
  sync_reducer_synchronizing_message: '동기화 중...',
  sync_reducer_processing_preferences: '변경된 설정을 처리하는 중...',
  sync_reducer_successful_sync_message: shared('sync_success', 'ko'),
};
