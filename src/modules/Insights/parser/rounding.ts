/** One decimal; halves go up, towards positive infinity. */
export function roundWithPrecision(value: number): number {
  return Math.round(value * 10) / 10;
}

/** A whole number. */
export function percentOf(numerator: number, denominator: number): number {
  return denominator === 0 ? 0 : Math.round((numerator / denominator) * 100);
}
