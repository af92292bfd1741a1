import { useEffect, useState } from 'react';
import { sync } from '@/core/server/sync';
import { useAppDispatch } from '@/core/store/hooks';
import { showErrorDialog } from '@/shared/components';
import { refreshQuestionnaires, retrieveQuestionnaires } from '../actions';

/** Syncs and fetches the list when the screen opens, and tells when the list may be shown: after a failure, the stored one. */
export function useListReady(isStoredListEnough: boolean): boolean {
  const dispatch = useAppDispatch();
  const [isReady, setReady] = useState(isStoredListEnough);

  useEffect(() => {
    if (isReady) return;
    let isShown = true;
    void dispatch(sync())
      .then(() => (isShown ? dispatch(retrieveQuestionnaires()) : undefined))
      .catch((failure: unknown) => {
        if (!isShown) return;
        showErrorDialog(null, failure);
        dispatch(refreshQuestionnaires());
      })
      .then(() => isShown && setReady(true));
    return () => void (isShown = false);
  }, [dispatch, isReady]);

  return isReady;
}
