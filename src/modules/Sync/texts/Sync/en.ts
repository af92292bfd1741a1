/*
 * English messages of a sync; the type of this object is what the translations are checked
 * against.
 */
import { shared } from '@/core/catalogs/shared';

export const en = {
  sync_reducer_synchronizing_message: 'Synchronizing...',
  sync_reducer_processing_preferences: 'Processing updated preferences...',
  sync_reducer_successful_sync_message: shared('sync_success', 'en'),
};
