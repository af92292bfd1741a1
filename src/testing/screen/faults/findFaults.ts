import type { Screen } from '../Screen';
import { controlFaults } from './controlFaults';
import { oldLayoutFaults } from './oldLayoutFaults';
import { silentFaults } from './silentFaults';
import { textFaults } from './textFaults';

/** What keeps a user from reading, hearing or pressing something on the screen that is shown. */
export function findFaults(screen: Screen): string[] {
  const finders = [textFaults, controlFaults, oldLayoutFaults, silentFaults];
  return [...new Set(finders.flatMap((find) => find(screen)))];
}
