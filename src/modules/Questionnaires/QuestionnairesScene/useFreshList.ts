import { useEffect, useState } from 'react';
import { type ApiErrorResult, toErrorResult } from '@/core/server/failures';
import { sync } from '@/core/server/sync';
import { useAppDispatch } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { withTimeout } from '@/platform/withTimeout';
import { showErrorDialog } from '@/shared/components';
import { retrieveQuestionnaires } from '../actions';

/** Where the fetch of the list has come to. */
type Fetch =
  { readonly step: 'running' | 'done' } | { readonly step: 'failed'; readonly failure: ApiErrorResult };

/** The sync renews an expired sign-in, so after it a refused list is worth a second request. */
function syncAndRetrieve(tell: (failure: unknown) => void): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const synced = dispatch(sync()).catch(tell);
    await dispatch(retrieveQuestionnaires()).catch(async () => {
      await synced;
      await dispatch(retrieveQuestionnaires());
    });
  };
}

/** Syncs and fetches the list when the screen opens, and again on `retry`. */
export function useFreshList(isStoredListEnough: boolean) {
  const dispatch = useAppDispatch();
  const [fetch, setFetch] = useState<Fetch>({ step: isStoredListEnough ? 'done' : 'running' });

  useEffect(() => {
    if (fetch.step !== 'running') return;
    let isShown = true;
    const end = (outcome: Fetch) => isShown && setFetch(outcome);
    const tell = (failure: unknown) => isShown && showErrorDialog(null, failure);
    withTimeout(WAIT_LIMIT, () => dispatch(syncAndRetrieve(tell))).then(
      () => end({ step: 'done' }),
      (failure: unknown) => end({ step: 'failed', failure: toErrorResult(failure) }),
    );
    return () => void (isShown = false);
  }, [dispatch, fetch]);

  return { fetch, retry: () => setFetch({ step: 'running' }) };
}
