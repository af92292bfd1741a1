export type SeverityMode = 'PainRecord' | 'severity' | 'DailyReflection';

type Rgb = readonly [red: number, green: number, blue: number];

const green: Rgb = [82, 201, 117];
const yellow: Rgb = [232, 209, 33];
const orange: Rgb = [248, 100, 6];

function between(from: Rgb, to: Rgb, steps: number): string {
  const channels = from.map((start, index) =>
    Math.round(start + (((to[index] ?? start) - start) / 50) * steps),
  );
  return `rgb(${channels.join(',')})`;
}

/**
 * The colour of a value from 0 to 100, or a grey when none was given. A high reflection score is a good day, so its
 * scale runs backwards.
 */
export function getProgressColor(value: number | null | undefined, mode?: SeverityMode): string {
  if (value == null) return 'rgb(158,158,158)';
  const position = mode === 'DailyReflection' ? 100 - value : value;
  return position < 50 ? between(green, yellow, position) : between(yellow, orange, position - 50);
}

/** The colour of a severity or a score from 0 to 10. */
export function getSeverityColor(value: number | null, mode?: SeverityMode): string {
  return getProgressColor(value && value * 10, mode);
}
