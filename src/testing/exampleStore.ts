/*
 * Puts the app's own reducers, middleware and services into a store for tests, with a few services
 * replaced to keep it off the network and repeatable.
 */
import { applyMiddleware, combineReducers, createStore } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import { createClient } from '@/core/server/client';
import type { AppServices, AppStore, RootState } from '@/core/store/types';
import { storeParts } from '@/start/store';

/**
 * Redux passes a given slice to its reducer in place of the default state, so members left out are
 * not filled in here.
 */
type StoredState = { readonly [Slice in keyof RootState]?: Partial<RootState[Slice]> };

/**
 * Rejects at once, so a test sees a failed request instead of waiting.
 */
const offline = createClient('', () => Promise.reject(new Error('No network')));

/** The whole app's store, for tests of what features do together. It has no network unless given a client. */
export function exampleStore(state: StoredState = {}, replaced: Partial<AppServices> = {}): AppStore {
  const services: AppServices = {
    ...storeParts.services,
    now: Date.now,
    random: () => 0,
    flush: async () => undefined,
    client: offline,
    ...replaced,
  };
  return createStore(
    combineReducers(storeParts.reducers) as never,
    state as never,
    applyMiddleware(withExtraArgument(services), ...storeParts.middleware),
  ) as unknown as AppStore;
}
