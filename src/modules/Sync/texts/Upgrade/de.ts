/*
 * German texts for the wait during a diary upgrade and for the introduction slides, whose labels
 * all come from the shared texts.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const de: Translation<typeof en> = {
  upgrade_controller_performing_upgrade: 'Ihr Tagebuch wird aktualisiert …',
  upgrade_slider_got_it_button: shared('Got It', 'de'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'de'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'de'),
};
