import { deviceItems } from '@/platform/deviceItems';
import { fileStorage } from '@/platform/fileStorage';
import { openStorage } from '@/platform/storage';
import { crashReporter } from '../reporting/crashReporter';
import { createPersistedStore, type PersistedStore, type StoreParts } from './createPersistedStore';
import type { AppStore } from './types';

let parts: StoreParts | undefined;
let creation: Promise<PersistedStore> | undefined;
let created: PersistedStore | undefined;

/** Called at the start, before anyone asks for the store. */
export function configureGetStore(storeParts: StoreParts): void {
  parts = storeParts;
}

async function create(): Promise<PersistedStore> {
  if (!parts) throw new Error('The store was asked for before its parts were known');
  created = await createPersistedStore(parts, {
    storage: openStorage('state'),
    fileStorage,
    deviceItems,
    services: { now: Date.now, random: Math.random },
    report: (message) => crashReporter.notify(message),
  });
  return created;
}

/** The app's only store, restored; everyone who asks gets the same one. */
export async function getStore(): Promise<AppStore> {
  creation ??= create();
  const { store } = await creation;
  return store;
}

/** Writes every pending change now; rejects when something could not be written. */
export async function flush(): Promise<void> {
  await created?.flush();
}
