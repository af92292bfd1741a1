/*
 * Joins the texts of seven languages into one catalog and names the three keys that have plural
 * forms, as their wording depends on a count.
 */
import { withPlurals } from '@/core/catalogs/plurals';
import { StringCatalog } from '@/core/catalogs/StringCatalog';
import { de } from './de';
import { en } from './en';
import { es } from './es';
import { fr } from './fr';
import { ko } from './ko';
import { ru } from './ru';
import { zhRCN } from './zh-rCN';

export const Filter = withPlurals(new StringCatalog({ en, de, es, fr, ko, ru, 'zh-rCN': zhRCN }), [
  'filter_screen_records_count',
  'daterange_records_count',
  'overlays_screen_overlays_selected_text',
]);
