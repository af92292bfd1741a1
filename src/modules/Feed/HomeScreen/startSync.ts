/*
 * Guards a requested sync by account, runs it and reports its end. The guide's programs are
 * reloaded beside it for users with the right to them, and the sync doesn't wait for that.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { pause } from '@/core/pause';
import { trackSyncPress } from '@/core/reporting/tracking';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { selectHasGuideRight } from '@/modules/PainGuide/access';
import { inBackground, listPrograms } from '@/modules/PainGuide/actions';
import { showErrorDialog, Toast } from '@/shared/components';
import { Feed } from '../texts';

const toastDelay = 2000;

/** The sync that the user asks for, and so is told the end of. Without an account it leads to the log-in. */
export function startSync(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!getState().auth.user) {
      rootNavigation.navigate('auth', { screen: 'login' });
      return;
    }
    trackSyncPress();
    if (selectHasGuideRight(getState())) dispatch(inBackground(listPrograms()));
    // Taken before the first await. If the session changes while the sync or the pause runs, the
    // outcome is dropped, so no message from the old session appears in the new one.
    const session = dispatch(currentSession());
    try {
      await dispatch(sync());
    } catch (failure) {
      if (session.isCurrent()) showErrorDialog(null, failure);
      return;
    }
    await pause(toastDelay);
    if (session.isCurrent()) Toast.show({ text: Feed.text('main_screen_sync_success_toast_message') });
  };
}
