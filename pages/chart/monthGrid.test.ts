/*
 * Checks the first day, the last day and the number of rows for months of four, five and six
 * weeks. Months count from 0, so 1 is February.
 */
import { monthGrid } from './monthGrid';

test.each([
  ['February 2015', 2015, 1, 0, 4, { day: 28, column: 6, row: 3 }],
  ['March 2025', 2025, 2, 6, 6, { day: 31, column: 1, row: 5 }],
  ['December 2024, whose last week runs into the new year', 2024, 11, 0, 5, { day: 31, column: 2, row: 4 }],
])('%s', (_name, year, month, firstColumn, rows, lastDay) => {
  const grid = monthGrid(year, month);
  expect([grid.days[0], grid.days.at(-1), grid.rows]).toEqual([
    { day: 1, column: firstColumn, row: 0 },
    lastDay,
    rows,
  ]);
});
