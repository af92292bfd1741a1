import { shortestDecimal } from '@/core/decimals';
import { omit } from '@/core/omit';
import type { EditedMedication, Medication } from '@/modules/Meds/model';
import { defaultDosageUnit, defaultStrengthUnit } from '@/modules/Meds/units';
import { ingredientsOf } from './ingredients';

function strengthsOf({ strength }: Medication, names: readonly string[]): (string | null)[] {
  const parts = (strength ?? '').split('/');
  return names.map((_, index) => shortestDecimal(parts[index]));
}

/** A medication as its editor holds it: one name and one strength for each ingredient. */
export function prepareMedication(medication: Medication): EditedMedication {
  const medication_names = ingredientsOf(medication);
  return {
    ...medication,
    medication_names,
    strengths_array: strengthsOf(medication, medication_names),
    strength_units: medication.strength_units || defaultStrengthUnit,
    dosage_units: medication.dosage_units || defaultDosageUnit,
  };
}

/** For each ingredient, whether its strength keeps the medication from being saved. All may be left empty. */
export function strengthErrors({ strengths_array }: EditedMedication): boolean[] {
  const hasAny = strengths_array.some(Boolean);
  return strengths_array.map((strength) => hasAny && shortestDecimal(strength) === null);
}

/** Joins the strengths of the first ingredients; it is empty when none has one. */
export function joinStrengths(strengths: readonly (string | null)[]): string {
  return strengths
    .map((strength) => shortestDecimal(strength) ?? '')
    .join('/')
    .replace(/\/+$/, '');
}

const editingOnly = new Set([
  'medication_names',
  'strengths_array',
  'edit_medication_name',
  'as_opened',
] as const);

/** What the editor holds, as it is stored. An untouched strength stays: it may say more than the fields show. */
export function toStoredMedication(edited: EditedMedication): Medication {
  const opened = strengthsOf(edited, edited.medication_names);
  const isUntouched = edited.strengths_array.every((strength, index) => strength === opened[index]);
  const strength = isUntouched ? edited.strength : joinStrengths(edited.strengths_array);
  return { ...omit(edited, editingOnly), strength: strength || null };
}
