/*
 * English texts for reports, whose keys the translations must match.
 */
import { shared } from '@/core/catalogs/shared';

export const en = {
  reports_screen_header: shared('Reports', 'en'),
};
