import { useEffect } from 'react';
import { sync } from '@/core/server/sync';
import { useAppStore } from '@/core/store/hooks';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { onForeground } from '@/platform/appState';
import { watchConnection } from '@/platform/reachability';

/**
 * Syncs when the app comes to the front, and when a lost connection returns to something that waits for it. It asks for
 * a run also while one is under way: that one may hang on a call that won't be answered any more.
 */
export function SyncController() {
  const store = useAppStore();

  useEffect(() => {
    const startSync = () => void store.dispatch(sync());
    let wasConnected = true;
    const stopWatching = watchConnection((isConnected) => {
      const hasReturned = isConnected && !wasConnected;
      wasConnected = isConnected;
      const state = store.getState();
      const { type, sync_in_progress } = state.sync;
      // What the app was to fetch when it came to the front without a network waits too.
      if (hasReturned && (type === 'error' || sync_in_progress || hasUnsentData(state))) startSync();
    });
    const stopListening = onForeground(startSync);
    return () => {
      stopWatching();
      stopListening();
    };
  }, [store]);

  return null;
}
