import { openStorePage } from '@/core/storePage';

/** Opens the app's page in the store, where it can be rated. */
export async function openRateApp(onOpened: () => void): Promise<void> {
  if (await openStorePage()) onOpened();
}
