/*
 * Russian messages for the progress and the success of a sync, typed against the keys of the
 * English ones.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ru: Translation<typeof en> = {
  sync_reducer_synchronizing_message: 'Синхронизация...',
  sync_reducer_processing_preferences: 'Обработка изменённых настроек...',
  sync_reducer_successful_sync_message: shared('sync_success', 'ru'),
};
