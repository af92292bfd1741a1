import { withTimeout } from '@/platform/withTimeout';
import { WAIT_LIMIT } from './waitLimit';

/** Settles as the work does, or resolves when the limit is reached. The work goes on then. */
export async function waitWithLimit(work: Promise<void>): Promise<void> {
  const hasEnded = await withTimeout(WAIT_LIMIT, () => Promise.allSettled([work])).catch(() => false);
  if (hasEnded) await work;
}
