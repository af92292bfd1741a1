/** Whole numbers from 0 to `total` in about `steps` steps. */
export function countTicks(total: number, steps: number): number[] {
  const step = Math.max(1, Math.floor(total / steps));
  const ticks: number[] = [];
  for (let tick = 0; tick + step <= total; tick += step) ticks.push(tick);
  return [...ticks, total];
}

/** The local midnight of a day written "YYYY-MM-DD". */
export function midnightOf(day: string): number {
  return new Date(`${day}T00:00`).getTime();
}

export const DAY = 86_400_000;

function midnightAfter(instant: number, days: number): number {
  const date = new Date(instant);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** The two ends of a span, and between them midnights at most `limit` even steps apart. No day comes twice. */
export function timeTicks(start: number, end: number, limit: number): number[] {
  const first = midnightAfter(start - 1, 1);
  // Rounded, because a day can be an hour longer or shorter.
  const days = Math.round((midnightAfter(end - 1, 1) - first) / DAY);
  const step = Math.max(1, Math.ceil(days / limit));
  const midnights: number[] = [];
  for (let day = step > 1 ? step : 0; day < days; day += step) midnights.push(midnightAfter(first, day));
  const ticks = [start, ...midnights, end];
  return ticks.filter((tick, at) => at === 0 || midnightAfter(tick, 0) !== midnightAfter(ticks[at - 1]!, 0));
}
