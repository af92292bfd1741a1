import { applyMiddleware, combineReducers, createStore, type Middleware, type Reducer } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { ItemReader, KeyValueStorage } from '@/platform/KeyValueStorage';
import { cipherFromText } from '@/platform/secrets';
import { belongsTo, type Partition, type State } from '../persistence/partition';
import type { Report } from '../persistence/readPartition';
import { type Findings, restoreState } from '../persistence/restoreState';
import { retry } from '../persistence/retry';
import { StateWriter } from '../persistence/StateWriter';
import { isLogout } from './actions';
import type { AppAction, AppServices, AppStore, RootState, SliceReducer } from './types';

/** What the features put into the store. */
export interface StoreParts {
  readonly reducers: { readonly [Slice in keyof RootState]: SliceReducer<RootState[Slice]> };
  /** In the order in which actions pass them; asynchronous actions never reach them. */
  readonly middleware: readonly Middleware[];
  /** The services that features provide to the layers below them. */
  readonly services: Omit<AppServices, keyof Device['services'] | 'flush'>;
  /** Whole slices; its key depends on the device. */
  readonly rootPartition: Omit<Partition, 'key'>;
  /** Partitions of one slice each; they override what the root partition restored. */
  readonly partitions: readonly Partition[];
  /** Makes the restored slices agree with each other. */
  readonly reconcile?: (state: RootState, findings: Findings, random: () => number) => RootState;
}

export type UnreadableChoice = 'retry' | 'continue';

/** The storages and services that a store uses; tests make several devices in one process. */
export interface Device {
  readonly storage: KeyValueStorage;
  readonly fileStorage: ItemReader;
  readonly deviceItems: ItemReader;
  readonly services: Pick<AppServices, 'now' | 'random'>;
  readonly report: Report;
  /** Asks the user what to do when the diary can't be read; without it, the creation fails. */
  readonly onUnreadable?: (attempts: number) => Promise<UnreadableChoice>;
  /** Told when writes begin to fail, and when they succeed again. */
  readonly onWritesFailing?: (isFailing: boolean) => void;
}

export interface PersistedStore {
  readonly store: AppStore;
  /** Writes every pending change now; rejects when something can't be written. */
  readonly flush: () => Promise<void>;
  /** Whether something could not be read, at this start or an earlier one, and the user hasn't been told. */
  readonly hasUntoldLoss: () => boolean;
  readonly markLossTold: () => void;
  /** Starts some slices anew, and keeps a copy of what was stored for them. */
  readonly setAside: (slices: readonly (keyof RootState)[]) => Promise<void>;
}

/** Stored, because the start that finds a loss may be one in the background. */
const untoldLossKey = 'untold-loss';
const resetSlices = '@@RESET_SLICES';

interface RootForm {
  readonly key: string;
  readonly cipher?: Partition['cipher'];
  readonly isReadOnly?: boolean;
}

async function hasEncryptedRoot(storage: KeyValueStorage): Promise<boolean> {
  try {
    const keys = await retry(() => storage.keys());
    return keys.some((key) => belongsTo('encrypted:', key));
  } catch (error) {
    console.log('The storage does not tell what it holds', (error as Error).name);
    return true;
  }
}

/** The device item "key", which older apps wrote, decides whether the root partition is encrypted. */
async function chooseRootForm({ deviceItems, storage, report }: Device): Promise<RootForm> {
  try {
    const secretKey = await retry(() => deviceItems.getItem('key'));
    if (!secretKey) return { key: 'unencrypted:' };
    const cipher = await cipherFromText(secretKey);
    return { key: 'encrypted:', cipher: async () => cipher };
  } catch (error) {
    const isReadOnly = await hasEncryptedRoot(storage);
    if (isReadOnly) report(`The key of the root partition can't be used: ${(error as Error).name}`);
    return { key: 'unencrypted:', isReadOnly };
  }
}

async function readUntoldLoss(storage: KeyValueStorage): Promise<boolean> {
  try {
    const [text] = await storage.getMany([untoldLossKey]);
    return text != null;
  } catch (error) {
    console.log('The storage does not tell whether something was lost', (error as Error).name);
    return false;
  }
}

function buildReducer(parts: StoreParts): Reducer<State> {
  const combined = combineReducers(parts.reducers) as unknown as Reducer<State>;
  return (state, action) => {
    if (action.type !== resetSlices || !state) return combined(state, action);
    const kept = Object.entries(state).filter(([name]) => !(action.slices as string[]).includes(name));
    return combined(Object.fromEntries(kept), action);
  };
}

/** Reads until all that matters is read, or the user goes on without it. Writes nothing. */
async function restore(parts: StoreParts, device: Device, initial: State) {
  const { storage, fileStorage, deviceItems, services, report, onUnreadable } = device;
  const storages = { storage, fallbacks: [fileStorage, deviceItems] };
  const reconcile = (state: State, findings: Findings) =>
    (parts.reconcile?.(state as unknown as RootState, findings, services.random) ??
      state) as unknown as State;
  for (let attempts = 1; ; attempts++) {
    const { isReadOnly = false, ...root } = await chooseRootForm(device);
    const partitions = [{ ...parts.rootPartition, ...root }, ...parts.partitions];
    const restored = {
      ...(await restoreState(partitions, initial, reconcile, storages, report)),
      isReadOnly,
    };
    if (!restored.isPartlyUnread && !isReadOnly) return restored;
    if (!onUnreadable) throw new Error('The stored state could not be read');
    if ((await onUnreadable(attempts)) === 'continue') return restored;
  }
}

export async function createPersistedStore(parts: StoreParts, device: Device): Promise<PersistedStore> {
  const { storage, services, report, onWritesFailing } = device;
  const reducer = buildReducer(parts);
  const initial = reducer(undefined, { type: '@@INIT' });
  const { state, saved, hasLoss, isReadOnly } = await restore(parts, device, initial);
  let isLossUntold = hasLoss || (await readUntoldLoss(storage));

  const wipeOnLeaving: Middleware = () => (next) => (action) => {
    if (isLogout(action as AppAction)) writer.wipe();
    return next(action);
  };
  async function flush() {
    await writer.flush();
    if (isReadOnly) throw new Error('The root partition is not written while its key is unknown');
  }
  const thunks = withExtraArgument<RootState, AppAction, AppServices>({
    ...parts.services,
    ...services,
    flush,
  });
  const store = createStore(reducer, state, applyMiddleware(thunks, ...parts.middleware, wipeOnLeaving));
  const writer: StateWriter = new StateWriter(isReadOnly ? saved.slice(1) : saved, {
    storage,
    getState: store.getState,
    now: services.now,
    report,
    onFailing: onWritesFailing,
  });
  store.subscribe(writer.schedule);
  if (hasLoss) writer.put(untoldLossKey, 'true');
  // Write once now, so that data restored from an older format is saved in the current one.
  writer.schedule();

  return {
    store: store as unknown as AppStore,
    flush,
    hasUntoldLoss: () => isLossUntold,
    markLossTold() {
      isLossUntold = false;
      writer.put(untoldLossKey, null);
    },
    async setAside(slices) {
      await writer.setAside(slices);
      store.dispatch({ type: resetSlices, slices });
    },
  };
}
