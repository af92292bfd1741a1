import { setUser } from '@/modules/Auth/userRecord';
import { selectCard } from '@/modules/Feed/selectors';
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
  const card = selectCard(getState(), 'RATE_CARD');
  const isAnswered = myProfile ? card?.hidden : card?.unsent;
  const lacksMark = isAnswered && Number(myProfile?.content?.android_rn_rated) !== 1;
  if (lacksMark) await dispatch(setRated({ insideSync: true }));
  if (!myProfile) return;
  dispatch(
    receiveProfile(
      lacksMark ? { ...myProfile, content: { ...myProfile.content, android_rn_rated: '1' } } : myProfile,
    ),
  );
}
