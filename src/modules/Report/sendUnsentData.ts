import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { checkToken } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { hasUnsentDiary } from '@/modules/Auth/hasUnsentData';
import { withTimeout } from '@/platform/withTimeout';

/** With these the server refuses a report too, and the user is led elsewhere. */
const refusals: readonly number[] = [ResultCode.loggedOut, ResultCode.appOutdated];

/**
 * The server makes a report from what it holds. Syncs what it lacks, which may be more than this device knows of if
 * it was restored from a backup. Tells whether it has everything now, or hasn't within the time that a user waits.
 */
export function sendUnsentData(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    const session = dispatch(currentSession());
    await withTimeout(WAIT_LIMIT, () => dispatch(sync())).catch((failure: unknown) => {
      if (refusals.includes(resultCodeOf(failure))) throw failure;
    });
    session.assertCurrent();
    return !hasUnsentDiary(getState());
  };
}
