import { applyMiddleware, combineReducers, createStore, type Middleware, type Reducer } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { ItemReader, KeyValueStorage } from '../../platform/KeyValueStorage';
import { cipherFromText } from '../../platform/secrets';
import { belongsTo, type Entry, type State } from '../persistence/entry';
import { patiently } from '../persistence/patiently';
import { restoreState, type Report } from '../persistence/restoreState';
import { StateWriter } from '../persistence/StateWriter';
import type { AppAction, AppServices, AppStore, RootState, SliceReducer } from './types';

/** What the features put into the store. */
export interface StoreParts {
  readonly reducers: { readonly [Slice in keyof RootState]: SliceReducer<RootState[Slice]> };
  /** In the order in which actions pass them; asynchronous actions never reach them. */
  readonly middleware: readonly Middleware[];
  /** Whole slices; its key depends on the device. */
  readonly rootEntry: Omit<Entry, 'key'>;
  /** Single slices, laid over what the root entry restored. */
  readonly entries: readonly Entry[];
}

/** What a store lives on; tests make several devices in one process. */
export interface Device {
  readonly storage: KeyValueStorage;
  readonly fileStorage: ItemReader;
  readonly deviceItems: ItemReader;
  readonly services: AppServices;
  readonly report: Report;
}

export interface PersistedStore {
  readonly store: AppStore;
  /** Writes every pending change now; rejects when something can't be written. */
  readonly flush: () => Promise<void>;
}

interface RootForm {
  readonly key: string;
  readonly cipher?: Entry['cipher'];
  readonly isReadOnly?: boolean;
}

async function hasEncryptedRoot(storage: KeyValueStorage): Promise<boolean> {
  try {
    const keys = await patiently(() => storage.keys());
    return keys.some((key) => belongsTo('encrypted:', key));
  } catch (error) {
    console.log('The storage does not tell what it holds', (error as Error).name);
    return true;
  }
}

/** The device item "key", which older apps wrote, decides whether the root entry is encrypted. */
async function chooseRootForm({ deviceItems, storage, report }: Device): Promise<RootForm> {
  try {
    const secretKey = await patiently(() => deviceItems.getItem('key'));
    if (!secretKey) return { key: 'unencrypted:' };
    const cipher = await cipherFromText(secretKey);
    return { key: 'encrypted:', cipher: async () => cipher };
  } catch (error) {
    const isReadOnly = await hasEncryptedRoot(storage);
    if (isReadOnly) report(`The key of the root entry can't be used: ${(error as Error).name}`);
    return { key: 'unencrypted:', isReadOnly };
  }
}

async function restore(parts: StoreParts, device: Device, root: RootForm): Promise<PersistedStore> {
  const { storage, fileStorage, deviceItems, services, report } = device;
  const reducer = combineReducers(parts.reducers) as unknown as Reducer<RootState, AppAction>;
  const initial = reducer(undefined, { type: '@@INIT' } as never) as unknown as State;
  const entries = [{ ...parts.rootEntry, key: root.key, cipher: root.cipher }, ...parts.entries];
  const storages = { storage, fallbacks: [fileStorage, deviceItems] };
  const { state, saved } = await restoreState(entries, initial, storages, report);

  const middleware = applyMiddleware(withExtraArgument(services), ...parts.middleware);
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
  // What was restored from an older form is stored in today's form without waiting for a change.
  writer.schedule();

  async function flush() {
    await writer.flush();
    if (root.isReadOnly) throw new Error('The root entry is not written while its key is unknown');
  }
  return { store, flush };
}

export async function createPersistedStore(parts: StoreParts, device: Device): Promise<PersistedStore> {
  return restore(parts, device, await chooseRootForm(device));
}
