/** Each day of a month with its place in a grid whose weeks begin on Sunday. */
export function monthGrid(year: number, month: number) {
  const firstColumn = new Date(year, month, 1).getDay();
  const length = new Date(year, month + 1, 0).getDate();
  const days = Array.from({ length }, (_, at) => ({
    day: at + 1,
    column: (firstColumn + at) % 7,
    row: Math.floor((firstColumn + at) / 7),
  }));
  return { days, rows: Math.ceil((firstColumn + length) / 7) };
}
