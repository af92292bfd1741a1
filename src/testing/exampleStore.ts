import { applyMiddleware, combineReducers, createStore } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { AppStore, RootState } from '@/core/store/types';
import { storeParts } from '@/start/store';

type StoredState = { readonly [Slice in keyof RootState]?: Partial<RootState[Slice]> };

/** The whole app's store, for tests of what features do together. */
export function exampleStore(state: StoredState = {}): AppStore {
  const services = { ...storeParts.services, now: Date.now, random: () => 0 };
  return createStore(
    combineReducers(storeParts.reducers) as never,
    state as never,
    applyMiddleware(withExtraArgument(services), ...storeParts.middleware),
  ) as unknown as AppStore;
}
