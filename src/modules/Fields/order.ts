import type { RowMove } from '@/shared/components';

interface Placed {
  readonly position: number;
}

/** Gives the first item the highest position, as every list wants it. */
export function numberFromTop<Item extends Placed>(items: readonly Item[]): Item[] {
  return items.map((item, index) => ({ ...item, position: items.length - index }));
}

function isNumbered(items: readonly Placed[]): boolean {
  return items.every(({ position }, index) => index === 0 || position < items[index - 1]!.position);
}

/**
 * Puts an item where it was dropped. Items of equal position are ordered by other rules, which would take it
 * elsewhere again, so such a list is numbered first.
 */
export function moveItem<Item extends Placed>(items: readonly Item[], { from, to }: RowMove): Item[] {
  const numbered = isNumbered(items) ? items : numberFromTop(items);
  const moved = numbered[from];
  const rest = numbered.filter((item) => item !== moved);
  const down = to > from;
  const neighbour = rest[down ? to - 1 : to];
  if (!moved || !neighbour) return [...items];

  const shift = (by: number) => (item: Item) => ({ ...item, position: item.position + by });
  const above = rest.slice(0, to);
  const below = rest.slice(to);
  return [
    ...(down ? above.map(shift(1)) : above),
    { ...moved, position: neighbour.position },
    ...(down ? below : below.map(shift(-1))),
  ];
}
