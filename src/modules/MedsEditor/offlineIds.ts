/*
 * Works out ids that are still free for items made on the device. The id counts up, while fid and
 * nid count down below zero. heldIds gathers what the state holds, and each counter is then pushed
 * past any held value it would run into.
 */
import type { RootState } from '@/core/store/types';
import { FACTOR_FIELDS } from '@/modules/Fields/model';
import type { MedicationId, OfflineIds } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';

type Holders = Pick<RootState, 'meds' | 'profile' | 'fields' | 'records'>;
/**
 * Number() turns null into 0 and undefined into NaN. Neither reaches a counter that has started at
 * 1 or -1, so missing ids have no effect.
 */
type HeldId = MedicationId | null | undefined;

/**
 * The next ids for something new on this device. The counters alone don't tell: they start again after a sync,
 * while an item made during that sync still holds its offline id.
 */
export function nextOfflineIds(state: Holders): OfflineIds {
  const { offline_id, offline_fid, offline_nid } = state.meds;
  const { ids, fids, nids } = heldIds(state);
  return {
    id: ids.reduce<number>((next, id) => (Number(id) >= next ? Number(id) + 1 : next), offline_id),
    fid: below(fids, offline_fid),
    nid: below(nids, offline_nid),
  };
}

/** Takes the furthest value of each counter, so that no id is reused. */
export function furthestIds(a: OfflineIds, b: OfflineIds): OfflineIds {
  // For example, 3, -2, -5 and 2, -4, -1 give 3, -4, -5.
  return { id: Math.max(a.id, b.id), fid: Math.min(a.fid, b.fid), nid: Math.min(a.nid, b.nid) };
}

/**
 * With the counter at -1 and -3, 12 and null held, -3 moves it to -4; 12 and null are passed over.
 */
function below(held: readonly HeldId[], counter: number): number {
  return held.reduce<number>((next, id) => (Number(id) <= next ? Number(id) - 1 : next), counter);
}

/**
 * A new place that stores one of these ids must be added here, or the id could be given out twice.
 */
function heldIds(state: Holders): { ids: HeldId[]; fids: HeldId[]; nids: HeldId[] } {
  const { meds, fields, records } = state;
  const editedMedication = meds.temporary_medication_info?.data;
  const editedCondition = meds.temporary_pain_condition_info?.data;
  const medications = [
    ...selectMedications(state),
    ...(meds.deleted?.medications ?? []),
    ...(editedMedication ? [editedMedication] : []),
  ];
  // A condition can hold two fids, and a medication's purposes are fids as well, so all of them
  // count.
  const conditions = [
    ...selectPainConditions(state),
    ...(meds.deleted?.condition ?? []),
    ...(editedCondition ? [editedCondition] : []),
  ];
  // flatMap accepts a field with a list as well as one with a single factor, and an empty one is
  // skipped by the optional chaining further down.
  const factors = FACTOR_FIELDS.flatMap((type) => fields[type]);
  const entries = [...records.list, ...records.deleted, records.current.record];
  return {
    ids: medications.map(({ id }) => id),
    fids: [
      ...conditions.flatMap(({ fid, original_fid }) => [fid, original_fid]),
      ...medications.flatMap(({ fid, purpose = [] }) => [fid, ...purpose]),
      ...factors.map((factor) => factor?.fid),
    ],
    nids: [
      ...medications.map(({ nid }) => nid),
      ...factors.flatMap((factor) => factor?.medication?.map(({ nid }) => nid) ?? []),
      ...entries.flatMap((entry) => (entry?.type === 'PainRecord' ? Object.keys(entry.medications) : [])),
    ],
  };
}
