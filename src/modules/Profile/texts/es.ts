/*
 * Gives the same header in Spanish, typed against the English texts.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  my_profile_screen_header: shared('My Profile', 'es'),
};
