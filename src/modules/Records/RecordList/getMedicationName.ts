import type { Medication } from '@/modules/Meds/model';
import { shownName } from '@/modules/Meds/names';
import { formatStrength } from '@/modules/Meds/units';
import { Records } from '../texts';

/** A medication as its user knows it, and below that what it is: "Advil - 200 mg" over "Ibuprofen". */
export function getMedicationName(medication: Medication): { readonly name: string; readonly kind: string } {
  const { brand_name, strength, strength_units } = medication;
  const translated = shownName(medication);
  const isGeneric = brand_name === 'Generic';
  const dose =
    strength && /^[\d\s]/.test(strength) ? ` - ${formatStrength(strength, strength_units, ' ')}` : '';
  return {
    name: (isGeneric ? translated : brand_name) + dose,
    kind: isGeneric ? Records.text('record_card_medication_generic') : translated,
  };
}
