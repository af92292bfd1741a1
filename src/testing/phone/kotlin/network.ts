/*
 * Plays the phone's network, which a test switches with `changeTo`. The app learns of it by asking
 * for the state or by listening, and both answers are built by `state`.
 */
import type { KotlinFake } from '../Phone';

type Listener = (state: object) => void;
type NetworkType = 'WIFI' | 'CELLULAR' | 'NONE';

class Network {
  readonly listeners = new Set<Listener>();
  /** Up to Android 9 no network is an unknown one; only the report of its loss says "NONE". */
  isAndroid9 = false;
  private type: NetworkType = 'WIFI';

  get isConnected() {
    return this.type !== 'NONE';
  }
  /**
   * After a loss on Android 9 the default gives "UNKNOWN" to whoever asks, while `changeTo` passes
   * "NONE" itself, so listeners hear that.
   */
  state(type: string = this.isAndroid9 && !this.isConnected ? 'UNKNOWN' : this.type) {
    return { type, isConnected: this.isConnected, isInternetReachable: this.isConnected };
  }
  /**
   * With `isReported` false the network changes silently, and the app finds out when it next asks.
   */
  changeTo(next: NetworkType, { isReported = true } = {}) {
    this.type = next;
    if (isReported) this.listeners.forEach((listener) => listener(this.state(next)));
  }
}

export const network = () => new Network();

export const fake: KotlinFake = (phone) => {
  const system = phone.memory(network);
  // The network outlives a launch, but the listeners belong to the process that was killed and
  // must not be called again.
  system.listeners.clear();
  return {
    ExpoNetwork: {
      getNetworkStateAsync: async () => system.state(),
      addListener(_event: 'onNetworkStateChanged', listener: Listener) {
        system.listeners.add(listener);
        return { remove: () => system.listeners.delete(listener) };
      },
    },
  };
};
