import { pause } from '@/core/pause';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { checkToken } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { hasUnsentDiary } from '@/modules/Auth/hasUnsentData';

/** With these the server refuses a report too, and the user is led elsewhere. */
const refusals: readonly number[] = [ResultCode.loggedOut, ResultCode.appOutdated];

/** The server makes a report from what it holds. Syncs what it lacks, and tells whether it has everything now. */
export function sendUnsentData(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    const session = dispatch(currentSession());
    const isUnsent = () => hasUnsentDiary(getState());
    try {
      if (isUnsent()) await dispatch(sync());
      // That may have joined a run which was past its sending. The next can start once its success has closed.
      while (isUnsent() && getState().sync.type === 'success') await pause(100);
      if (isUnsent()) await dispatch(sync());
    } catch (failure) {
      if (refusals.includes(resultCodeOf(failure))) throw failure;
    }
    session.assertCurrent();
    return !isUnsent();
  };
}
