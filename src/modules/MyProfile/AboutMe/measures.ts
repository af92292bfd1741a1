import { perKilogram } from '@/modules/Profile/weight';

const centimetresPerInch = 2.54;

export interface FeetAndInches {
  readonly feet: string;
  readonly inches: string;
}

function rounded(value: number, decimals: number): number {
  return Math.round(value * 10 ** decimals) / 10 ** decimals;
}

/** A field shows nothing for zero. */
function fieldText(value: number, decimals = 0): string {
  const shown = rounded(value, decimals);
  return shown ? String(shown) : '';
}

export function weightText(kilograms: number | null | undefined, unit: string): string {
  return fieldText((kilograms ?? 0) * perKilogram(unit), unit === 's' ? 1 : 0);
}

export function centimetresText(centimetres: number | null | undefined): string {
  return fieldText(centimetres ?? 0);
}

/** Nobody is 2 centimetres tall: a number below 3 is in metres. */
export function readCentimetres(typed: string): number | null {
  const height = Number(typed);
  return (height < 3 ? rounded(100 * height, 0) : Math.trunc(height)) || null;
}

export function feetAndInches(centimetres: number | null | undefined, decimals: number): FeetAndInches {
  // Rounded first, so that 11.97 inches become the next foot.
  const total = rounded((centimetres ?? 0) / centimetresPerInch, decimals);
  return { feet: fieldText(Math.floor(total / 12)), inches: fieldText(total % 12, decimals) };
}

/** In centimetres. */
export function readFeetAndInches({ feet, inches }: FeetAndInches): number | null {
  return (12 * Number(feet) + Number(inches)) * centimetresPerInch || null;
}

/**
 * The height after a change of its unit, in centimetres. It stays the same, unless its number can only have been meant
 * in the new unit: nobody is 5 centimetres or 170 feet tall.
 */
export function heightInNewUnit(centimetres: number, unit: string): number | null {
  const feet = Number(feetAndInches(centimetres, 1).feet);
  if (unit === 'i' && centimetres < 10) return readFeetAndInches({ feet: String(centimetres), inches: '' });
  return unit === 'c' && feet >= 10 ? feet : centimetres;
}
