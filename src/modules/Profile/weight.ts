/** How many of a weight unit make a kilogram: "p" are pounds, "s" stones, and all else is kilograms. */
export function perKilogram(unit?: string): number {
  if (unit === 'p') return 2.20462;
  return unit === 's' ? 0.15747 : 1;
}
