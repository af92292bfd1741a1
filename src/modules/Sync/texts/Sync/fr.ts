/*
 * French messages shown while a sync runs and when it has succeeded, the last taken from the texts
 * shared between catalogs.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  sync_reducer_synchronizing_message: 'Synchronisation en cours…',
  sync_reducer_processing_preferences: 'Traitement des préférences modifiées…',
  sync_reducer_successful_sync_message: shared('sync_success', 'fr'),
};
