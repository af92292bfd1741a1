import { Linking } from 'react-native';

/** Opens a web or mail address in the app that the user chose for it; fails when there is none. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** Whether `openLink` fails for a mail address that no app takes. */
export const noticesMissingMailApp: boolean = true;

/** Calls `open` with every link to the app that the user opens while it runs. */
export function onLink(open: (address: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => open(url));
  return () => subscription.remove();
}
