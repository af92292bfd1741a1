import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  login_loading_text: 'Iniciando sesión...',
  logout_logging_out_message_for_overlay: 'Cerrando sesión...',
  login_logged_out_warning_text: 'Por seguridad, se ha cerrado su sesión. Vuelva a iniciarla para continuar',
  login_different_account_text:
    'Está intentando iniciar sesión con otra cuenta. Inténtelo de nuevo con la suya',
  logout_sync_failed_title: 'Error de sincronización al cerrar sesión',
  logout_sync_failed_message:
    'Tiene datos sin sincronizar que se perderán si cierra la sesión de todos modos.',
  logout_sync_failed_force_logout_button: 'Cerrar sesión y perder los datos',
  logout_sync_failed_try_again_button: 'Reintentar la sincronización',
  logout_sync_failed_cancel_button: shared('Cancel', 'es'),
};
