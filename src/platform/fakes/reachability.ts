/*
 * Plays a network that a test switches on and off through `setConnected`, which tells the
 * listeners at once.
 */
import type * as Reachability from '../reachability';

const listeners = new Set<(isConnected: boolean) => void>();
let connected = true;

export const watchConnection: typeof Reachability.watchConnection = (listener) => {
  listeners.add(listener);
  // The first report comes after the caller has its stop function, and is dropped if that was used
  // by then.
  void Promise.resolve().then(() => listeners.has(listener) && listener(connected));
  return () => void listeners.delete(listener);
};

export function setConnected(isConnected: boolean): void {
  connected = isConnected;
  listeners.forEach((listener) => listener(isConnected));
}
