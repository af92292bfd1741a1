import { resultCodeOf } from '@/core/server/failures';
import type { AppDispatch, RootState } from '@/core/store/types';

/** The store as a run's stages see it: `dispatch` throws once the user who started the run has left. */
export interface RunStore {
  readonly dispatch: AppDispatch;
  readonly getState: () => RootState;
}

export interface StageResult {
  /** The stage sent something, so the run fetches again before it goes on. */
  readonly secondSync: boolean;
}

/** Makes the calls side by side. Fails with the first failure, but only once no call is under way any more. */
export async function sendAll<Item>(
  items: readonly Item[],
  send: (item: Item) => Promise<void>,
): Promise<void> {
  const results = await Promise.allSettled(items.map(send));
  const failed = results.find((result) => result.status === 'rejected');
  if (failed) throw failed.reason;
}

/** Makes the calls one after another, whether they fail or not. */
export async function allSettledSeq<Result>(
  calls: readonly (() => Promise<Result>)[],
): Promise<PromiseSettledResult<Result>[]> {
  const results: PromiseSettledResult<Result>[] = [];
  for (const call of calls) {
    try {
      results.push({ status: 'fulfilled', value: await call() });
    } catch (reason) {
      results.push({ status: 'rejected', reason });
    }
  }
  return results;
}

/** Resolves with nothing when the server refuses a call with one of the codes. */
export async function unlessRefused<Answer>(
  call: Promise<Answer>,
  ...codes: readonly number[]
): Promise<Answer | undefined> {
  try {
    return await call;
  } catch (failure) {
    if (codes.includes(resultCodeOf(failure))) return undefined;
    throw failure;
  }
}
