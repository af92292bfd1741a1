/*
 * Joins the module's texts in seven languages into one catalog and marks the keys whose text
 * depends on a number. The rest of the module reads its texts through this one object.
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

/**
 * The constants_dosage keys must match those that units.ts builds from its lower-cased dosage
 * forms: mL gives constants_dosage_ml_count. A new dosage form needs its key here too.
 */
export const Meds = withPlurals(new StringCatalog({ en, de, es, fr, ko, ru, 'zh-rCN': zhRCN }), [
  'pain_condition_list_delete_confirmation_popup_text_usages_count',
  'medication_list_delete_confirmation_popup_text_usages_count',
  'edit_pain_condition_edit_confirmation_pop_up_text_usages_count',
  'edit_medication_edit_confirmation_pop_up_text_usages_count',
  'medication_instructions_hourly_count',
  'medication_instructions_daily_count',
  'medication_instructions_weekly_count',
  'medication_instructions_monthly_count',
  'constants_dosage_applications_count',
  'constants_dosage_capsules_count',
  'constants_dosage_drops_count',
  'constants_dosage_injections_count',
  'constants_dosage_ml_count',
  'constants_dosage_patches_count',
  'constants_dosage_puffs_count',
  'constants_dosage_sprays_count',
  'constants_dosage_suppositories_count',
  'constants_dosage_tablets_count',
  'constants_dosage_units_count',
]);
