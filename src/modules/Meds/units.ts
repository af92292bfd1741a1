import { withDecimalMark } from '@/core/numbers';
import { Meds } from './texts';

const dosageForms = [
  'applications',
  'capsules',
  'drops',
  'injections',
  'mL',
  'patches',
  'puffs',
  'sprays',
  'suppositories',
  'tablets',
  'units',
] as const;

type DosageForm = (typeof dosageForms)[number];
type DosageName = Lowercase<DosageForm>;

/** The form in which a dose is counted. */
export interface DosageUnit {
  readonly value: DosageForm;
  readonly display_value: `constants_dosage_${DosageName}`;
  readonly icon_code: `dosage-${DosageName}`;
  /** The key of the plural text that counts doses. */
  readonly getCountDisplayValue: `constants_dosage_${DosageName}_count`;
}

export const medicationsDosageUnits: readonly DosageUnit[] = dosageForms.map((value) => {
  const name = value.toLowerCase() as DosageName;
  return {
    value,
    display_value: `constants_dosage_${name}`,
    icon_code: `dosage-${name}`,
    getCountDisplayValue: `constants_dosage_${name}_count`,
  };
});

/** The unit of the count when a medication names none. */
export const defaultDosageUnit = 'units' satisfies DosageForm;

const micrograms = '\u00b5g';

export const strengthUnits = (['%', micrograms, 'g', 'mg'] as const).map((value) => ({
  value,
  display_value: `constants_strength_unit_${value}` as const,
}));

export const defaultStrengthUnit = 'mg';

/** Every unit from outside passes here: micrograms are written in many ways and the app knows one. */
export function standardStrengthUnit(unit?: string | null): string {
  return (unit ?? '').trim().replace(/^(mcg|ug|\u03bcg)(?=$|\/)/i, micrograms) || defaultStrengthUnit;
}

export function withStandardUnit<Item extends { readonly strength_units: string }>(medication: Item): Item {
  return { ...medication, strength_units: standardStrengthUnit(medication.strength_units) };
}

/** A unit that the table lacks shows as it is written: under another name it would tell a wrong dose. */
export function getStrengthUnits(unit?: string | null): string {
  const value = unit || defaultStrengthUnit;
  const row = strengthUnits.find((candidate) => candidate.value === value);
  return row ? Meds.text(row.display_value) : value;
}

/** A strength as the interface language writes it: "7,5mg", or "7,5 mg" with a blank as the gap. */
export function formatStrength(strength?: string | null, unit?: string | null, gap = ''): string {
  return `${withDecimalMark(strength ?? '')}${gap}${getStrengthUnits(unit)}`;
}

export function findDosageUnit(unit?: string | null): DosageUnit | undefined {
  return medicationsDosageUnits.find(({ value }) => value === unit);
}

export function getDosageUnitsDisplayValue(unit?: string | null): DosageUnit['getCountDisplayValue'] {
  return findDosageUnit(unit)?.getCountDisplayValue ?? `constants_dosage_${defaultDosageUnit}_count`;
}
