/*
 * French texts for the diary upgrade and its slides, typed against the English ones, with labels
 * looked up in the shared texts.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  upgrade_controller_performing_upgrade: 'Mise à jour de votre journal…',
  upgrade_slider_got_it_button: shared('Got It', 'fr'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'fr'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'fr'),
};
