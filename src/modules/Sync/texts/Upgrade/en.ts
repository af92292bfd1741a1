/*
 * English texts for the diary upgrade and its slides; their type sets the keys for the
 * translations.
 */
import { shared } from '@/core/catalogs/shared';

export const en = {
  upgrade_controller_performing_upgrade: 'Updating your diary...',
  upgrade_slider_got_it_button: shared('Got It', 'en'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'en'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'en'),
};
