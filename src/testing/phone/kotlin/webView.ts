/*
 * Gives the web view's module a method that ignores its answer.
 */
import type { KotlinFake } from '../Phone';

export const fake: KotlinFake = () => ({ RNCWebViewModule: { shouldStartLoadWithLockIdentifier() {} } });
