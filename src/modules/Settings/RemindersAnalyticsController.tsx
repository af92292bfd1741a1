/*
 * Reports the notification permission together with the stored reminders once onboarding is done,
 * and again whenever the reminders change.
 */
import { useEffect } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { isOnboardingDone } from '@/modules/IntroState/selectors';
import { checkPermissions } from '@/platform/permissions';
import { trackReminders } from './trackReminders';

/** Keeps the analytics' user properties about notifications and reminders current. Draws nothing. */
export function RemindersAnalyticsController() {
  const isOnboarded = useAppSelector(isOnboardingDone);
  const reminders = useAppSelector(({ settings }) => settings.reminders);
  useEffect(() => {
    if (!isOnboarded) return;
    // The permission is read anew on each run, since a change to it does not itself trigger the
    // effect.
    checkPermissions()
      .then((isAllowed) => trackReminders(isAllowed, reminders))
      .catch((error: unknown) => console.warn('The notification permission could not be read', error));
  }, [isOnboarded, reminders]);
  return null;
}
