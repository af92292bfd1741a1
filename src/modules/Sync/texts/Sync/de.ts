/*
 * German messages for a sync under way and for its success, typed against the English ones; the
 * success text is a shared one.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const de: Translation<typeof en> = {
  sync_reducer_synchronizing_message: 'Synchronisierung läuft …',
  sync_reducer_processing_preferences: 'Geänderte Einstellungen werden verarbeitet …',
  sync_reducer_successful_sync_message: shared('sync_success', 'de'),
};
