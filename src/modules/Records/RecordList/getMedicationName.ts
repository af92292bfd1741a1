import { getLang } from '@/core/catalogs/getLang';
import type { Medication } from '@/modules/Meds/model';
import { formatStrength } from '@/modules/Meds/units';
import { Records } from '../texts';

/** A medication as its user knows it, and below that what it is: "Advil - 200 mg" over "Ibuprofen". */
export function getMedicationName(medication: Medication): { readonly name: string; readonly kind: string } {
  const { brand_name, common_name, common_name_translations, strength, strength_units } = medication;
  const translated =
    medication.common_name_translation ||
    common_name_translations?.find(({ language }) => language === getLang())?.value ||
    common_name;
  const isGeneric = brand_name === 'Generic';
  const dose =
    strength && /^[\d\s]/.test(strength) ? ` - ${formatStrength(strength, strength_units, ' ')}` : '';
  return {
    name: (isGeneric ? translated : brand_name) + dose,
    kind: isGeneric ? Records.text('record_card_medication_generic') : translated,
  };
}
