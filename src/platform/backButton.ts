import { BackHandler } from 'react-native';

/** Calls `press` on every press of the phone's back button; the phone closes the app when it returns false. */
export function onBackButton(press: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', press);
  return () => subscription.remove();
}

export function exitApp(): void {
  BackHandler.exitApp();
}

/** Does nothing on phones: only browsers ask before the user leaves. */
export function askBeforeExit(_hasChanges: () => boolean): () => void {
  return () => undefined;
}
