/*
 * French texts for the connection and log-in errors and the update prompt, typed by `en`.
 * Apostrophes are typographic (’), so they need no escaping inside the single quotes.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  error_in_data_connection: 'Pas de connexion au serveur',
  error_not_logged_in: 'Vous n’êtes pas connecté',
  error_app_need_to_be_updated_title: 'Veuillez mettre à jour l’application pour synchroniser',
  error_app_need_to_be_updated_message:
    'Nous avons modifié l’application. Vos données ne seront pas synchronisées avant la mise à jour.',
  error_app_need_to_be_updated_update_button: 'Mettre à jour',
  error_app_need_to_be_updated_close_button: 'Plus tard',
};
