import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const de: Translation<typeof en> = {
  login_loading_text: 'Anmeldung läuft ...',
  logout_logging_out_message_for_overlay: 'Abmeldung läuft ...',
  login_logged_out_warning_text:
    'Sie wurden aus Sicherheitsgründen abgemeldet – bitte melden Sie sich erneut an',
  login_different_account_text:
    'Sie versuchen, sich mit einem anderen Konto anzumelden – bitte verwenden Sie Ihr eigenes Konto',
  logout_sync_failed_title: 'Synchronisierung beim Abmelden fehlgeschlagen',
  logout_sync_failed_message:
    'Einige Daten sind noch nicht synchronisiert. Sie gehen verloren, wenn Sie sich trotzdem abmelden.',
  logout_sync_failed_force_logout_button: 'Abmelden und Daten verlieren',
  logout_sync_failed_try_again_button: 'Erneut synchronisieren',
  logout_sync_failed_cancel_button: shared('Cancel', 'de'),
};
