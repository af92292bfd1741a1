import { RequestFailure, resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { setUser } from '@/modules/Auth/userRecord';
import { selectCard } from '@/modules/Feed/selectors';
import { receiveProfile } from '@/modules/Profile/receiveProfile';
import { sendUnsentFacts, setRated } from '@/modules/Profile/serverActions';
import type { AllRecords } from '../allRecords';
import type { RunStore, StageResult } from './stage';

export function syncUserObject({ userRecord }: AllRecords, { dispatch }: RunStore): void {
  if (userRecord) dispatch(setUser(userRecord));
}

/**
 * Sends the facts about the user that were saved here, and takes the server's profile. A rating card that was put
 * away here doesn't return because the server lacks the mark.
 */
export async function syncMyProfile(
  { myProfile }: AllRecords,
  { dispatch, getState }: RunStore,
): Promise<StageResult> {
  if (getState().profile.unsent) {
    const isSent = await dispatch(sendUnsentFacts({ insideSync: true })).then(() => true, refusedFact);
    if (isSent) return { secondSync: true };
  }
  const card = selectCard(getState(), 'RATE_CARD');
  const isAnswered = myProfile ? card?.hidden : card?.unsent;
  const lacksMark = isAnswered && Number(myProfile?.content?.android_rn_rated) !== 1;
  if (lacksMark) await dispatch(setRated({ insideSync: true }));
  if (myProfile) {
    const rated = { ...myProfile, content: { ...myProfile.content, android_rn_rated: '1' as const } };
    dispatch(receiveProfile(lacksMark ? rated : myProfile));
  }
  return { secondSync: false };
}

/** These tell of the sign-in or the app, and are the whole run's. */
const codesOfRun: ReadonlySet<number> = new Set([
  ResultCode.loggedOut,
  ResultCode.tokenExpired,
  ResultCode.appOutdated,
  ResultCode.deviceIdNeeded,
]);

/** A fact that the server refuses waits for the next run: the diary mustn't wait for it. */
function refusedFact(failure: unknown): false {
  const isRefusal = failure instanceof RequestFailure && failure.response !== undefined;
  if (isRefusal && !codesOfRun.has(resultCodeOf(failure))) return false;
  throw failure;
}
