import { withTimeout } from '@/platform/withTimeout';

/** How long the user waits for the server before the app goes on without it, or asks, in milliseconds. */
export const WAIT_LIMIT = 20_000;

/** Settles as the work does, or resolves when the limit is reached. The work goes on then. */
export async function waitWithLimit(work: Promise<void>): Promise<void> {
  const hasEnded = await withTimeout(WAIT_LIMIT, () => Promise.allSettled([work])).catch(() => false);
  if (hasEnded) await work;
}
