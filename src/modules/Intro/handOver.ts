/*
 * Turns the wizard's entries into what the profile stores. Unchecked entries and the wizard's own
 * fields are left out, medications are split by their chosen strengths, and duplicates are
 * dropped. The functions just return new lists; saving them is up to the caller.
 */
import { omit } from '@/core/omit';
import type { AddedStrength, IntroMedication, IntroPainCondition } from '@/modules/IntroState/model';
import { isDuplicateMedication } from '@/modules/Meds/matching';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import { defaultDosageUnit, defaultStrengthUnit } from '@/modules/Meds/units';

/** What only the wizard needs to know of a medication. */
const wizardFields = new Set([
  'checked',
  'added_strengths',
  'default_brands',
  'add_moment',
  'strength_units_in_order',
  'dosage_units_in_order',
] as const);

/** The conditions that the user checked in the wizard, as the profile keeps them. */
export function pickedConditions(conditions: readonly IntroPainCondition[]): PainCondition[] {
  return conditions
    .filter(({ checked }) => checked)
    .map((condition) => omit(condition, new Set(['checked', 'display_value'] as const)));
}

/** The checked medications: each chosen strength is a medication of its own. */
export function pickedMedications(medications: readonly IntroMedication[]): Medication[] {
  const picked = medications
    .filter(({ checked }) => checked)
    .flatMap((medication) => {
      // With 200 and 400 chosen the result is two medications. With none chosen it is still one,
      // so a checked medication isn't lost for want of a strength.
      const strengths = medication.added_strengths.filter(({ selected }) => selected);
      return strengths.length > 0
        ? strengths.map((strength) => asProfileMedication(medication, strength))
        : [asProfileMedication(medication)];
    });
  // Of several alike the first one stays, since each is compared with those before it.
  return picked.filter(
    (medication, index) =>
      !picked.slice(0, index).some((earlier) => isDuplicateMedication(earlier, medication)),
  );
}

/**
 * The ids of a chosen strength replace those of the listed medication, which keeps the split ones
 * apart. Missing texts get defaults: an empty brand becomes 'Generic' and is then shown by the
 * common name.
 */
function asProfileMedication(listed: IntroMedication, chosen?: AddedStrength): Medication {
  const medication = omit(listed, wizardFields);
  const { strength, strength_units } = chosen ?? medication;
  const brand_name = medication.brand_name || 'Generic';
  const name = brand_name === 'Generic' ? medication.common_name : brand_name;
  return {
    ...medication,
    ...chosen?.ids,
    brand_name,
    strength,
    strength_units,
    dosage_units: medication.dosage_units || defaultDosageUnit,
    display_value: strength ? `${name} ${strength}${strength_units || defaultStrengthUnit}` : name,
  };
}
