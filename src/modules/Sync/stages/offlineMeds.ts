import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch, RootState } from '@/core/store/types';
import { isSameValue } from '@/modules/Meds/matching';
import { isEdited, isUnsent, type Medication, type PainCondition } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { AllRecords } from '../allRecords';
import { sendConditions } from './conditions';
import {
  dropOvertakenChanges,
  identifyDeletions,
  lacksNote,
  type MedsOnServer,
  needsNote,
  noteChanges,
} from './editsInDoubt';
import { sendMedications, sendPurposes } from './medications';
import { type RunStore, sendAll, type StageResult, unlessRefused } from './stage';

/** What a run has taken up. One that the server refuses stays unsent, and waits for the next run. */
export type Tried = Set<Medication | PainCondition>;

function untried(state: RootState, tried: Tried) {
  const isNew = (item: Medication | PainCondition) => !tried.has(item);
  return {
    deletedConditions: (state.meds.deleted?.condition ?? []).filter(isNew),
    deletedMedications: (state.meds.deleted?.medications ?? []).filter(isNew),
    conditions: selectPainConditions(state).filter(isEdited).filter(isNew),
    medications: selectMedications(state).filter(isEdited).filter(isNew),
  };
}

function hasAny(groups: Record<string, readonly unknown[]>): boolean {
  return Object.values(groups).some((items) => items.length > 0);
}

/** The medications that have only followed a replaced condition. */
function untriedPurposes(state: RootState, tried: Tried): Medication[] {
  return selectMedications(state).filter((item) => isUnsent(item) && !isEdited(item) && !tried.has(item));
}

export function hasMedsToSend(state: RootState, tried: Tried): boolean {
  return hasAny({ ...untried(state, tried), purposes: untriedPurposes(state, tried) });
}

/**
 * Sends the deletions, then the conditions, then the medications, which name conditions. When the user gives an
 * earlier phase new work, the later ones wait for the next pass: a deletion must not follow the item that
 * replaces it. Purposes get a pass of their own, whose fetch shows what the conditions have left to do.
 */
export async function syncOfflineMedicationsAndPainConditions(
  server: AllRecords,
  store: RunStore,
  tried: Tried,
): Promise<StageResult> {
  const { dispatch, getState } = store;
  function takeUp<Item extends Medication | PainCondition>(items: readonly Item[]) {
    items.forEach((item) => tried.add(item));
    return items;
  }
  identifyDeletions(server, store);
  if (dropOvertakenChanges(server, store)) return { secondSync: true };
  const first = untried(getState(), tried);
  const purposes = untriedPurposes(getState(), tried);
  if (server.myProfile && !server.myProfile.content)
    Object.values({ ...first, purposes }).forEach((items) => takeUp<Medication | PainCondition>(items));
  if (!hasMedsToSend(getState(), tried)) return { secondSync: false };

  const fetched = server.myProfile?.content;
  let profile: Partial<MedsOnServer> | undefined = fetched;
  const loadProfile = async () => (profile ??= await fetchMeds(dispatch));

  if (!hasAny(first)) {
    const { condition, medications } = await loadProfile();
    const knownFids = new Set(condition?.map(({ fid }) => fid));
    await sendPurposes(takeUp(purposes), medications ?? [], knownFids, dispatch);
    return { secondSync: true };
  }

  const knownDeletions = first.deletedConditions.filter(({ fid }) => fid > 0);
  if (knownDeletions.length > 0) {
    const condition = (await loadProfile()).condition ?? [];
    await noteChanges(knownDeletions, { condition, medications: [] }, dispatch);
  }
  await sendAll(takeUp(first.deletedConditions), (condition) => deleteCondition(condition, dispatch));
  await sendAll(takeUp(first.deletedMedications), (medication) => deleteMedication(medication, dispatch));

  const waiting = untried(getState(), tried);
  const changes = [...waiting.conditions, ...waiting.medications].filter(needsNote);
  // What was just deleted, or is about to be, is no match for anything.
  const deletedConditions = [...first.deletedConditions, ...waiting.deletedConditions];
  const withoutDeleted = (meds: Partial<MedsOnServer>): MedsOnServer => ({
    condition: (meds.condition ?? []).filter(
      ({ fid }) => !deletedConditions.some((each) => each.fid === fid),
    ),
    medications: (meds.medications ?? []).filter(
      ({ nid }) => !first.deletedMedications.some((each) => isSameValue(each.nid, nid)),
    ),
  });
  const onServer = withoutDeleted(changes.length > 0 ? await loadProfile() : {});
  if (changes.length > 0) await noteChanges(changes, onServer, dispatch);

  // Read only now: an item must not be joined with what it was before the user's last change.
  const { condition: conditions, medications } = withoutDeleted(fetched ?? getState().profile.content);
  const second = untried(getState(), tried);
  if (second.deletedConditions.length + second.deletedMedications.length > 0) return { secondSync: true };
  if (second.conditions.some(lacksNote)) return { secondSync: true };
  const stored = await sendConditions(takeUp(second.conditions), conditions, dispatch);

  const { medications: unsent, ...earlier } = untried(getState(), tried);
  if (hasAny(earlier)) return { secondSync: true };
  if (unsent.some(lacksNote)) return { secondSync: true };
  const knownFids = fetched?.condition && new Set([...conditions.map(({ fid }) => fid), ...stored]);
  await sendMedications(takeUp(unsent), { medications, onServer: onServer.medications, knownFids }, dispatch);
  return { secondSync: true };
}

async function fetchMeds(dispatch: AppDispatch): Promise<Partial<MedsOnServer>> {
  const record = await dispatch(request('syncGetRecordPost', { type: 'user_profile_record' }));
  return (record.record_type === 'user_profile_record' && record.content) || {};
}

async function deleteCondition({ fid }: PainCondition, dispatch: AppDispatch): Promise<void> {
  if (fid > 0) {
    const call = dispatch(request('syncDeleteConditionPost', { fid }));
    await unlessRefused(call, ResultCode.conditionRefused, ResultCode.unknownCondition);
  }
  dispatch({ type: 'REMOVE_DELETED_PAIN_CONDITION', payload: fid });
}

async function deleteMedication({ nid }: Medication, dispatch: AppDispatch): Promise<void> {
  if (Number(nid) > 0) {
    const call = dispatch(request('syncDeleteMedicationPost', { nid: Number(nid) }));
    await unlessRefused(call, ResultCode.unknownMedication);
  }
  dispatch({ type: 'REMOVE_DELETED_MEDICATION', payload: nid });
}
