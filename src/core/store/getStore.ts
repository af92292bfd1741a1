import { isInBackground, onBackground } from '@/platform/appState';
import { deviceItems } from '@/platform/deviceItems';
import { fileStorage } from '@/platform/fileStorage';
import { openStorage } from '@/platform/storage';
import { askBeforeClosing, requestPersistence } from '@/platform/storageCare';
import { crashReporter } from '../reporting/crashReporter';
import { createPersistedStore, type PersistedStore, type StoreParts } from './createPersistedStore';
import type { AppStore } from './types';
import { unreadableQuestion } from './unreadableQuestion';

let parts: StoreParts | undefined;
let creation: Promise<PersistedStore> | undefined;
let created: PersistedStore | undefined;

/** Called at the start, before anyone asks for the store. */
export function configureGetStore(storeParts: StoreParts): void {
  parts = storeParts;
}

/** The writer waits for a timer, which doesn't run in the background. It reports a failure itself. */
function keepWritingInBackground({ store, flush }: PersistedStore): void {
  const write = () => void Promise.allSettled([flush()]);
  onBackground(write);
  store.subscribe(() => isInBackground() && write());
}

async function create(): Promise<PersistedStore> {
  if (!parts) throw new Error('The store was asked for before its parts were known');
  created = await createPersistedStore(parts, {
    storage: openStorage('state'),
    fileStorage,
    deviceItems,
    services: { now: Date.now, random: Math.random },
    report: (message) => crashReporter.notify(message),
    onUnreadable: unreadableQuestion.ask,
    onWritesFailing: askBeforeClosing,
  });
  keepWritingInBackground(created);
  return created;
}

/** The store with the means to look after what is stored. A creation that failed is tried again when asked. */
export function getPersistedStore(): Promise<PersistedStore> {
  creation ??= create().catch((error: unknown) => {
    creation = undefined;
    throw error;
  });
  return creation;
}

/** The app's only store, restored; everyone who asks gets the same one. Waits while the diary can't be read. */
export async function getStore(): Promise<AppStore> {
  const { store } = await getPersistedStore();
  return store;
}

/** Writes every pending change now; rejects when something could not be written. */
export async function flush(): Promise<void> {
  if (!created) return;
  await created.flush();
  // Only now, because some browsers ask the user, who by now has something to keep.
  requestPersistence();
}
