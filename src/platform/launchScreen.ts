/*
 * `keep` must run before the splash screen hides by itself; it then stays until `hide`.
 */
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export const launchScreen = { keep: preventAutoHideAsync, hide: hideAsync };
