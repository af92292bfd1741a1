import { deviceFacts } from '@/platform/deviceFacts';
import { openLink } from '@/platform/links';

/** Opens the app's page in the store, and tells whether the phone could. */
export async function openStorePage(): Promise<boolean> {
  try {
    await openLink(`https://play.google.com/store/apps/details?id=${deviceFacts.applicationId}`);
    return true;
  } catch (error) {
    console.log('The store could not be opened', error);
    return false;
  }
}
