import { editsOf } from '@/core/layEdits';
import { type Lay, layConditionEdits, layMedicationEdits, withoutFlags } from '@/modules/Meds/edits';
import { isSameValue } from '@/modules/Meds/matching';
import { idOf, isUnsent, type SyncedItem } from '@/modules/Meds/model';
import { withStandardUnit } from '@/modules/Meds/units';
import type { ProfileContent, ProfileState, StoredFacts } from './model';

/** What a server holds of the profile. */
export interface ProfileOnServer {
  readonly content: ProfileContent;
  /** It was changed since this device last fetched it: what both have stays the server's. */
  readonly isNewer: boolean;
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

/** Makes unsent whatever the server's profile lacks or, unless it is newer, says otherwise. */
export function unsendProfile(
  state: ProfileState,
  { content: stored, isNewer }: ProfileOnServer,
): ProfileState {
  const { content } = state;
  const { unreadable } = stored;
  const condition = unsendItems(content.condition, layConditionEdits, {
    copies: stored.condition,
    unreadable: unreadable?.condition,
    isNewer,
  });
  const medications = unsendItems(content.medications, layMedicationEdits, {
    copies: stored.medications?.map(withStandardUnit),
    unreadable: unreadable?.medications,
    isNewer,
  });
  const next = { ...state, content: { ...content, condition, medications } };

  const asked = facts.filter((name) => !isNewer || !stored[name]);
  const lost = editsOf<StoredFacts>(
    asked.map((name) => [name]),
    stored,
    content,
  );
  const names = Object.keys(lost) as (keyof ProfileContent)[];
  if (names.length === 0) return next;
  const sent_over = Object.fromEntries(names.map((name) => [name, stored[name] ?? null]));
  return { ...next, unsent: { ...(lost as Partial<ProfileContent>), ...state.unsent }, sent_over };
}

interface ItemsOnServer<Item> {
  readonly copies?: readonly Item[];
  readonly unreadable?: readonly number[];
  readonly isNewer: boolean;
}

function unsendItems<Item extends SyncedItem<Item>>(
  items: readonly Item[] | undefined,
  lay: Lay<Item>,
  { copies = [], unreadable = [], isNewer }: ItemsOnServer<Item>,
): readonly Item[] | undefined {
  return items?.map((item) => {
    if (unreadable.includes(Number(idOf(item)))) return item;
    const copy = copies.find((each) => isSameValue(idOf(each), idOf(item)));
    const unsent = { ...item, flag_updated: true, sent_over: undefined };
    // By what the server had it finds the copy that is there after all. What was sent since may have been lost.
    const known = isUnsent(item) ? item.sent_over || item.synced : withoutFlags(item);
    if (!copy) return { ...unsent, flag_created: true, synced: known };
    const isSame = lay(copy, item, copy) === copy;
    return isNewer || (isSame && !isUnsent(item)) ? item : { ...unsent, flag_created: false, synced: copy };
  });
}
