import { PATIENCE } from '@/core/patience';
import { apiError } from '@/core/server/apiError';
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { checkToken } from '@/core/server/request';
import { currentSession, type Session } from '@/core/server/session';
import type { AppServices, AppThunk, Recovered, RootState } from '@/core/store/types';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { logout, LogoutErrorAlert, setLogoutAttemptFlag } from '@/modules/Auth/logout';
import { resetOfflineMeds } from '@/modules/MedsEditor/actions';
import { sendAnswers } from '@/modules/PainGuide/Program/progress';
import { refreshQuestionnaires } from '@/modules/Questionnaires/actions';
import { withTimeout } from '@/platform/withTimeout';
import { Toast } from '@/shared/components';
import { exchange } from './exchange';
import { pendingItems } from './stages/listChanges';
import { Sync } from './texts/Sync';

/** How long a success is shown. Until then the run still exists, and further requests join it. */
const CLOSE_DELAY = 2000;

interface Run {
  /** A run belongs to the user who started it. Once that user has left, it does nothing and nobody joins it. */
  readonly session: Session;
  readonly promise: Promise<void>;
  /** A request has joined it, perhaps too late for its change to go along. */
  wasJoined?: boolean;
}

interface Occasion {
  readonly recovered?: Recovered;
  /** The second and last run for which a logout waits. */
  readonly isLastTry?: boolean;
}

/** By store, which its services stand for. */
const runs = new WeakMap<AppServices, Run>();

/** Brings the device and the server into step, or joins the run that does. Does nothing without an account. */
export function sync(): AppThunk<Promise<void>> {
  return startOrJoin({});
}

function startOrJoin(occasion: Occasion): AppThunk<Promise<void>> {
  return (dispatch, getState, services) => {
    const running = runs.get(services);
    if (running?.session.isCurrent()) {
      running.wasJoined = true;
      return running.promise;
    }
    if (!getState().auth.user) return Promise.resolve();

    const session = dispatch(currentSession());
    const promise = Promise.resolve().then(() => session.dispatch(perform(session, occasion)));
    // Most callers don't wait for the end, and `apiError` has told of a failure by then.
    void Promise.allSettled([promise]);
    runs.set(services, { session, promise });
    dispatch({ type: 'SYNC_SYNC_IN_PROCESS_FLAG_ON' });
    return promise;
  };
}

function perform(session: Session, { recovered, isLastTry }: Occasion): AppThunk<Promise<void>> {
  return async (_dispatch, getState, { flush }) => {
    const { dispatch } = session;
    let hasToken = false;
    try {
      checkToken(getState());
      hasToken = true;
      dispatch({ type: 'SYNC' });
      const { time = 0 } = await exchange({ dispatch, getState });
      if (getState().auth.user?.is_institution_member) dispatch(refreshQuestionnaires());
      await Promise.allSettled([withTimeout(PATIENCE, () => dispatch(sendAnswers()))]);
      // What was merged is stored before the time that says so.
      await flush();
      dispatch({ type: 'SYNC_SUCCESS', payload: time });
      setTimeout(() => session.isCurrent() && dispatch(close(isLastTry)), CLOSE_DELAY);
    } catch (failure) {
      if (!session.isCurrent()) throw NOT_LOGGED_IN;
      dispatch(giveUpLogout());
      dispatch(release());
      const retry = (codes: Recovered) => startOrJoin({ recovered: codes });
      await dispatch(
        hasToken ? apiError(failure, 'SYNC', retry, recovered) : apiError(failure, 'CHECK_TOKEN'),
      );
    }
  };
}

function release(): AppThunk {
  return (dispatch, _getState, services) => {
    runs.delete(services);
    dispatch({ type: 'SYNC_SYNC_IN_PROCESS_FLAG_OFF' });
  };
}

function close(isLastTry = false): AppThunk {
  return (dispatch, getState, services) => {
    const wasJoined = runs.get(services)?.wasJoined;
    dispatch(resetOfflineMeds());
    dispatch({ type: 'SYNC_SUCCESS_CLOSE' });
    dispatch(release());
    if (getState().auth.logout_attempt_flag) dispatch(finishLogout(isLastTry));
    else if (wasJoined && hasSomethingToSend(getState())) void dispatch(sync());
  };
}

/** More than a logout waits for: the order and visibility of built-in values count too. */
function hasSomethingToSend(state: RootState): boolean {
  return hasUnsentData(state) || pendingItems(state.fields).length > 0;
}

/** Something may have been written since the run read the state, or been refused by the server. */
function finishLogout(isLastTry: boolean): AppThunk {
  return (dispatch, getState) => {
    const session = dispatch(currentSession());
    const offerToLoseData = () => session.isCurrent() && LogoutErrorAlert(dispatch);
    const isUnsent = hasUnsentData(getState());
    if (isUnsent && !isLastTry) {
      dispatch(startOrJoin({ isLastTry: true })).catch(offerToLoseData);
      return;
    }
    dispatch(setLogoutAttemptFlag(false));
    if (isUnsent) offerToLoseData();
    else void dispatch(logout(true));
  };
}

function giveUpLogout(): AppThunk {
  return (dispatch, getState) => {
    if (!getState().auth.logout_attempt_flag) return;
    dispatch(setLogoutAttemptFlag(false));
    Toast.show({
      text: Sync.text('sync_actions_cant_logout_after_sync_failure_toast_text'),
      buttonText: Sync.text('sync_actions_cant_logout_after_sync_failure_toast_ok_button'),
      duration: 3000,
      position: 'bottom',
    });
  };
}
