/**
 * A list is stored in numbered pieces. The numbers alone give the order, so there is no
 * index that could be damaged or fall out of step, and saving one item rewrites one piece.
 */
export interface Piece {
  readonly id: number;
  readonly items: readonly unknown[];
}

const pieceSize = 32 * 1024;
// Room for items that grow when they are edited, so that an edit rarely leaves a tiny piece behind.
const largestPiece = 40 * 1024;

const encoder = new TextEncoder();

/** A piece that keeps its place in the list but matches no items, so that it is written anew. */
export function outdated({ id, items }: Piece): Piece {
  return { id, items: Array.from({ length: Math.max(1, items.length) }, () => Symbol('outdated')) };
}

function isAt(list: readonly unknown[], start: number, piece: Piece): boolean {
  return piece.items.every((item, index) => item === list[start + index]);
}

/** Each piece keeps the items it had; a replaced item takes the place of the old one. */
function shareOut(items: readonly unknown[], pieces: readonly Piece[]): unknown[][] {
  const homes = new Map(pieces.flatMap((piece, index) => piece.items.map((item) => [item, index])));
  const shares: unknown[][] = pieces.map(() => []);
  let current = 0;
  for (const item of items) {
    const home = homes.get(item);
    if (home !== undefined) current = Math.max(current, home);
    else if (current < pieces.length - 1 && shares[current]!.length >= pieces[current]!.items.length)
      current++;
    shares[current]!.push(item);
  }
  return shares;
}

function split(items: readonly unknown[]): (readonly unknown[])[] {
  const sizes = items.map((item) => encoder.encode(JSON.stringify(item) ?? 'null').length + 1);
  if (sizes.reduce((sum, size) => sum + size, 0) <= largestPiece) return [items];
  const chunks: unknown[][] = [];
  let filled = Infinity;
  for (const [index, item] of items.entries()) {
    if (filled + sizes[index]! > pieceSize) {
      chunks.push([]);
      filled = 0;
    }
    chunks.at(-1)!.push(item);
    filled += sizes[index]!;
  }
  return chunks;
}

/** Pieces for the items, numbered from `low` and below `high`. */
function cut(items: readonly unknown[], low: number, high: number): Piece[] {
  const chunks = split(items);
  const step = high === Infinity ? 1 : (high - low) / chunks.length;
  // Only after dozens of splits at one place is there no number left between two neighbours.
  if (low + step / 2 === low) return [{ id: low, items }];
  return chunks.map((chunk, index) => ({ id: low + index * step, items: chunk }));
}

/**
 * The pieces of the changed list, with as many as possible of those before. New pieces get none of the
 * `occupied` numbers.
 */
export function recut(
  before: readonly Piece[],
  list: readonly unknown[],
  occupied: readonly number[] = [],
): readonly Piece[] {
  const free = Math.floor(Math.max(0, ...occupied)) + 1;
  // Copied, because list methods skip the empty places of a sparse list.
  if (before.length === 0) return cut([...list], free, Infinity);

  let first = 0;
  let start = 0;
  while (first < before.length && isAt(list, start, before[first]!)) start += before[first++]!.items.length;
  let last = before.length;
  let end = list.length;
  while (last > first) {
    const from = end - before[last - 1]!.items.length;
    if (from < start || !isAt(list, from, before[last - 1]!)) break;
    end = from;
    last--;
  }
  if (first === last && start < end) {
    // Items that are new between two pieces join the one before them.
    if (first > 0) start -= before[--first]!.items.length;
    else end += before[last++]!.items.length;
  }

  const changed = before.slice(first, last);
  const recutPieces = shareOut(list.slice(start, end), changed).flatMap((items, index) => {
    const old = changed[index]!;
    if (items.length === 0) return [];
    if (items.length === old.items.length && isAt(items, 0, old)) return [old];
    const next = before[first + index + 1]?.id ?? Infinity;
    return cut(items, old.id, Math.min(next, ...occupied.filter((id) => id > old.id)));
  });
  const pieces = [...before.slice(0, first), ...recutPieces, ...before.slice(last)];
  // An empty list is stored as well: it must not come back as the list that the app starts with.
  return pieces.length > 0 ? pieces : [{ id: before[0]!.id, items: [] }];
}
