import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  login_loading_text: 'Connexion en cours...',
  logout_logging_out_message_for_overlay: 'Déconnexion en cours...',
  login_logged_out_warning_text:
    'Par mesure de sécurité, votre session a été fermée. Reconnectez-vous pour continuer',
  login_different_account_text:
    'Vous essayez de vous connecter avec un autre compte. Réessayez avec le vôtre',
  logout_sync_failed_title: 'Échec de la synchronisation à la déconnexion',
  logout_sync_failed_message:
    'Certaines données ne sont pas synchronisées. Elles seront perdues si vous forcez la déconnexion.',
  logout_sync_failed_force_logout_button: 'Se déconnecter et perdre les données',
  logout_sync_failed_try_again_button: 'Relancer la synchronisation',
  logout_sync_failed_cancel_button: shared('Cancel', 'fr'),
};
