import { applyMiddleware, combineReducers, createStore, type Middleware, type Reducer } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { ItemReader, KeyValueStorage } from '@/platform/KeyValueStorage';
import { cipherFromText } from '@/platform/secrets';
import { belongsTo, type Partition, type State } from '../persistence/partition';
import { retry } from '../persistence/retry';
import { restoreState, type Report } from '../persistence/restoreState';
import { StateWriter } from '../persistence/StateWriter';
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
}

/** The storages and services that a store uses; tests make several devices in one process. */
export interface Device {
  readonly storage: KeyValueStorage;
  readonly fileStorage: ItemReader;
  readonly deviceItems: ItemReader;
  readonly services: Pick<AppServices, 'now' | 'random'>;
  readonly report: Report;
}

export interface PersistedStore {
  readonly store: AppStore;
  /** Writes every pending change now; rejects when something can't be written. */
  readonly flush: () => Promise<void>;
}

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

async function restore(parts: StoreParts, device: Device, root: RootForm): Promise<PersistedStore> {
  const { storage, fileStorage, deviceItems, services, report } = device;
  const reducer = combineReducers(parts.reducers) as unknown as Reducer<RootState, AppAction>;
  const initial = reducer(undefined, { type: '@@INIT' } as never) as unknown as State;
  const partitions = [{ ...parts.rootPartition, key: root.key, cipher: root.cipher }, ...parts.partitions];
  const storages = { storage, fallbacks: [fileStorage, deviceItems] };
  const { state, saved } = await restoreState(partitions, initial, storages, report);

  const middleware = applyMiddleware(
    withExtraArgument({ ...parts.services, ...services, flush }),
    ...parts.middleware,
  );
  const store = createStore(reducer, state as unknown as RootState, middleware) as unknown as AppStore;
  const getState = () => store.getState() as unknown as State;
  const writer = new StateWriter(
    storage,
    root.isReadOnly ? saved.slice(1) : saved,
    getState,
    services.now,
    report,
  );
  store.subscribe(writer.schedule);
  // Write once now, so that data restored from an older format is saved in the current one.
  writer.schedule();

  async function flush() {
    await writer.flush();
    if (root.isReadOnly) throw new Error('The root partition is not written while its key is unknown');
  }
  return { store, flush };
}

export async function createPersistedStore(parts: StoreParts, device: Device): Promise<PersistedStore> {
  return restore(parts, device, await chooseRootForm(device));
}
