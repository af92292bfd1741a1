import { isAction, type Middleware } from 'redux';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { handOverPicks } from './actions';

/** After these it may be known what the account holds, or that there is none any more. */
const occasions: ReadonlySet<string> = new Set<AppAction['type']>([
  'LOGIN_FROM_INTRO',
  'SYNC_SUCCESS',
  'AUTH_FLUSH',
]);

/** Hands over what waits for the first sync. That may end before the wizard does, or long after, in a later run of the app. */
export const handOverMiddleware: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && occasions.has(action.type)) (store.dispatch as AppDispatch)(handOverPicks());
  return result;
};
