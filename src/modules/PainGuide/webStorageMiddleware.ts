import { isAction, type Middleware } from 'redux';
import { crashReporter } from '@/core/reporting/crashReporter';
import { isLogout } from '@/core/store/actions';
import { clearWebStorage } from '@/platform/webStorage';

/** A module's page may keep answers in a storage of its own, where the next user's page would find them. */
export const webStorageMiddleware: Middleware = () => (next) => (action) => {
  const result = next(action);
  if (isAction(action) && (isLogout(action) || action.type === 'AUTH_FLUSH')) {
    clearWebStorage().catch((error: unknown) =>
      crashReporter.notify(`The pages' storage could not be cleared: ${String(error)}`),
    );
  }
  return result;
};
