import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const fr: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Guide de la douleur',
};
