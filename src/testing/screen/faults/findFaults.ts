import type { Screen } from '../Screen';
import { controlFaults } from './controlFaults';
import { oldLayoutFaults } from './oldLayoutFaults';
import { textFaults } from './textFaults';

/** What keeps a user from reading or pressing something on the screen that is shown. */
export function findFaults(screen: Screen): string[] {
  return [...new Set([...textFaults(screen), ...controlFaults(screen), ...oldLayoutFaults(screen)])];
}
