import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  login_loading_text: 'Iniciando sesión...',
  logout_logging_out_message_for_overlay: 'Cerrando sesión...',
};
