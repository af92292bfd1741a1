import { clear, getMany, keys, promisifyRequest, type UseStore } from 'idb-keyval';
import type { KeyValueStorage } from './KeyValueStorage';
import { isOutdated } from './onlyWriter.web';

// Safari can cut a page off from its databases for good. Open connections then throw the first, new ones the other.
const signsOfLoss = ['InvalidStateError', 'UnknownError'];

const isSafari = navigator.vendor.startsWith('Apple');

/**
 * Resolves once all is stored, and rejects with the error of the text that failed first. At that moment the
 * transaction itself has none yet.
 */
function endOf(transaction: IDBTransaction): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onerror = ({ target }) => reject((target as IDBRequest).error);
    transaction.onabort = () => reject(transaction.error);
  });
}

/** Lets a call make its requests, which must all be made at once. */
export function transact<Result>(store: IDBObjectStore, call: (store: IDBObjectStore) => Result): Result {
  const result = call(store);
  // By itself a transaction ends only later, even after a read. Safari may have stopped the page by then, because it was
  // left, and nobody else could write. In Firefox, ending a write early stores part of it when one text finds no room.
  if (isSafari) store.transaction.commit();
  return result;
}

function addHiddenFrame(): HTMLIFrameElement {
  const frame = document.createElement('iframe');
  frame.hidden = true;
  return document.body.appendChild(frame);
}

export function openStorage(name: string): KeyValueStorage {
  /** A new frame still reaches the databases that the page has lost. */
  let frame: HTMLIFrameElement | undefined;
  let connection: Promise<IDBDatabase> | undefined;
  let lastCall: Promise<unknown> = Promise.resolve();

  function connect(): Promise<IDBDatabase> {
    const request = (frame?.contentWindow ?? window).indexedDB.open(`brelvio-${name}`);
    request.onupgradeneeded = () => request.result.createObjectStore('texts');
    return promisifyRequest(request);
  }

  const attempt: UseStore = async (mode, call) => {
    try {
      const database = await (connection ??= connect());
      if (isOutdated) return await new Promise<never>(() => {});
      return await transact(database.transaction('texts', mode).objectStore('texts'), call);
    } catch (error) {
      connection = undefined;
      throw error;
    }
  };

  // One call at a time: no other may overtake one that is repeated, or lose its frame to it.
  const store: UseStore = (mode, call) => {
    const result = lastCall
      .then(() => attempt(mode, call))
      .catch((error: Error) => {
        if (!signsOfLoss.includes(error.name)) throw error;
        frame?.remove();
        frame = addHiddenFrame();
        return attempt(mode, call);
      });
    lastCall = Promise.allSettled([result]);
    return result;
  };

  return {
    keys: () => keys<string>(store),
    getMany: async (wanted) => {
      const values = await getMany<string>([...wanted], store);
      return values.map((value) => value ?? null);
    },
    write: (changes) =>
      store('readwrite', (texts) => {
        for (const [key, value] of changes) {
          if (value === null) texts.delete(key);
          else texts.put(value, key);
        }
        return endOf(texts.transaction);
      }),
    clear: () => clear(store),
  };
}
