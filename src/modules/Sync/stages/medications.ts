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

const lostMedicationCodes: readonly number[] = [ResultCode.medicationGone, ResultCode.medicationInvalid];

interface Reference {
  /** The server's medications, or this device's when the fetch brought no profile. */
  readonly medications: readonly Medication[];
  /** The server's in any case, if some of them are edited. */
  readonly onServer: readonly Medication[];
  /** The server's conditions, as far as they are known. */
  readonly knownFids?: ReadonlySet<number>;
}

/** Edits the medications that the server knows, and then adds the others or joins them with their equals. */
export async function sendMedications(
  unsent: readonly Medication[],
  reference: Reference,
  dispatch: AppDispatch,
): Promise<void> {
  const edits = unsent.filter((medication) => copyIn(reference.medications, medication));
  const others = unsent.filter((medication) => !edits.includes(medication));
  const unclaimed = reference.medications.filter((known) => Number(known.nid) > 0 && !copyIn(edits, known));

  await sendInOrder(edits, reference.onServer, (sent) => send(sent, sent, reference, dispatch), dispatch);
  await sendAll(others, (sent) => {
    const match = unclaimed.find((known) => isSameMedication(known, sent));
    return send(sent, match && joined(sent, match), reference, dispatch);
  });
}

/**
 * The server mostly hands a replaced condition's medications on by itself. What it lacks is added to its own copy:
 * this phone's may be older than another phone's edit.
 */
export function sendPurposes(
  unsent: readonly Medication[],
  onServer: readonly Medication[],
  knownFids: ReadonlySet<number>,
  dispatch: AppDispatch,
): Promise<void> {
  return sendAll(unsent, async (medication) => {
    const copy = copyIn(onServer, medication);
    if (copy && medication.new_purposes?.some((fid) => knownFids.has(fid) && !copy.purpose?.includes(fid))) {
      const purpose = mergePurposes(copy.purpose, medication.new_purposes);
      const call = dispatch(request('syncEditMedicationPost', toServer({ ...copy, purpose }, knownFids)));
      await unlessRefused(call, ResultCode.unknownMedication, ...lostMedicationCodes);
    }
    dispatch({ type: 'MARK_MEDS', payload: new Map([[medication, { new_purposes: undefined }]]) });
  });
}

export function copyIn(medications: readonly Medication[], { nid }: Medication): Medication | undefined {
  return medications.find((known) => Number(nid) > 0 && isSameValue(known.nid, nid));
}

/**
 * The server joins medications of one name, strength and form, and with them what the entries say. So an edit
 * that takes over what another medication was called waits for the edit of that one.
 */
async function sendInOrder(
  edits: readonly Medication[],
  onServer: readonly Medication[],
  sendEdit: (edit: Medication) => Promise<void>,
  dispatch: AppDispatch,
): Promise<void> {
  if (edits.length === 0) return;
  const taken = onServer.filter((known) => copyIn(edits, known));
  const blockerOf = (edit: Medication) =>
    taken.find((known) => !isSameValue(known.nid, edit.nid) && isDuplicateMedication(known, edit));
  const free = edits.filter((edit) => !blockerOf(edit));
  await sendAll(free, sendEdit);

  // Two have swapped what they are called: one steps aside, under a strength that reads the same.
  const aside = free.length === 0 ? blockerOf(edits[0]!) : undefined;
  if (aside)
    await dispatch(
      request('syncEditMedicationPost', toServer({ ...aside, strength: `${aside.strength ?? ''} ` })),
    );
  const waiting = edits.filter((edit) => !free.includes(edit));
  await sendInOrder(
    waiting,
    taken.filter((known) => known !== aside),
    sendEdit,
    dispatch,
  );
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
async function send(
  sent: Medication,
  edit: Medication | undefined,
  { knownFids }: Reference,
  dispatch: AppDispatch,
) {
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
    if (!lostMedicationCodes.includes(resultCodeOf(failure))) throw failure;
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
