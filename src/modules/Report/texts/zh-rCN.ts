/*
 * Chinese texts for reports, typed against the keys in English.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  reports_screen_header: shared('Reports', 'zh-rCN'),
};
