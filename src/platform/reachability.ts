import {
  addNetworkStateListener,
  getNetworkStateAsync,
  NetworkStateType,
  type NetworkState,
} from 'expo-network';

/** Tells whether the device has a connection: once at the start, then at every report, which may repeat itself. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  let awaitsFirst = true;
  const report = ({ type }: NetworkState) => {
    awaitsFirst = false;
    listener(type !== NetworkStateType.NONE);
  };
  const subscription = addNetworkStateListener(report);
  void getNetworkStateAsync().then((state) => awaitsFirst && report(state));
  return () => {
    awaitsFirst = false;
    subscription.remove();
  };
}
