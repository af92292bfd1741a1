import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ru: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Путеводитель по боли',
};
