import { getLang } from '@/core/catalogs/getLang';
import { getMixtNames } from '@/modules/Fields/medicationDisplay';
import type { EditedMedication, Medication } from '@/modules/Meds/model';
import { defaultDosageUnit, defaultStrengthUnit } from '@/modules/Meds/units';
import { capitalize } from '@/shared/components';

function ingredientsOf(medication: Medication): string[] {
  const name = medication.common_name.trim();
  if (!name.includes('mixt')) return [medication.common_name];
  const translation =
    medication.common_name_translation ||
    medication.common_name_translations?.find(({ language }) => language === getLang())?.value;
  const names = translation
    ? getMixtNames(translation)
    : name.slice(0, name.lastIndexOf('mixt')).split(' - ');
  return names.map((ingredient) => capitalize(ingredient.trim()));
}

/** "5.0" becomes "5"; what is no number becomes null. */
function shortestDecimal(text = ''): string | null {
  return /^\s*(\d+\.?\d*|\.\d+)\s*$/.test(text) ? String(Number(text)) : null;
}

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
