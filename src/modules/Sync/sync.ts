import { apiError } from '@/core/server/apiError';
import { NOT_LOGGED_IN } from '@/core/server/failures';
import { checkToken } from '@/core/server/request';
import { currentSession, latestRequest, type Session } from '@/core/server/session';
import type { AppServices, AppThunk, Recovered } from '@/core/store/types';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { resetOfflineMeds } from '@/modules/MedsEditor/actions';
import { sendAnswers } from '@/modules/PainGuide/Program/progress';
import { refreshQuestionnaires } from '@/modules/Questionnaires/actions';
import { withTimeout } from '@/platform/withTimeout';
import { exchange } from './exchange';

/** How long the message of a success stays, in ms. */
const MESSAGE_DURATION = 2000;

interface Run {
  /** A run belongs to the user who started it. Once that user has left, it does nothing and nobody joins it. */
  readonly session: Session;
  readonly promise: Promise<void>;
  /** Its first fetch has begun: a change made from then on, here or on the server, may miss it. */
  hasBegun?: boolean;
  /** The run after it, for all who came too late for this one. */
  next?: Promise<void>;
}

/** By store, which its services stand for. */
const runs = new WeakMap<AppServices, Run>();

/**
 * Brings the device and the server into step. While a run is under way the request is for the next one, which all
 * such requests share. Does nothing without an account.
 */
export function sync(): AppThunk<Promise<void>> {
  return startOrJoin();
}

/** Most callers don't wait for the end, and `apiError` has told of a failure by then. */
function mayBeIgnored(promise: Promise<void>): Promise<void> {
  void Promise.allSettled([promise]);
  return promise;
}

function startOrJoin(recovered?: Recovered): AppThunk<Promise<void>> {
  return (dispatch, getState, services) => {
    const running = runs.get(services);
    if (running?.session.isCurrent()) {
      if (!running.hasBegun) return running.promise;
      const { promise, session } = running;
      running.next ??= mayBeIgnored(Promise.allSettled([promise]).then(() => session.dispatch(sync())));
      return running.next;
    }
    if (!getState().auth.user) return Promise.resolve();

    const session = dispatch(currentSession());
    const begin = () => {
      run.hasBegun = true;
      return session.dispatch(perform(session, recovered));
    };
    const run: Run = { session, promise: mayBeIgnored(Promise.resolve().then(begin)) };
    runs.set(services, run);
    dispatch({ type: 'SYNC_SYNC_IN_PROCESS_FLAG_ON' });
    return run.promise;
  };
}

function perform(session: Session, recovered?: Recovered): AppThunk<Promise<void>> {
  return async (_dispatch, getState, { flush }) => {
    const { dispatch } = session;
    const isLatest = dispatch(latestRequest('sync'));
    let hasToken = false;
    try {
      checkToken(getState());
      hasToken = true;
      dispatch({ type: 'SYNC' });
      const { time = 0 } = await exchange({ dispatch, getState });
      const { auth, questionnaires } = getState();
      // Whoever has left a clinic still has its list here.
      const mayHaveList = auth.user?.is_institution_member || questionnaires.questionnaires.length > 0;
      if (mayHaveList) dispatch(refreshQuestionnaires());
      await Promise.allSettled([withTimeout(WAIT_LIMIT, () => dispatch(sendAnswers()))]);
      // What was merged is stored before the time that says so.
      await flush();
      dispatch(resetOfflineMeds());
      dispatch(release());
      dispatch({ type: 'SYNC_SUCCESS', payload: time });
      setTimeout(() => isLatest() && dispatch({ type: 'SYNC_SUCCESS_CLOSE' }), MESSAGE_DURATION);
    } catch (failure) {
      if (!session.isCurrent()) throw NOT_LOGGED_IN;
      dispatch(release());
      const retry = (codes: Recovered) => startOrJoin(codes);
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
