/** Has the user asked before the app closes with changes that aren't stored. A phone has no such question. */
export const askBeforeClosing: (shouldAsk: boolean) => void = () => {};

/** Asks that the storage is not cleared when space runs low. A phone never clears an app's files. */
export function requestPersistence(): void {}

/** Whether the user has forbidden the app to store anything, as only browsers let them. */
export const isStorageBlocked: () => boolean = () => false;
