export const overlayColors = ['#FF0000', '#00FF00', '#0000FF', '#95DF00', '#FF7500', '#FFD700'] as const;

const severityColors = [
  '#99a700',
  '#adb100',
  '#c6be00',
  '#e1c500',
  '#f5c500',
  '#ffc400',
  '#ffaa00',
  '#f78300',
  '#ea5400',
  '#dd2b00',
  '#d20300',
] as const;

/** From green at 0 to red at 10; grey for none. */
export function severityColor(severity: number | null): string {
  if (severity === null) return '#9e9e9e';
  return severityColors[Math.round(severity)] ?? severityColors[10];
}

/** A high reflection score is a good day, so the scale runs backwards. */
export function scoreColor(score: number | null): string {
  return severityColor(score === null ? null : 10 - Math.round(score));
}
