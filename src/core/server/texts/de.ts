/*
 * German texts for a failed connection, a missing log-in and the prompt to update the app. The
 * type import of `en` ties the keys to the English ones without loading those at run time.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const de: Translation<typeof en> = {
  error_in_data_connection: 'Keine Verbindung zum Server',
  error_not_logged_in: 'Sie sind nicht angemeldet',
  error_app_need_to_be_updated_title: 'Bitte aktualisieren Sie die App, um zu synchronisieren',
  error_app_need_to_be_updated_message:
    'Wir haben die App geändert. Ihre Daten werden erst nach der Aktualisierung wieder synchronisiert.',
  error_app_need_to_be_updated_update_button: 'Zum Update',
  error_app_need_to_be_updated_close_button: 'Später',
};
