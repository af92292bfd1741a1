export interface Section {
  readonly title: string;
  /** What is measured, by name; a row has one column for each of the `columns`. */
  readonly columns: readonly string[];
  readonly run: () => Promise<readonly (readonly [name: string, ...values: string[]])[]>;
}

/** The median time in ms, so that a hiccup of the machine doesn't count. */
export async function median(runs: number, call: () => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < runs; run++) times.push(await call());
  return times.sort((one, other) => one - other)[runs >> 1]!;
}

export async function timeOf(call: () => unknown): Promise<number> {
  const start = performance.now();
  await call();
  return performance.now() - start;
}

export const ms = (time: number) => `${time.toFixed(1)} ms`;
export const kb = (bytes: number) => `${(bytes / 1024).toFixed(1)} KB`;
export const times = (one: number, other: number) => `× ${(other / one).toFixed(1)}`;
