import { getItemLabel, sortFieldsByPostition } from '../display';
import type { FieldItem, FieldList } from '../model';
import { numberFromTop } from '../order';

/** What the user has changed but not applied yet, by item id. */
export interface PendingEdits {
  readonly shows: ReadonlyMap<number, boolean>;
  /** Empty until the user changes the order. */
  readonly positions: ReadonlyMap<number, number>;
}

export const noEdits: PendingEdits = { shows: new Map(), positions: new Map() };

/** A factor list holds values and medications; each kind has a screen of its own. */
export type ItemKind = 'values' | 'medications';

/** The list as it will be once the changes are applied. */
export function editedItems(
  list: FieldList,
  { shows, positions }: PendingEdits,
  kind: ItemKind = 'values',
): FieldItem[] {
  const isOfKind = ({ medication }: FieldItem) =>
    kind === 'values' ? !medication : Boolean(medication?.length);
  const items = list.filter((item) => item !== null && !item.deleted && isOfKind(item));
  return sortFieldsByPostition(
    items.map((item) => item && placed(item, positions)),
    getItemLabel,
  ).map((item) => ({
    ...item,
    show: shows.get(item.id) ?? item.show,
  }));
}

function placed(item: FieldItem, positions: PendingEdits['positions']): FieldItem {
  if (positions.size === 0) return item;
  // What was added after the user put the list in order stands at its top, as new values do.
  const position = positions.get(item.id) ?? Math.max(...positions.values()) + 1 + item.position;
  return { ...item, position };
}

export function withOrder(edits: PendingEdits, items: readonly FieldItem[]): PendingEdits {
  return { ...edits, positions: new Map(items.map(({ id, position }) => [id, position])) };
}

export function withShow(edits: PendingEdits, id: number, show: boolean): PendingEdits {
  return { ...edits, shows: new Map([...edits.shows, [id, show]]) };
}

export function withOrderByName(edits: PendingEdits, items: readonly FieldItem[]): PendingEdits {
  const alike = items.map((item) => ({ ...item, position: 0, show: true }));
  return withOrder(edits, numberFromTop(sortFieldsByPostition(alike, getItemLabel)));
}
