import type { ApiProfileRecord } from '@/core/server/operations/records';
import { request } from '@/core/server/request';
import type { AppDispatch, RootState } from '@/core/store/types';
import { isUnsent } from '@/modules/Meds/model';
import { withStandardUnit } from '@/modules/Meds/units';
import type { ProfileContent } from '@/modules/Profile/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { AllRecords } from '../allRecords';
import { sendConditions } from './conditions';
import { sendDeletions } from './deletedMeds';
import { sendMedications } from './medications';
import type { RunStore, StageResult } from './stage';
import type { MedsOnServer, MedsRun } from './unsentMeds';

/** What is waiting for each phase. */
function untried({ meds, profile }: RootState, tried: MedsRun['tried']) {
  const isNew = (item: object) => !tried.has(item);
  return {
    deletedConditions: (meds.deleted?.condition ?? []).filter(isNew),
    deletedMedications: (meds.deleted?.medications ?? []).filter(isNew),
    conditions: selectPainConditions({ profile }).filter(isUnsent).filter(isNew),
    medications: selectMedications({ profile }).filter(isUnsent).filter(isNew),
  };
}

export function hasMedsToSend(state: RootState, tried: MedsRun['tried']): boolean {
  return Object.values(untried(state, tried)).some((items) => items.length > 0);
}

/**
 * Sends the deletions, then the conditions, then the medications, which name conditions. After each phase it looks
 * anew at what the user has left to send, and at what the server holds: a deletion must not follow the item that
 * replaces it. Tells whether there was anything to send.
 */
export async function syncMeds(
  { myProfile }: AllRecords,
  store: RunStore,
  tried: MedsRun['tried'],
): Promise<StageResult> {
  let profile: Pick<ApiProfileRecord, 'content'> | undefined = myProfile;
  let secondSync = false;
  while (hasMedsToSend(store.getState(), tried)) {
    if (!profile) {
      profile = await fetchProfile(store.dispatch);
    } else if (profile.content) {
      leaveUnreadable(profile.content, store.getState(), tried);
      await sendPhase(listsOf(profile.content), { ...store, tried });
      profile = undefined;
      secondSync = true;
    } else {
      // A server that tells nothing of its medications might get them twice. The next run asks again.
      const waiting = Object.values(untried(store.getState(), tried));
      for (const item of waiting.flat()) tried.add(item);
    }
  }
  return { secondSync };
}

/**
 * What only a newer app can read waits until this one is newer too: sent from here, it would take an older state. The
 * deletion of a medication needs nothing but its id.
 */
function leaveUnreadable({ unreadable }: ProfileContent, state: RootState, tried: MedsRun['tried']): void {
  const { deletedConditions, conditions, medications } = untried(state, tried);
  const waiting = [
    ...[...deletedConditions, ...conditions].filter(({ fid }) => unreadable?.condition.includes(fid)),
    ...medications.filter(({ nid }) => unreadable?.medications.includes(Number(nid))),
  ];
  waiting.forEach((item) => tried.add(item));
}

/** Sends what comes first of all that is waiting. */
function sendPhase(onServer: MedsOnServer, run: MedsRun): Promise<void> {
  const { deletedConditions, deletedMedications, conditions, medications } = untried(
    run.getState(),
    run.tried,
  );
  if (deletedConditions.length + deletedMedications.length > 0) {
    return sendDeletions({ condition: deletedConditions, medications: deletedMedications }, onServer, run);
  }
  return conditions.length > 0
    ? sendConditions(conditions, onServer, run)
    : sendMedications(medications, onServer, run);
}

function listsOf({ condition, medications }: ProfileContent): MedsOnServer {
  return { condition: condition ?? [], medications: (medications ?? []).map(withStandardUnit) };
}

async function fetchProfile(dispatch: AppDispatch): Promise<Pick<ApiProfileRecord, 'content'>> {
  const record = await dispatch(request('syncGetRecordPost', { type: 'user_profile_record' }));
  return record.record_type === 'user_profile_record' ? record : {};
}
