import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';
import { onForeground } from './appState';
import { hasNetwork } from './systemSettings';

/** Up to Android 9 the library answers "unknown" also when there is no network. */
async function isConnectedIn({ type }: NetworkState): Promise<boolean> {
  return type === NetworkStateType.UNKNOWN ? hasNetwork() : type !== NetworkStateType.NONE;
}

export async function isConnected(): Promise<boolean> {
  return isConnectedIn(await getNetworkStateAsync());
}

/** Tells whether the device has a connection: once at the start, then at every report, which may repeat itself. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  /** Only the newest counts: a report can come while a question waits for its answer. */
  let latest: Promise<boolean> | undefined;
  const tell = async (answer: Promise<boolean>) => {
    latest = answer;
    const isConnected = await answer;
    if (latest === answer) listener(isConnected);
  };
  const ask = () => void tell(isConnected());
  const subscription = addNetworkStateListener((state) => void tell(isConnectedIn(state)));
  // Android hides the network from an app in the background, and the library doesn't report when that ends.
  const stopAsking = onForeground(ask);
  ask();
  return () => {
    latest = undefined;
    stopAsking();
    subscription.remove();
  };
}
