import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ko: Translation<typeof en> = {
  pain_guide_home_screen_title: '통증 가이드',
};
