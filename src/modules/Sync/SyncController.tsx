import { useEffect } from 'react';
import { sync } from '@/core/server/sync';
import { useAppStore } from '@/core/store/hooks';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { onForeground } from '@/platform/appState';
import { watchConnection } from '@/platform/reachability';

/** Syncs when the app comes to the front, and when a lost connection returns to something that waits for it. */
export function SyncController() {
  const store = useAppStore();

  useEffect(() => {
    function syncUnlessRunning() {
      if (!store.getState().sync.sync_in_progress) void store.dispatch(sync());
    }
    let wasConnected = true;
    const stopWatching = watchConnection((isConnected) => {
      const hasReturned = isConnected && !wasConnected;
      wasConnected = isConnected;
      const state = store.getState();
      // What the app was to fetch when it came to the front without a network waits too.
      if (hasReturned && (state.sync.type === 'error' || hasUnsentData(state))) syncUnlessRunning();
    });
    const stopListening = onForeground(syncUnlessRunning);
    return () => {
      stopWatching();
      stopListening();
    };
  }, [store]);

  return null;
}
