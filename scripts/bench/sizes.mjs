const sizes = [200, 20_000];

export const medianOf = (values) => [...values].sort((one, other) => one - other)[values.length >> 1];

/** A table that holds a long diary against a short one. `measure` gives a time in ms for each of the `names`. */
export async function compareSizes(title, names, measure) {
  const [few, many] = [await measure(sizes[0]), await measure(sizes[1])];
  return {
    title,
    columns: [...sizes.map((size) => `${size} records`), 'ratio'],
    rows: names.map((name, at) => [
      name,
      `${few[at].toFixed(1)} ms`,
      `${many[at].toFixed(1)} ms`,
      `× ${(many[at] / few[at]).toFixed(1)}`,
    ]),
  };
}
