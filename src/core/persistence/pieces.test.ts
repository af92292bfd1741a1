/*
 * Checks how `recut` divides a list into numbered pieces and carries them over when the list
 * changes. Joined in order, the pieces must give the list again, their numbers must rise without
 * repeats, and a small change should leave most piece objects as they were.
 */
import { type Piece, recut } from './pieces';

const record = (id: number, size = 1000) => ({ id, note: 'x'.repeat(size) });
const diary = Array.from({ length: 300 }, (_, id) => record(id));
const pieces = recut([], diary);

const sizeOf = (piece: Piece) => Buffer.byteLength(JSON.stringify(piece.items));
const itemsOf = (all: readonly Piece[]) => all.flatMap((piece) => piece.items);
/**
 * Compares by identity, as `saveField` does: a piece that is a new object is written again, even
 * if its items are equal.
 */
const changed = (after: readonly Piece[]) => after.filter((piece) => !pieces.includes(piece));

it('cuts a long list into pieces of about 32 KB', () => {
  expect(itemsOf(pieces)).toEqual(diary);
  // The last piece holds the remainder and may be small. A precision of -1 allows a difference of
  // less than 5, so 26.5 to 36.5 KB.
  pieces.slice(0, -1).forEach((piece) => expect(sizeOf(piece) / 1024).toBeCloseTo(31.5, -1));
});

// The number is the most pieces that may be new; Infinity leaves only the order and the content to
// check.
it.each([
  ['an item is added', [...diary, record(300)], 1],
  ['an item is replaced', diary.with(100, record(100, 1010)), 1],
  ['the first item of a piece is replaced', diary.with(pieces[0]!.items.length, record(1)), 1],
  ['an item is removed', diary.toSpliced(100, 1), 1],
  ['two items far apart are replaced', diary.with(10, record(10)).with(250, record(250)), 2],
  ['an item is removed and one far behind it replaced', diary.with(250, record(250)).toSpliced(10, 1), 2],
  ['an item grows beyond the size of a piece', diary.with(100, record(100, 20_000)), 2],
  ['items come first', [record(-1), ...diary], 1],
  ['a whole piece is removed', diary.slice(pieces[0]!.items.length), 0],
  ['the order is turned round', diary.toReversed(), Infinity],
  ['all is removed', [], 1],
])('changes few pieces when %s', (_, list, most) => {
  const after = recut(pieces, list);
  expect(itemsOf(after)).toEqual(list);
  expect(changed(after).length).toBeLessThanOrEqual(most);
  const ids = after.map((piece) => piece.id);
  expect(ids).toEqual([...new Set(ids)].sort((one, other) => one - other));
});

it('keeps the order through any number of changes', () => {
  // A fixed seed makes each run go through the same changes, so a failure can be repeated.
  let seed = 7;
  const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
  let list: unknown[] = [];
  let current: readonly Piece[] = [];
  for (let step = 0; step < 600; step++) {
    const at = random(list.length + 1);
    const item = record(step, random(9000));
    const changes = [
      () => list.toSpliced(at, 1),
      () => list.toSpliced(at, 1, item),
      () => list.toSpliced(at, 0, item),
    ];
    // `random(4)` can give 3, which has no entry in `changes`; then the item is appended.
    list = changes[random(4)]?.() ?? [...list, item];
    current = recut(current, list);
    const ids = current.map((piece) => piece.id);
    expect(ids).toEqual([...new Set(ids)].sort((one, other) => one - other));
    expect(itemsOf(current)).toEqual(list);
    expect(Math.max(...current.map(sizeOf))).toBeLessThan(42 * 1024);
  }
});

it('leaves the numbers of pieces that could not be read alone', () => {
  const readable = pieces.filter((piece) => piece.id !== 2);
  // The sixth item outgrows piece 1, and the part split off needs a number before 3. As 2 is taken
  // by the unread piece, it gets 1.5.
  const after = recut(readable, itemsOf(readable).with(5, record(5, 20_000)), [2]);
  expect(after.map((piece) => piece.id).slice(0, 3)).toEqual([1, 1.5, 3]);
  expect(recut([], [record(1)], [4]).map((piece) => piece.id)).toEqual([5]);
});
