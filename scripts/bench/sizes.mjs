export const sizes = [200, 20_000];

export const medianOf = (values) => [...values].sort((one, other) => one - other)[values.length >> 1];

/** A table that holds a long diary against a short one. Each has a time in ms for each of the `names`. */
export function compareSizes(title, names, [few, many]) {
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
