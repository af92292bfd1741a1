/*
 * Takes the app from its first render to an open diary, and gives the caller the step it has
 * reached. An effect that runs once checks the storage, waits to become the only writer and reads
 * the stored state, in that order, so nothing is read while another tab may still write. The store
 * is handed out only after a short pause, in which the start-up actions run.
 */
import { useEffect, useState } from 'react';
import { phrase } from '@/core/catalogs/phrase';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { appOpen } from '@/core/store/actions';
import type { PersistedStore } from '@/core/store/createPersistedStore';
import { getPersistedStore } from '@/core/store/getStore';
import type { AppStore } from '@/core/store/types';
import { filterOnNewDay } from '@/modules/Filter/filterOnNewDay';
import { notificationsInit } from '@/modules/Settings/notifications/setUp';
import { becomeOnlyWriter } from '@/platform/onlyWriter';
import { isStorageBlocked } from '@/platform/storageCare';
import { Alert } from '@/shared/components';
import { followTimeZone } from './followTimeZone';
import { openTestHook } from './testHook';
import { Start } from './texts';

const restoredTreeDelay = 300;

/**
 * Only the step 'open' carries a store, so a caller has to check the step before it can touch the
 * diary.
 */
type Opening =
  | { readonly step: 'reading' | 'openElsewhere' | 'storageBlocked' }
  | { readonly step: 'open'; readonly store: AppStore }
  | { readonly step: 'failed'; readonly error: unknown };

function showWarnings({ hasUntoldLoss, markLossTold }: PersistedStore, isOnlyWriter: boolean): void {
  // The loss counts as told only once OK is pressed.
  if (hasUntoldLoss()) {
    Alert.alert(Start.text('loss_title'), Start.text('loss_text'), [
      { text: phrase('OK'), onPress: markLossTold },
    ]);
  }
  if (!isOnlyWriter) Alert.alert(Start.text('one_tab_title'), Start.text('one_tab_text'));
}

/** Opens the diary and tells how far that has come. A failure goes to the error boundary. */
export function useOpening(): Exclude<Opening, { step: 'failed' }> {
  const [opening, setOpening] = useState<Opening>({ step: 'reading' });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    async function open() {
      if (isStorageBlocked()) return setOpening({ step: 'storageBlocked' });
      const isOnlyWriter = await becomeOnlyWriter(() => setOpening({ step: 'openElsewhere' }));
      // The wait may have shown 'openElsewhere'; this takes that back once the other tab is gone.
      setOpening({ step: 'reading' });
      const persisted = await getPersistedStore();
      const { store } = persisted;
      openTestHook(store);
      // Set before the timer fires, so that the diary doesn't first appear in another language.
      setAppLanguage(store.getState().settings.language ?? 'default');
      timer = setTimeout(() => {
        setOpening({ step: 'open', store });
        showWarnings(persisted, isOnlyWriter);
      }, restoredTreeDelay);
      // This works out the results. In a long diary that takes a while, so it shares the pause above.
      store.dispatch(appOpen());
      store.dispatch(filterOnNewDay());
      followTimeZone(persisted);
      void store.dispatch(notificationsInit());
    }
    open().catch((error: unknown) => setOpening({ step: 'failed', error }));
    return () => clearTimeout(timer);
  }, []);

  // An error boundary doesn't catch a rejected promise, only what is thrown while rendering. So
  // the effect keeps the error in the state, and the next render throws it.
  if (opening.step === 'failed') throw opening.error;
  return opening;
}
