/*
 * Gathers the seven language tables into one catalog under their language codes and passes it
 * through withPlurals together with the seven keys listed, so the texts are read from the catalog
 * that comes back.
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

export const Feed = withPlurals(new StringCatalog({ en, de, es, fr, ko, ru, 'zh-rCN': zhRCN }), [
  'records_card_days_without_record',
  'records_card_since_days_without_record',
  'records_card_button',
  'medication_card_button',
  'conditions_card_button',
  'questionnaires_card_title',
  'records_card_pain_records_section_header',
]);
