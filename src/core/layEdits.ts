/** Fields that mean something only together, and so are taken from one side as a whole. */
export type Groups<Item> = readonly (readonly (keyof Item)[])[];

/** A missing value, an empty text and an empty list all mean "not given". Zero is a value. */
function comparable(value: unknown): string {
  const isEmpty = value == null || value === '' || value === false || (Array.isArray(value) && !value.length);
  return isEmpty ? '' : JSON.stringify(value);
}

/** The groups in which `edited` differs from `opened`, whole. */
export function editsOf<Item>(groups: Groups<Item>, opened: Item, edited: Item): Partial<Item> {
  const isChanged = (field: keyof Item) =>
    edited[field] !== opened[field] && comparable(edited[field]) !== comparable(opened[field]);
  const fields = groups.filter((group) => group.some(isChanged)).flat();
  return Object.fromEntries(fields.map((field) => [field, edited[field]])) as Partial<Item>;
}

/**
 * What was changed between `opened` and `edited`, laid over `stored`, which a sync or another screen may have
 * changed meanwhile. What no group names stays as it is stored.
 */
export function layEdits<Item extends object>(
  groups: Groups<Item>,
  opened: Item,
  edited: Item,
  stored: Item,
): Item {
  const edits = editsOf(groups, opened, edited);
  return Object.keys(edits).length > 0 ? { ...stored, ...edits } : stored;
}

type Ticks<Tick> = readonly Tick[] | null | undefined;

/** Likewise for a list of ticks: each is set or taken away by itself, so one that a sync brought stays. */
export function layTicks<Tick>(before: Ticks<Tick>, after: Ticks<Tick>, now: Ticks<Tick>): readonly Tick[] {
  const [opened, edited, stored] = [before ?? [], after ?? [], now ?? []];
  const added = edited.filter((tick) => !opened.includes(tick) && !stored.includes(tick));
  const isTakenAway = (tick: Tick) => opened.includes(tick) && !edited.includes(tick);
  return added.length > 0 || stored.some(isTakenAway)
    ? [...stored.filter((tick) => !isTakenAway(tick)), ...added]
    : stored;
}
