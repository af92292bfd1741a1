import type { startBackgroundTask as onThePhone } from './backgroundTask';

/** A closed browser tab does nothing. */
export const startBackgroundTask: typeof onThePhone = async () => {};
