import type { Middleware } from 'redux';

/** Reminders aren't scheduled yet, so no record changes what is due. */
export const remindersMiddleware: Middleware = () => (next) => (action) => next(action);
