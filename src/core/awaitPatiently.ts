import { withTimeout } from '@/platform/withTimeout';
import { PATIENCE } from './patience';

/** Settles as the work does, or resolves when that takes too long for the user. The work goes on then. */
export async function awaitPatiently(work: Promise<void>): Promise<void> {
  const hasEnded = await withTimeout(PATIENCE, () => Promise.allSettled([work])).catch(() => false);
  if (hasEnded) await work;
}
