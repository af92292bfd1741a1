import { handOverPicks } from '@/modules/Intro/actions';
import { type AllRecords, getAllRecords, withLater } from './allRecords';
import { syncCustomLists } from './stages/customLists';
import { pendingItems } from './stages/listChanges';
import { hasMedsToSend, syncMeds } from './stages/offlineMeds';
import { syncMyProfile, syncUserObject } from './stages/profile';
import { syncRecords } from './stages/records';
import type { RunStore } from './stages/stage';

const MAX_FETCHES = 20;

/**
 * Fetches and goes through the stages, and begins again whenever one of them has sent something. Resolves with all
 * that was fetched, which is merged by then.
 */
export async function exchange(store: RunStore): Promise<AllRecords> {
  const passThrough = stagesOfRun(store);
  const { last_updated, heard_until } = store.getState().sync;
  // The last run was cut short, after it may have sent something. A server that has lost that refuses this fetch.
  if (heard_until > last_updated) await fetchSince(heard_until, store);
  let server = await fetchSince(last_updated, store);
  // Before anything is sent: afterwards the account's own items can't be told from this phone's.
  store.dispatch(handOverPicks(server.myProfile?.content));
  for (let fetches = 1; (await passThrough(server)) !== 'done'; fetches += 1) {
    if (fetches === MAX_FETCHES)
      throw new Error(`The sync has not come to an end after ${MAX_FETCHES} fetches`);
    server = withLater(server, await fetchSince(server.time ?? last_updated, store));
  }
  return server;
}

async function fetchSince(time: number, { dispatch }: RunStore): Promise<AllRecords> {
  const server = await dispatch(getAllRecords(time));
  if (server.time) dispatch({ type: 'SYNC_HEARD', payload: server.time });
  return server;
}

/** Each stage runs once, and again only when it has new work: from this device, or from a later fetch. */
function stagesOfRun(store: RunStore) {
  const { dispatch, getState } = store;
  const tried = new Set<object>();
  const merged = new Map<string, number | undefined>();
  const hasMedsWaiting = () => hasMedsToSend(getState(), tried);
  const hasListsWaiting = () => pendingItems(getState().fields).length > 0;
  /** True for the first pass, and for each later version of a record. */
  function takeVersion(kind: string, record?: { readonly updated?: number }): boolean {
    const isNew = !merged.has(kind) || merged.get(kind) !== record?.updated;
    merged.set(kind, record?.updated);
    return isNew;
  }

  return async (server: AllRecords): Promise<'done' | 'fetch again'> => {
    if (takeVersion('medications') || hasMedsWaiting()) {
      dispatch({ type: 'SYNC_OFFLINE_MEDICATIONS' });
      if ((await syncMeds(server, store, tried)).secondSync) {
        merged.delete('profile');
        merged.delete('lists');
        return 'fetch again';
      }
    }
    if (takeVersion('user', server.userRecord)) syncUserObject(server, store);
    if (takeVersion('profile', server.myProfile) && (await syncMyProfile(server, store)).secondSync) {
      merged.delete('profile');
      return 'fetch again';
    }
    if (takeVersion('lists', server.customLists) || hasListsWaiting()) {
      if ((await syncCustomLists(server, store)).secondSync) {
        merged.delete('lists');
        return 'fetch again';
      }
    }
    // Entries name their values and medications, so both sides must agree on those first.
    if (hasMedsWaiting() || hasListsWaiting()) return 'fetch again';
    return (await syncRecords(server, store)).secondSync ? 'fetch again' : 'done';
  };
}
