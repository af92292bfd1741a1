/*
 * Spanish texts for the diary upgrade and its slides; only the waiting message is written here,
 * the labels are shared ones.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  upgrade_controller_performing_upgrade: 'Actualizando su diario…',
  upgrade_slider_got_it_button: shared('Got It', 'es'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'es'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'es'),
};
