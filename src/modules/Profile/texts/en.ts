/*
 * Gives the profile screen's header in English, from the shared texts.
 */
import { shared } from '@/core/catalogs/shared';

export const en = {
  my_profile_screen_header: shared('My Profile', 'en'),
};
