import { shared } from '@/core/catalogs/shared';

export const en = {
  sync_reducer_synchronizing_message: 'Synchronizing...',
  sync_reducer_processing_preferences: 'Processing updated preferences...',
  sync_reducer_successful_sync_message: shared('sync_success', 'en'),
  sync_actions_cant_logout_after_sync_failure_toast_text:
    'Cannot log out because sync failed.  Please try logging out again.',
  sync_actions_cant_logout_after_sync_failure_toast_ok_button: shared('OK', 'en'),
};
