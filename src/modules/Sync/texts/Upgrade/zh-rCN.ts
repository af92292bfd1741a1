/*
 * Simplified Chinese texts for the diary upgrade and its slides, with the labels looked up in the
 * shared texts under 'zh-rCN'.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  upgrade_controller_performing_upgrade: '正在更新您的日记…',
  upgrade_slider_got_it_button: shared('Got It', 'zh-rCN'),
  upgrade_slider_skip_introduction_button: shared('Skip', 'zh-rCN'),
  upgrade_slider_swipe_to_continue: shared('Swipe to Continue', 'zh-rCN'),
};
