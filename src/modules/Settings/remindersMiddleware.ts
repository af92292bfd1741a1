import { isAction, type Middleware } from 'redux';
import { isLogout } from '@/core/store/actions';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { refreshAllReminders } from './notifications/refresh';

const changes: ReadonlySet<string> = new Set<AppAction['type']>([
  'SAVE_RECORD_SUCCESS',
  'SAVE_DAILY_REFLECTION_SUCCESS',
  'MOVE_REFLECTIONS',
  'DELETE_RECORD',
  'SYNC_RECORDS_SUCCESS',
  'SETTINGS_SET_LANGUAGE',
]);

/** A reminder's words are fixed when it is scheduled, so each change of the diary or the language schedules anew. */
export const remindersMiddleware: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && (changes.has(action.type) || isLogout(action)))
    void (store.dispatch as AppDispatch)(refreshAllReminders());
  return result;
};
