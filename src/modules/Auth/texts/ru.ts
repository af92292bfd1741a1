import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ru: Translation<typeof en> = {
  login_loading_text: 'Выполняется вход...',
  logout_logging_out_message_for_overlay: 'Выполняется выход...',
};
