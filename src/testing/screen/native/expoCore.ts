/**
 * Provides an event emitter and the classes that build on it. Listeners are kept by the name of
 * their event, and emitting calls them synchronously, in the order in which they were added.
 */
type Listener = (...values: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    // In a set, a listener added twice is called once, and a single removal ends it.
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener): void {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string): void {
    this.listeners.delete(event);
  }
  listenerCount(event: string): number {
    return this.listeners.get(event)?.size ?? 0;
  }
  emit(event: string, ...values: unknown[]): void {
    this.listeners.get(event)?.forEach((listener) => listener(...values));
  }
}

class SharedObject extends EventEmitter {
  /**
   * Does nothing; listeners stay registered.
   */
  release(): void {}
}

/** The classes that Expo's native side gives to JavaScript. */
export const expoCore = {
  EventEmitter,
  NativeModule: class extends EventEmitter {},
  SharedObject,
  SharedRef: class extends SharedObject {},
};
