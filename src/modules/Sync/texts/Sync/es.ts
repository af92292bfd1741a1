/*
 * Spanish messages for the steps of a sync and its success, with the same keys as the English
 * catalog.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  sync_reducer_synchronizing_message: 'Sincronizando…',
  sync_reducer_processing_preferences: 'Procesando las preferencias actualizadas…',
  sync_reducer_successful_sync_message: shared('sync_success', 'es'),
};
