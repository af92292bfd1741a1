import type { MedicationSearchResult } from './model';
import {
  defaultStrengthUnit,
  type DosageUnit,
  medicationsDosageUnits,
  standardStrengthUnit,
  strengthUnits,
} from './units';

interface ParsedStrength {
  readonly strength_unit: string;
  /** One per ingredient. */
  readonly strengths: readonly string[];
  /** The strengths joined by "/". */
  readonly strengths_concatenated: string;
}

interface StrengthUnitChoice {
  readonly value: string;
  readonly display_value?: string;
}

interface ParsedMedication {
  readonly dosages: readonly ParsedStrength[];
  readonly strength_units_in_order: readonly StrengthUnitChoice[];
  readonly dosage_units_in_order: readonly DosageUnit[];
}

/** What the server's catalog tells of a medication's forms. */
export type CatalogMedication = Pick<
  MedicationSearchResult,
  'common_name' | 'top_dosage_units' | 'top_strengths'
>;

/** The strengths and units that a catalog medication offers, the usual ones first. */
export function medicationParser(medication: CatalogMedication): ParsedMedication {
  const ingredients = countIngredients(medication.common_name);
  const dosages = (medication.top_strengths ?? [])
    // A catalog also holds gaps and bare numbers.
    .flatMap((strength) => (strength ? [parseStrength(String(strength))] : []))
    .filter(({ strengths }) => strengths.length >= ingredients && strengths.every(Boolean));

  const ownUnits = [...new Set(dosages.map((dosage) => dosage.strength_unit))];
  const usualUnits = ownUnits.length > 0 ? ownUnits : [defaultStrengthUnit];
  const ownForms = (medication.top_dosage_units ?? []).flatMap((unit) =>
    medicationsDosageUnits.filter(({ value }) => value === unit),
  );
  return {
    dosages,
    strength_units_in_order: [
      ...usualUnits.map((value) => ({ value })),
      ...strengthUnits.filter(({ value }) => !usualUnits.includes(value)),
    ],
    dosage_units_in_order: [
      ...ownForms,
      ...medicationsDosageUnits.filter((form) => !ownForms.includes(form)),
    ],
  };
}

function countIngredients(commonName: string): number {
  return commonName.split(' ').includes('mixt') ? commonName.split(' - ').length : 1;
}

/** Reads "5/325mg": the unit is all that follows the last digit. */
function parseStrength(text: string): ParsedStrength {
  const written = /[^0-9]*$/.exec(text)?.[0] || defaultStrengthUnit;
  const unitStart = text.lastIndexOf(written);
  const strength = unitStart < 0 ? text : text.slice(0, unitStart);
  return {
    strength_unit: standardStrengthUnit(written),
    strengths: strength.split('/'),
    strengths_concatenated: strength,
  };
}
