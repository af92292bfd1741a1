import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  login_loading_text: 'Connexion en cours...',
  logout_logging_out_message_for_overlay: 'Déconnexion en cours...',
};
