/** Each day of a month with its place in a grid whose weeks begin on a weekday, 0 for Sunday. */
export function monthGrid(year: number, month: number, weekStart: number) {
  const firstColumn = (new Date(year, month, 1).getDay() - weekStart + 7) % 7;
  const length = new Date(year, month + 1, 0).getDate();
  const days = Array.from({ length }, (_, at) => ({
    day: at + 1,
    column: (firstColumn + at) % 7,
    row: Math.floor((firstColumn + at) / 7),
  }));
  return { days, rows: Math.ceil((firstColumn + length) / 7) };
}
