import { useEffect, useState } from 'react';
import { sync } from '@/core/server/sync';
import { useAppDispatch } from '@/core/store/hooks';
import { showErrorDialog } from '@/shared/components';
import { retrieveQuestionnaires } from '../actions';

/** Syncs and fetches the list when the screen opens, and tells when the list may be shown. */
export function useListReady(isStoredListEnough: boolean): boolean {
  const dispatch = useAppDispatch();
  const [isReady, setReady] = useState(isStoredListEnough);

  useEffect(() => {
    if (isReady) return;
    let isShown = true;
    dispatch(sync())
      .then(() => (isShown ? dispatch(retrieveQuestionnaires()) : undefined))
      .then(
        () => isShown && setReady(true),
        (failure: unknown) => isShown && showErrorDialog(null, failure),
      );
    return () => void (isShown = false);
  }, [dispatch, isReady]);

  return isReady;
}
