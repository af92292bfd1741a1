import { editsOf } from '@/core/layEdits';
import { type Lay, layConditionEdits, layMedicationEdits, withoutFlags } from '@/modules/Meds/edits';
import { isAddedCondition, isAddedMedication, isSameValue } from '@/modules/Meds/matching';
import { idOf, isUnsent, type SyncedItem } from '@/modules/Meds/model';
import { withStandardUnit } from '@/modules/Meds/units';
import type { ProfileContent, ProfileState, StoredFacts } from './model';

/** What a server holds of the profile. */
export interface ProfileOnServer {
  readonly content: ProfileContent;
  /** The stamp of its last change, for the parts that have none of their own. */
  readonly updated: number;
}

const facts = [
  'name',
  'gender',
  'birth_date',
  'country',
  'height',
  'height_units',
  'weight',
  'weight_units',
] as const satisfies readonly (keyof ProfileContent)[];

/**
 * Makes unsent whatever the server's profile lacks or says otherwise. What was changed there since this device last
 * fetched it stays the server's.
 */
export function unsendProfile(
  state: ProfileState,
  { content: stored, updated }: ProfileOnServer,
  since: number,
): ProfileState {
  const { content } = state;
  const isNewer = (part: { readonly updated?: number }) => (part.updated ?? updated) > since;
  const unsend = <Item extends SyncedItem<Item>>(
    items: readonly Item[] | undefined,
    copies: readonly Item[] = [],
    unreadable: readonly number[] = [],
    lay: Lay<Item>,
    isAddOf: (copy: Item, item: Item) => boolean,
  ) =>
    items?.map((item) => {
      const copy = copies.find((each) => isSameValue(idOf(each), idOf(item)));
      if (copy ? isNewer(copy) : unreadable.includes(Number(idOf(item)))) return item;
      if (copy) return asChangedFrom(copy, item, lay);
      const added = asNew(item);
      // What this one took the place of is back, and must not take its place.
      const isHeld = (each: Item) => items.some((other) => isSameValue(idOf(other), idOf(each)));
      const replaced = copies.find((each) => !isNewer(each) && !isHeld(each) && isAddOf(each, added));
      return replaced ? { ...added, synced: replaced, sent_over: undefined } : added;
    });
  const copies = stored.medications?.map(withStandardUnit);
  const { condition, medications } = stored.unreadable ?? {};
  const next: ProfileState = {
    ...state,
    // Later than all that a server will tell which has gone back in time.
    updated: undefined,
    content: {
      ...content,
      condition: unsend(content.condition, stored.condition, condition, layConditionEdits, isAddedCondition),
      medications: unsend(content.medications, copies, medications, layMedicationEdits, isAddedMedication),
    },
  };

  const asked = facts.filter((name) => !isNewer(stored) || !stored[name]);
  const lost = editsOf<StoredFacts>(
    asked.map((name) => [name]),
    stored,
    content,
  );
  const names = Object.keys(lost) as (keyof ProfileContent)[];
  if (names.length === 0) return next;
  const { unsent = {} } = state;
  // What the user has saved since the last upload goes up whatever the server holds.
  const sent_over = names.filter((name) => !(name in unsent)).map((name) => [name, stored[name] ?? null]);
  return {
    ...next,
    unsent: { ...(lost as Partial<ProfileContent>), ...unsent },
    sent_over: Object.fromEntries(sent_over),
  };
}

function asChangedFrom<Item extends SyncedItem<Item>>(copy: Item, item: Item, lay: Lay<Item>): Item {
  if (lay(copy, item, copy) === copy && !isUnsent(item)) return item;
  return { ...item, flag_created: false, flag_updated: true, synced: copy, sent_over: undefined };
}

/** By what the server had it finds the copy that is there after all. */
function asNew<Item extends SyncedItem<Item>>(item: Item): Item {
  const synced = isUnsent(item) ? item.synced : withoutFlags(item);
  return { ...item, flag_created: true, flag_updated: true, synced };
}
