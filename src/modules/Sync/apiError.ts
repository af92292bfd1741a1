/*
 * Decides what follows a failed operation. The failure is reported, then its code selects a
 * recovery: a silent log-in, or a repair with a sync. Afterwards the operation is sent again with
 * the code added to recovered, which keeps that code from starting a second recovery. A failure
 * that stands goes through giveUp, which tells the slices or the user and returns the plain result
 * to reject with. NOT_LOGGED_IN is recognised by identity, so it is passed on as the same object.
 */
import { crashReporter } from '@/core/reporting/crashReporter';
import { reportError } from '@/core/reporting/reportError';
import {
  type ApiErrorResult,
  NOT_LOGGED_IN,
  RequestFailure,
  resultCodeOf,
  toErrorResult,
  Unreached,
} from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { currentSession, latestRequest } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { ApiError, AppThunk } from '@/core/store/types';
import { askForLogin } from '@/modules/Auth/forcedLogin';
import { loginSilently } from '@/modules/Auth/login';
import { Auth } from '@/modules/Auth/texts';
import { askForUpdate } from './prompts';
import { FindLostData, FixDailyReflections, FixDailyReflectionsFromServer } from './repairs';

const LOGIN_SCREEN_DELAY = 500;

/** The user's own mistakes and the ordinary end of a token. */
const unreportedCodes = new Set([132, 135, 143, 145, 152, 168, 176]);

const repairs = new Map<number, () => AppThunk<Promise<void>>>([
  [ResultCode.unknownRecord, FindLostData],
  [ResultCode.secondReflectionOfDay, FixDailyReflectionsFromServer],
  [ResultCode.reflectionBeforeNoon, FixDailyReflections],
]);

/** Names operation and code, never a body: requests and the server's messages hold notes, names and digests. */
function report(failure: unknown, reason: string): void {
  const code = resultCodeOf(failure);
  // A log-in that has already sent the raw device id and is still asked for it is no ordinary
  // case, so it is reported.
  const isForcedAgain = code === ResultCode.deviceIdNeeded && reason === 'LOGIN_FORCE_DEVICE_ID';
  if (unreportedCodes.has(code) && !isForcedAgain) return;
  if (failure instanceof RequestFailure) crashReporter.notify(`${reason}, code ${code}, ${failure.message}`);
  else if (failure instanceof Error) reportError(reason, failure);
  else crashReporter.notify(`${reason}, code ${code}`);
}

function askForLoginSoon(): AppThunk {
  return (dispatch, getState) => {
    const isWanted = dispatch(latestRequest('login143'));
    // Read before the delay, so the screen gets the address of the user whose call failed.
    const { user } = getState().auth;
    setTimeout(() => isWanted() && askForLogin(user?.email), LOGIN_SCREEN_DELAY);
  };
}

/** Tells the slices and the user of a failure that stands, and returns what the caller rejects with. */
function giveUp(failure: unknown, reason: string): AppThunk<ApiErrorResult> {
  return (dispatch) => {
    const code = resultCodeOf(failure);
    let result = toErrorResult(failure);
    // Returns before API_ERROR is dispatched; the update prompt takes its place.
    if (code === ResultCode.appOutdated) {
      askForUpdate();
      return result;
    }
    if (code === ResultCode.loggedOut) {
      result = { ...result, result_msg: Auth.text('login_logged_out_warning_text') };
      dispatch(askForLoginSoon());
    }
    dispatch({
      type: 'API_ERROR',
      error: result.result_msg,
      errorCode: result.result_code,
      reason,
      isUnreached: failure instanceof Unreached,
    });
    return result;
  };
}

function renewLogin(failure: unknown, reason: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const username = getState().auth.user?.username;
    if (username === 'loading...') {
      askForLogin(username);
      // Keeps the message of the failure and replaces its code, so that the caller sees a log-out.
      throw { ...toErrorResult(failure), result_code: ResultCode.loggedOut } satisfies ApiErrorResult;
    }
    const forceRawDeviceId = resultCodeOf(failure) === ResultCode.deviceIdNeeded;
    await dispatch(loginSilently(forceRawDeviceId)).catch((loginFailure: unknown) => {
      // The user has left during the log-in, so there is nothing to report and no slice to tell.
      if (loginFailure === NOT_LOGGED_IN) throw loginFailure;
      report(loginFailure, forceRawDeviceId ? 'LOGIN_FORCE_DEVICE_ID' : 'LOGIN');
      // Under the operation's own reason, so that its slice stops waiting.
      throw dispatch(giveUp(loginFailure, reason));
    });
  };
}

function repairAndSync(repair: AppThunk<Promise<void>>, reason: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // Taken before the repair, so that the sync belongs to the user whose operation failed, even
    // if another signs in meanwhile.
    const session = dispatch(currentSession());
    await dispatch(repair).catch((failure: unknown) => {
      throw failure === NOT_LOGGED_IN ? failure : toErrorResult(failure);
    });
    // The retry of a failed sync is that sync.
    if (reason !== 'SYNC') await session.dispatch(sync());
  };
}

function recoveryFrom(failure: unknown, reason: string): AppThunk<Promise<void>> | undefined {
  const code = resultCodeOf(failure);
  if (code === ResultCode.tokenExpired || code === ResultCode.deviceIdNeeded) {
    return renewLogin(failure, reason);
  }
  // A code without an entry gives undefined, upon which apiError gives up.
  const repair = repairs.get(code);
  return repair && repairAndSync(repair(), reason);
}

export const apiError: ApiError =
  (failure, reason, retry, recovered = []) =>
  async (dispatch, getState) => {
    // The user has left, or never came: no slice waits for the failure, unless a sync has begun.
    if (failure === NOT_LOGGED_IN && reason !== 'CHECK_TOKEN') throw failure;
    // Comes before the recovery, so a failure is reported even if the retry succeeds, unless its
    // code is in unreportedCodes.
    report(failure, reason);

    const code = resultCodeOf(failure);
    // After a renewal for 145, recovered is [145]: a 204 from the retry can still be repaired, a
    // second 145 is given up.
    const mayRecover = getState().auth.user?.token && !recovered.includes(code);
    const recovery = mayRecover ? recoveryFrom(failure, reason) : undefined;
    if (!recovery || !retry) throw dispatch(giveUp(failure, reason));

    // Fixed before the wait for the recovery, so that the retry can't run for a user who signed in
    // meanwhile.
    const session = dispatch(currentSession());
    await dispatch(recovery);
    return session.dispatch(retry([...recovered, code]));
  };
