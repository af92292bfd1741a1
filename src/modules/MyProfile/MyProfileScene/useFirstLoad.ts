/*
 * Loads a profile that is missing after the first sync, each time the screen gains focus. Unless
 * unsent changes exist, the screen waits for the result, and a failure closes it after a dialog.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { sync } from '@/core/server/sync';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { hasUnsentProfile } from '@/modules/Auth/hasUnsentData';
import { showErrorDialog } from '@/shared/components';

const hasUnsentChanges: AppThunk<boolean> = (_dispatch, getState) => hasUnsentProfile(getState());

/** Fetches a profile that has never come from the server. Tells whether the screen should wait for it. */
export function useFirstLoad(navigation: ScreenProps['navigation']): boolean {
  const dispatch = useAppDispatch();
  // Before the first sync has finished, nothing counts as missing.
  const isMissing = useAppSelector(
    ({ auth, sync, profile }) => Boolean(auth.user && sync.synced_first_time) && !profile.created,
  );
  const [isLoading, setLoading] = useState(false);

  useFocusEffect(
    useCallback(() => {
      if (!isMissing) return;
      // Started before the check below, so the sync runs in either case and only the waiting
      // depends on unsent changes.
      const loaded = dispatch(sync());
      // What is unsent stays in sight.
      if (dispatch(hasUnsentChanges)) return;
      setLoading(true);
      // Without a profile there is nothing to show, hence the way out.
      loaded
        .catch((failure: unknown) => {
          showErrorDialog(null, failure);
          leaveScreen(navigation);
        })
        .finally(() => setLoading(false));
    }, [dispatch, isMissing, navigation]),
  );
  return isLoading;
}
