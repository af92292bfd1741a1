/*
 * Korean texts shown during a diary upgrade and on its slides; the slide labels come from the
 * shared catalog.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ko: Translation<typeof en> = {
  upgrade_controller_performing_upgrade: '일기를 업데이트하는 중...',
  upgrade_slider_got_it_button: shared('Got It', 'ko'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'ko'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'ko'),
};
