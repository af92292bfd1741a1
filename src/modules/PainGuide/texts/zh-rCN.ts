import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  pain_guide_home_screen_title: '疼痛指南',
};
