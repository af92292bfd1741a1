import { useEffect, useState } from 'react';
import { watchConnection } from '@/platform/reachability';

/** Whether the device has a connection, which it is taken to have until it has told. `refresh` asks it again. */
export function useConnection() {
  const [isConnected, setConnected] = useState(true);
  const [refreshes, setRefreshes] = useState(0);
  useEffect(() => watchConnection(setConnected), [refreshes]);
  return { isConnected, refresh: () => setRefreshes((count) => count + 1) };
}
