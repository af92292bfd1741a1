import { deviceFacts } from '@/platform/deviceFacts';
import { openLink } from '@/platform/links';

/** Opens the app's page in the store, where it can be rated. */
export async function openRateApp(onOpened: () => void): Promise<void> {
  try {
    await openLink(`https://play.google.com/store/apps/details?id=${deviceFacts.applicationId}`);
  } catch (error) {
    console.log('The store could not be opened', error);
    return;
  }
  onOpened();
}
