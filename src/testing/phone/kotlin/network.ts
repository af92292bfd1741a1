import type { KotlinFake } from '../Phone';

type Listener = (state: object) => void;

export const network = () => {
  const listeners = new Set<Listener>();
  let type = 'WIFI';
  const state = () => ({ type, isConnected: type !== 'NONE', isInternetReachable: type !== 'NONE' });
  return {
    listeners,
    state,
    changeTo(next: 'WIFI' | 'CELLULAR' | 'NONE', { isReported = true } = {}) {
      type = next;
      if (isReported) listeners.forEach((listener) => listener(state()));
    },
  };
};

export const fake: KotlinFake = (phone) => {
  const { listeners, state } = phone.memory(network);
  listeners.clear();
  return {
    ExpoNetwork: {
      getNetworkStateAsync: async () => state(),
      addListener(_event: 'onNetworkStateChanged', listener: Listener) {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
    },
  };
};
