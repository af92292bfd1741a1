import { crashReporter } from '@/core/reporting/crashReporter';
import type { AppThunk, RootState } from '@/core/store/types';
import { isInBackground } from '@/platform/appState';
import { notifications } from '@/platform/notifications';
import { checkPermissions } from '@/platform/permissions';
import { type Firing, nextFirings, notificationsFor } from './plan';

/** The last refreshes that were made with reminder debugging on; the reminder editor shows them. */
export const debugReminders: {
  last?: { readonly rescheduled_at: number; readonly firings: readonly Firing[] };
  background_task_at?: number;
} = {};

let running: Promise<void> | undefined;
/** The refresh that was asked for last and has not begun. */
let waiting: (() => Promise<void>) | undefined;

async function reschedule({ settings, records }: RootState, now: number): Promise<void> {
  const firings = nextFirings(settings.reminders ?? [], now);
  const planned = notificationsFor(firings, records.list, settings.debug_reminders);
  if (settings.debug_reminders) {
    debugReminders.last = { rescheduled_at: now, firings };
    if (isInBackground()) debugReminders.background_task_at = now;
  }
  // In the background nobody has seen them yet.
  if (!isInBackground()) await notifications.dismissReminders();
  // The system can end an app in the background at any time, so the old ones go last.
  for (const notification of planned) await notifications.schedule(notification);
  await notifications.cancelScheduled(new Set(planned.map(({ id }) => id)));
}

async function runWaiting(): Promise<void> {
  while (waiting) {
    const refresh = waiting;
    waiting = undefined;
    await refresh().catch((error: unknown) =>
      crashReporter.notify(`The reminders could not be scheduled: ${String(error)}`),
    );
  }
  running = undefined;
}

/**
 * Replaces the scheduled notifications by the reminders' next firings. One refresh runs at a time; however many
 * are asked for meanwhile, one more follows. A failure is reported, and the promise resolves all the same.
 */
export function refreshAllReminders(): AppThunk<Promise<void>> {
  return (_dispatch, getState, { now }) => {
    waiting = () => reschedule(getState(), now());
    return (running ??= runWaiting());
  };
}

/** For moments at which nothing has changed but the time: a refresh that runs already is good enough. */
export function refreshIfAllowed(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      if (await checkPermissions()) await (running ?? dispatch(refreshAllReminders()));
    } catch (error) {
      console.warn('The notification permission could not be read', error);
    }
  };
}
