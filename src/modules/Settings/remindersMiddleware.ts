import { isAction, type Middleware } from 'redux';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { refreshAllReminders } from './notifications/refresh';

const diaryChanges: ReadonlySet<string> = new Set<AppAction['type']>([
  'SAVE_RECORD_SUCCESS',
  'SAVE_DAILY_REFLECTION_SUCCESS',
  'DELETE_RECORD',
  'SYNC_RECORDS_SUCCESS',
]);

/** A reminder's words depend on the diary and are fixed when it is scheduled, so each change schedules anew. */
export const remindersMiddleware: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && diaryChanges.has(action.type))
    void (store.dispatch as AppDispatch)(refreshAllReminders());
  return result;
};
