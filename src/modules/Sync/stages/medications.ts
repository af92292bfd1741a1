import { trackAddMedication, trackGoal } from '@/core/reporting/tracking';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import {
  isDuplicateMedication,
  isSameMedication,
  isSameValue,
  mergeDosages,
  mergePurposes,
} from '@/modules/Meds/matching';
import type { Medication } from '@/modules/Meds/model';
import { deleteMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { sendAll, unlessRefused, withoutFlags } from './stage';

interface Reference {
  /** The server's medications, or this device's when the fetch brought no profile. */
  readonly medications: readonly Medication[];
  readonly isFetched: boolean;
  /** The server's conditions, as far as they are known. */
  readonly knownFids?: ReadonlySet<number>;
}

/**
 * Adds or edits each medication. The server joins medications that have one name, strength and form, so one
 * that takes over what another was called is sent after the edit of that other.
 */
export async function sendMedications(
  unsent: readonly Medication[],
  reference: Reference,
  dispatch: AppDispatch,
): Promise<void> {
  const copyIn = (medications: readonly Medication[], { nid }: Medication) =>
    medications.find((known) => Number(nid) > 0 && isSameValue(known.nid, nid));
  let edits = unsent.filter((medication) => copyIn(reference.medications, medication));
  const others = unsent.filter((medication) => !edits.includes(medication));
  const unclaimed = reference.medications.filter((known) => Number(known.nid) > 0 && !copyIn(edits, known));

  const before = reference.isFetched || edits.length < 2 ? reference.medications : await fetchMedications(dispatch);
  while (edits.length > 0) {
    const inTheWay = (other: Medication, edit: Medication) =>
      other !== edit && isDuplicateMedication(copyIn(before, other) ?? other, edit);
    const free = edits.filter((edit) => !edits.some((other) => inTheWay(other, edit)));
    const round = free.length > 0 ? free : edits;
    await sendAll(round, (sent) => send(sent, sent, reference, dispatch));
    edits = edits.filter((edit) => !round.includes(edit));
  }
  await sendAll(others, (sent) => {
    const match = unclaimed.find((known) => isSameMedication(known, sent));
    return send(sent, match && joined(sent, match), reference, dispatch);
  });
}

async function fetchMedications(dispatch: AppDispatch): Promise<readonly Medication[]> {
  const record = await dispatch(request('syncGetRecordPost', { type: 'user_profile_record' }));
  return (record.record_type === 'user_profile_record' && record.content?.medications) || [];
}

/** Two entries of one medication become one that holds what either says. */
function joined(medication: Medication, match: Medication): Medication {
  const { start_date, end_date } = medication.start_date || medication.end_date ? medication : match;
  return {
    ...medication,
    nid: match.nid,
    fid: match.fid,
    purpose: mergePurposes(medication.purpose, match.purpose),
    dosage: mergeDosages(medication.dosage, match.dosage),
    start_date,
    end_date,
    med_notes: medication.med_notes || match.med_notes,
    special_instructions: medication.special_instructions || match.special_instructions,
    take_as_value: medication.take_as_value || match.take_as_value,
  };
}

/** Sends `edit` in place of the server's copy; without one, the medication is added. */
async function send(sent: Medication, edit: Medication | undefined, { knownFids }: Reference, dispatch: AppDispatch) {
  const medication = toServer(edit ?? sent, knownFids);
  const call = (operation: 'syncEditMedicationPost' | 'syncAddMedicationPost') =>
    unlessRefused(dispatch(request(operation, medication)), ResultCode.unknownMedication);
  try {
    const edited = edit && (await call('syncEditMedicationPost'));
    const answer = edited ?? (await call('syncAddMedicationPost'));
    if (!answer) return;
    const { nid, fid = medication.fid } = answer;
    dispatch({ type: 'EDIT_MEDICATION_SUCCESS', payload: { ...medication, nid, fid }, sent });
    dispatch({ type: 'MED_NID_CHANGED', payload: { old_nid: sent.nid, nid }, shouldFilter: true });
    if (edited) return;
    trackGoal('Add Medication');
    trackAddMedication();
  } catch (failure) {
    const code = resultCodeOf(failure);
    if (code !== ResultCode.medicationGone && code !== ResultCode.medicationInvalid) throw failure;
    await dispatch(deleteMedicationOfflineMeds(medication.nid));
  }
}

function toServer(medication: Medication, knownFids?: ReadonlySet<number>) {
  return {
    ...withoutFlags(medication),
    nid: Number(medication.nid),
    fid: Number(medication.fid),
    dosage: medication.dosage?.filter(({ value }) => value !== null),
    purpose: medication.purpose?.filter((fid) => knownFids?.has(fid) ?? fid > 0),
    take_as_value: medication.take_as_value || null,
  };
}
