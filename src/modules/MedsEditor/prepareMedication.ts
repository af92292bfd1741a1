import type { EditedMedication, Medication } from '@/modules/Meds/model';
import { shortestDecimal } from '@/modules/Meds/typedAmount';
import { defaultDosageUnit, defaultStrengthUnit } from '@/modules/Meds/units';
import { ingredientsOf } from './ingredients';

/** A medication as its editor holds it: one name and one strength for each ingredient. */
export function prepareMedication(medication: Medication): EditedMedication {
  const medication_names = ingredientsOf(medication);
  const strengths = (medication.strength ?? '').split('/').slice(0, medication_names.length);
  return {
    ...medication,
    medication_names,
    strength: strengths.join('/'),
    strengths_array: medication_names.map((_, index) => shortestDecimal(strengths[index])),
    strength_units: medication.strength_units || defaultStrengthUnit,
    dosage_units: medication.dosage_units || defaultDosageUnit,
  };
}
