import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';
import { onForeground } from './appState';

/** Tells whether the device has a connection: once at the start, then at every report, which may repeat itself. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  let awaitsAnswer = false;
  const report = ({ type }: NetworkState) => {
    awaitsAnswer = false;
    listener(type !== NetworkStateType.NONE);
  };
  const ask = () => {
    awaitsAnswer = true;
    void getNetworkStateAsync().then((state) => awaitsAnswer && report(state));
  };
  const subscription = addNetworkStateListener(report);
  // Android hides the network from an app in the background, and the library doesn't report when that ends.
  const stopAsking = onForeground(ask);
  ask();
  return () => {
    awaitsAnswer = false;
    stopAsking();
    subscription.remove();
  };
}
