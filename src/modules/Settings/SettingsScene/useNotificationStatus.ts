import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { checkPermissions } from '@/platform/permissions';
import { systemSettings } from '@/platform/systemSettings';
import { refreshIfAllowed } from '../notifications/refresh';
import { trackReminders } from '../trackReminders';

/** The system doesn't tell when either changes. */
const readInterval = 2000;

/** Whether the app may show notifications, and whether the device saves power and may hold them back. */
export function useNotificationStatus() {
  const dispatch = useAppDispatch();
  const reminders = useAppSelector(({ settings }) => settings.reminders);
  const [isAllowed, setAllowed] = useState<boolean>();
  const [savesPower, setSavesPower] = useState(false);

  useEffect(() => {
    let wasAllowed = true;
    const read = async () => {
      const allowed = await checkPermissions();
      // A permission can be granted without the app leaving the foreground.
      if (allowed && !wasAllowed) void dispatch(refreshIfAllowed());
      wasAllowed = allowed;
      setAllowed(allowed);
      setSavesPower(await systemSettings.isPowerSaveMode());
    };
    const tryToRead = () =>
      read().catch((error: unknown) => console.warn('The system did not answer', error));
    void tryToRead();
    const timer = setInterval(tryToRead, readInterval);
    return () => clearInterval(timer);
  }, [dispatch]);

  useEffect(() => {
    if (isAllowed !== undefined) trackReminders(isAllowed, reminders);
  }, [isAllowed, reminders]);

  return { isAllowed: isAllowed ?? true, savesPower };
}
