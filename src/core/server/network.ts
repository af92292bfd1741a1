import type { Fetch } from './client';

/** A developer's switch in the menu: while it is on, every call to the server fails. */
let networkError = false;

export const hasNetworkError = (): boolean => networkError;

export function toggleNetworkError(): boolean {
  networkError = !networkError;
  return networkError;
}

export const appFetch: Fetch = (url, init) =>
  networkError ? Promise.reject(new Error('The network is switched off')) : fetch(url, init);
