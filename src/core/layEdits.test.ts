/*
 * Covers laying a user's edits over a stored value that may have changed since it was opened.
 * `layEdits` works by groups of fields and `layTicks` by single ticks. Both hand back the stored
 * object itself when there is nothing to lay over it.
 */
import { layEdits, layTicks } from './layEdits';

interface Note {
  readonly dose?: number | null;
  readonly unit?: string | null;
  readonly text?: string | null;
}
const groups = [['dose', 'unit'], ['text']] as const;

// The values are opened, edited, stored and expected. In the half group only the dose was edited,
// yet "g" comes along and replaces the stored "mg", so that 2 never ends up with a unit it wasn't
// written for.
test.each<[string, Note, Note, Note, Note]>([
  ['nothing', { text: 'a' }, { text: 'a' }, { text: 'b' }, { text: 'b' }],
  ['one text', { text: 'a' }, { text: 'c' }, { text: 'a', dose: 2 }, { text: 'c', dose: 2 }],
  [
    'half of a group',
    { dose: 1, unit: 'g' },
    { dose: 2, unit: 'g' },
    { dose: 1, unit: 'mg' },
    { dose: 2, unit: 'g' },
  ],
  ['a text away', { text: 'a' }, { text: '' }, { text: 'a' }, { text: '' }],
  ['no answer into zero', { dose: null }, { dose: 0 }, { dose: null }, { dose: 0, unit: undefined }],
  ['an absent text into an empty one', {}, { text: '' }, { text: 'b' }, { text: 'b' }],
])('changing %s changes only that', (_case, opened, edited, stored, expected) => {
  expect(layEdits<Note>(groups, opened, edited, stored)).toEqual(expected);
});

// In the third row 2 is already stored and isn't added twice, while 1 is already gone.
test.each<[readonly number[] | undefined, readonly number[], readonly number[], readonly number[]]>([
  [[1], [1, 2], [1, 3], [1, 3, 2]],
  [[1, 2], [2], [1, 2, 3], [2, 3]],
  [[1], [2], [2], [2]],
  [undefined, [1], [], [1]],
])('from %j to %j, over %j, gives %j', (opened, edited, stored, expected) => {
  expect(layTicks(opened, edited, stored)).toEqual(expected);
});

// `toBe` compares identity, which an equal copy would fail.
test('what is the same stays the same object', () => {
  const stored = { text: 'b' };
  const ticks = [1];
  expect(layEdits<Note>(groups, { text: 'a' }, { text: 'a' }, stored)).toBe(stored);
  expect(layTicks([2], [2], ticks)).toBe(ticks);
});
