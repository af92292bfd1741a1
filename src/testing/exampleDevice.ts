/*
 * Builds a small Redux store for tests from five of the app's reducers, with thunk services that
 * do nothing unexpected: chance is fixed at 0 and a sync ends at once without a result. Each call
 * makes a new store and clock, so two devices in one test share neither.
 */
import { applyMiddleware, combineReducers, createStore, type Middleware } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import type { AppStore } from '@/core/store/types';
import { AuthReducer } from '@/modules/Auth/reducer';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { FilterReducer } from '@/modules/Filter/reducer';
import type { DiaryRecord } from '@/modules/Records/model';
import { RecordsReducer } from '@/modules/Records/reducer';
import { SyncReducer } from '@/modules/Sync/reducer';
import { diary } from './exampleRecords';

/** A device of its own for a test, with a diary and a clock to set. */
export function exampleDevice(
  list: readonly DiaryRecord[] = [],
  start = '2024-03-14T15:40Z',
  ...middleware: readonly Middleware[]
) {
  // An object rather than a number, because `now` reads it at each call: a test that sets
  // `clock.time` moves the time for later actions.
  const clock = { time: Date.parse(start) };
  const reducer = combineReducers({
    auth: AuthReducer,
    fields: FieldsReducer,
    filter: FilterReducer,
    records: RecordsReducer,
    sync: SyncReducer,
  });
  const services = { now: () => clock.time, random: () => 0, sync: () => async () => undefined };
  const store = createStore(
    reducer as never,
    { records: diary({ list }) } as never,
    applyMiddleware(withExtraArgument(services), ...middleware),
  ) as unknown as AppStore;
  return { clock, store, dispatch: store.dispatch, diary: () => store.getState().records };
}
