import { Linking } from 'react-native';

/** Opens a web or mail address in the app that the user chose for it; fails when there is none. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}
