/*
 * Notes that the app asked to clear the web storage.
 */
import type { KotlinFake } from '../Phone';

export const fake: KotlinFake = (phone) => ({
  BrelvioWebStorage: { clear: phone.noting('clearWebStorage') },
});
