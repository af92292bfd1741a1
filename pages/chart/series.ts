// The arithmetic of a series of days, oldest first.

export interface Sample {
  readonly date: number;
  readonly value: number;
}

/** The ends of the least-squares line. It is fitted to the samples' places in the series, not to their dates. */
export function trendOf(samples: readonly Sample[]): Sample[] {
  const [first, last] = [samples[0], samples[samples.length - 1]];
  if (!first || !last || first === last) return [];
  const middle = (samples.length - 1) / 2;
  const mean = samples.reduce((sum, { value }) => sum + value, 0) / samples.length;
  const covariance = samples.reduce((sum, { value }, at) => sum + (at - middle) * (value - mean), 0);
  const variance = samples.reduce((sum, _, at) => sum + (at - middle) ** 2, 0);
  const rise = (covariance / variance) * middle;
  return [
    { date: first.date, value: Math.max(0, mean - rise) },
    { date: last.date, value: Math.max(0, mean + rise) },
  ];
}

/** The samples of a span and one more on either side, so that a line runs on to the span's edges. */
export function around<Day extends { readonly date: number }>(
  days: readonly Day[],
  start: number,
  end: number,
): Day[] {
  const first = days.findIndex(({ date }) => date >= start);
  const after = days.findIndex(({ date }) => date > end);
  if (first < 0) return [];
  return days.slice(Math.max(0, first - 1), after < 0 ? undefined : after + 1);
}

/**
 * Only the lowest and the highest of the samples that share a column. Years of days then cost no more to draw
 * than the screen has columns, and no peak is lost.
 */
export function thinOut(samples: readonly Sample[], columnOf: (date: number) => number): Sample[] {
  const columns: { readonly at: number; low: Sample; high: Sample }[] = [];
  for (const sample of samples) {
    const at = columnOf(sample.date);
    const column = columns[columns.length - 1];
    if (column?.at !== at) columns.push({ at, low: sample, high: sample });
    else if (sample.value < column.low.value) column.low = sample;
    else if (sample.value > column.high.value) column.high = sample;
  }
  return columns.flatMap(({ low, high }) =>
    low === high ? [low] : low.date < high.date ? [low, high] : [high, low],
  );
}
