/** 1, 2, 5, 10, 20, 50 and so on. */
const roundNumber = (place: number) => [1, 2, 5][place % 3]! * 10 ** Math.floor(place / 3);

/** From 0 up to `total`, in the smallest round steps of which at most `limit` fit. */
export function countTicks(total: number, limit: number): number[] {
  let place = 0;
  while (Math.floor(total / roundNumber(place)) > limit) place += 1;
  const step = roundNumber(place);
  return Array.from({ length: Math.floor(total / step) + 1 }, (_, at) => at * step);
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

/** As many days as divide the span into even steps, or else into even ones and a shorter last one. */
function daysPerStep(days: number, limit: number): number {
  for (let steps = limit; steps > limit / 2; steps -= 1) if (days % steps === 0) return days / steps;
  return Math.ceil(days / limit);
}

/** The two ends of a span, and between them midnights that make at most `limit` steps. No day comes twice. */
export function timeTicks(start: number, end: number, limit: number): number[] {
  const first = midnightAfter(start - 1, 1);
  // Rounded, because a day can be an hour longer or shorter.
  const days = Math.round((midnightAfter(end - 1, 1) - first) / DAY);
  const step = Math.max(1, daysPerStep(days, limit));
  const midnights: number[] = [];
  for (let day = step > 1 ? step : 0; day < days; day += step) midnights.push(midnightAfter(first, day));
  const ticks = [start, ...midnights, end];
  return ticks.filter((tick, at) => at === 0 || midnightAfter(tick, 0) !== midnightAfter(ticks[at - 1]!, 0));
}
