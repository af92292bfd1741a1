/*
 * Checks with bare modules how they sort into programs and which rows a program shows, comparing
 * ids alone.
 */
import { groupPrograms, unfinishedOf } from './groupPrograms';

const moduleOf = (program_id: number, related_program_ids?: number[], progress = 0) => ({
  program_id,
  related_program_ids,
  progress,
  title: '',
  image: '',
  available: true,
});
const idsOf = (modules: readonly { program_id: number }[]) => modules.map(({ program_id }) => program_id);

test('modules join the program of their earlier ones, in whatever order they come', () => {
  const modules = [moduleOf(3, [2, 1]), moduleOf(1), moduleOf(9, [8]), moduleOf(4, []), moduleOf(2, [1])];
  // Modules 1 and 4 name no earlier ones and open groups, then 2 joins 1, and 3 follows. Module 9
  // names only 8, which isn't in the list, so it is dropped.
  expect(groupPrograms(modules).map(idsOf)).toEqual([[1, 2, 3], [4]]);
});

test.each([
  [
    [100, 40, 0],
    [2, 3],
  ],
  [[100, 100, 100], [3]],
])('of a program at %j the modules %j are shown', (percents, shown) => {
  // The ids count from 1 in the order of the percents, so [100, 40, 0] leaves 2 and 3.
  expect(idsOf(unfinishedOf(percents.map((progress, index) => moduleOf(index + 1, [], progress))))).toEqual(
    shown,
  );
});
