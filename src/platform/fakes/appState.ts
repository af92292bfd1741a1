/*
 * Plays an app that stays in the foreground; `comeToForeground` calls the gathered listeners by
 * hand.
 */
import type * as real from '../appState';

export const foregroundListeners = new Set<() => void>();

export function comeToForeground(): void {
  foregroundListeners.forEach((listener) => listener());
}

/**
 * A set holds a function once: a listener added twice is called once, and either stop function
 * removes it.
 */
export const onForeground: typeof real.onForeground = (listener) => {
  foregroundListeners.add(listener);
  return () => void foregroundListeners.delete(listener);
};

export const isInBackground: typeof real.isInBackground = () => false;

export const onBackground: typeof real.onBackground = () => {};

export const yieldToEvents: typeof real.yieldToEvents = async () => {};
