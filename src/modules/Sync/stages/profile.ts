import { setUser } from '@/modules/Auth/userRecord';
import { receiveProfile } from '@/modules/Profile/receiveProfile';
import { setRated } from '@/modules/Profile/serverActions';
import type { AllRecords } from '../allRecords';
import type { RunStore } from './stage';

export function syncUserObject({ userRecord }: AllRecords, { dispatch }: RunStore): void {
  if (userRecord) dispatch(setUser(userRecord));
}

/** Takes the server's profile. A rating card that was put away here doesn't return because the server lacks the mark. */
export async function syncMyProfile(
  { myProfile }: AllRecords,
  { dispatch, getState }: RunStore,
): Promise<void> {
  if (!myProfile) return;
  const isRated = getState().feed.cards.some(({ type, hidden }) => type === 'RATE_CARD' && hidden);
  const lacksMark = isRated && Number(myProfile.content?.android_rn_rated) !== 1;
  if (lacksMark) await dispatch(setRated({ insideSync: true }));
  dispatch(
    receiveProfile(
      lacksMark ? { ...myProfile, content: { ...myProfile.content, android_rn_rated: '1' } } : myProfile,
    ),
  );
}
