import { tryToStore } from '@/core/store/tryToStore';
import { type Lay, withoutFlags } from '@/modules/Meds/edits';
import { isSameValue } from '@/modules/Meds/matching';
import { idOf, type Medication, type PainCondition, type SyncedItem } from '@/modules/Meds/model';
import type { RunStore } from './stage';

export interface MedsOnServer {
  readonly condition: readonly PainCondition[];
  readonly medications: readonly Medication[];
}

/** One pass over the medications and conditions. */
export interface MedsRun extends RunStore {
  /** What the run has taken up. One that the server refuses stays unsent, and waits for the next run. */
  readonly tried: Set<object>;
}

/** An unsent item on its way up. */
export interface Upload<Item> {
  readonly item: Item;
  /** What the server holds. */
  readonly copy?: Item;
  /** What it is to hold: `copy` itself when nothing is left to send. */
  readonly version: Item;
}

interface Rules<Item> {
  readonly lay: Lay<Item>;
  /** Lays only what still meets what it was made over. */
  readonly repeat: Lay<Item>;
  /** Two entries of one thing become one that holds what either says. */
  readonly join: (item: Item, match: Item) => Item;
}

/**
 * The server's copy with the user's changes laid over it. The server keeps no versions, so what went out without
 * an answer is repeated only where the server still holds what it went out over. Anything else means that it
 * arrived or met another phone's change.
 */
export function mergeInto<Item extends SyncedItem<Item>>(
  copy: Item,
  item: Item,
  { lay, repeat, join }: Rules<Item>,
): Item {
  const { synced, sent_over } = item;
  if (synced) return lay(synced, item, sent_over ? repeat(sent_over, synced, copy) : copy);
  // Edits from older builds lack that version, and go as they are.
  const isItself = !item.flag_created && isSameValue(idOf(item), idOf(copy));
  return withoutFlags(isItself ? item : join(item, copy));
}

/**
 * Notes with each item what is about to be sent, and over what. An item that the server holds takes its ids at
 * once, and `follow` tells those who name it. Resolves with the uploads as noted, once that is stored.
 */
export async function noteUploads<Item extends SyncedItem<Item>>(
  uploads: readonly Upload<Item>[],
  follow: (before: Item, after: Item) => void,
  { dispatch, tried }: MedsRun,
): Promise<Upload<Item>[]> {
  const noted = uploads.map((upload) => {
    const { copy, version } = upload;
    const flags = { flag_created: !copy, flag_updated: true, synced: version, sent_over: copy ?? null };
    return { ...upload, item: version === copy ? copy : { ...version, ...flags } };
  });
  const payload = new Map(uploads.map(({ item }, place) => [item, noted[place]!.item]));
  dispatch({ type: 'REPLACE_MEDS', payload });
  noted.forEach(({ item }) => tried.add(item));
  uploads.forEach(({ item }, place) => follow(item, noted[place]!.item));
  await tryToStore(dispatch);
  return noted;
}
