import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const de: Translation<typeof en> = {
  login_loading_text: 'Anmeldung läuft ...',
  logout_logging_out_message_for_overlay: 'Abmeldung läuft ...',
};
