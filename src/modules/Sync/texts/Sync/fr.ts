import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  sync_reducer_synchronizing_message: 'Synchronisation en cours…',
  sync_reducer_processing_preferences: 'Traitement des préférences modifiées…',
  sync_reducer_successful_sync_message: shared('sync_success', 'fr'),
  sync_actions_cant_logout_after_sync_failure_toast_text:
    'Déconnexion impossible car la synchronisation a échoué. Veuillez réessayer de vous déconnecter.',
  sync_actions_cant_logout_after_sync_failure_toast_ok_button: shared('OK', 'fr'),
};
