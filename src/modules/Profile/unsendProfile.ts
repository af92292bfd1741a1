import { editsOf } from '@/core/layEdits';
import { type Lay, layConditionEdits, layMedicationEdits } from '@/modules/Meds/edits';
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
  const condition = unsendItems(content.condition, stored.condition, layConditionEdits, isNewer);
  const copies = stored.medications?.map(withStandardUnit);
  const medications = unsendItems(content.medications, copies, layMedicationEdits, isNewer);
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

function unsendItems<Item extends SyncedItem<Item>>(
  items: readonly Item[] | undefined,
  copies: readonly Item[] = [],
  lay: Lay<Item>,
  isNewer: boolean,
): readonly Item[] | undefined {
  return items?.map((item) => {
    const copy = copies.find((each) => isSameValue(idOf(each), idOf(item)));
    const unsent = { ...item, flag_updated: true, sent_over: undefined };
    if (!copy) return { ...unsent, flag_created: true, synced: isUnsent(item) ? item.synced : item };
    const isSame = lay(copy, item, copy) === copy;
    return isNewer || (isSame && !isUnsent(item)) ? item : { ...unsent, flag_created: false, synced: copy };
  });
}
