import { Listeners } from '../Listeners';
import type { UnreadableChoice } from './createPersistedStore';

export interface UnreadableQuestion {
  /** How often the reading has failed. */
  readonly attempts: number;
  /** The app is carrying out the answer. */
  readonly isAnswered: boolean;
  readonly answer: (choice: UnreadableChoice) => void;
}

let current: UnreadableQuestion | undefined;
const listeners = new Listeners();

function set(question: UnreadableQuestion): void {
  current = question;
  listeners.notify();
}

/** What to do about a diary that can't be read. The question waits for a screen: a start in the background has none. */
export const unreadableQuestion = {
  ask: (attempts: number) =>
    new Promise<UnreadableChoice>((resolve) => {
      const answer = (choice: UnreadableChoice) => {
        set({ attempts, answer, isAnswered: true });
        resolve(choice);
      };
      set({ attempts, answer, isAnswered: false });
    }),
  get: () => current,
  subscribe: listeners.subscribe,
};
