import { trackAddMedication, trackGoal } from '@/core/reporting/tracking';
import { resultCodeOf } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import { request } from '@/core/server/request';
import type { AppDispatch } from '@/core/store/types';
import { editOfflineMedicationInFields } from '@/modules/Fields/actions';
import {
  isMedicationEdited,
  layMedicationEdits,
  repeatMedicationEdits,
  withoutFlags,
} from '@/modules/Meds/edits';
import {
  isAddedMedication,
  isDuplicateMedication,
  isSameValue,
  mergeDosages,
  mergePurposes,
} from '@/modules/Meds/matching';
import type { Medication } from '@/modules/Meds/model';
import { deleteMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { sendAll, unlessRefused } from './stage';
import { type MedsOnServer, type MedsRun, mergeInto, noteUploads, type Upload } from './unsentMeds';

const lostMedicationCodes: readonly number[] = [ResultCode.medicationGone, ResultCode.medicationInvalid];

/** Edits the medications that the server knows, and then adds the others. */
export async function sendMedications(
  unsent: readonly Medication[],
  onServer: MedsOnServer,
  run: MedsRun,
): Promise<void> {
  const { dispatch } = run;
  function follow(before: Medication, after: Medication) {
    followNid(before, after, dispatch);
    // Another phone has given it another name or strength.
    if (!isDuplicateMedication(before, after)) dispatch(editOfflineMedicationInFields(after));
  }
  const uploads = await noteUploads(planUploads(unsent, onServer), follow, run);
  const edits = uploads.filter(({ copy, version }) => copy && copy !== version);
  await sendInOrder(edits, onServer.medications, dispatch);
  await sendAll(
    uploads.filter(({ copy }) => !copy),
    (upload) => send(upload, dispatch),
  );
}

function planUploads(unsent: readonly Medication[], { medications, condition }: MedsOnServer) {
  const copies = matchCopies(unsent, medications);
  const knownFids = new Set(condition.map(({ fid }) => fid));
  return unsent.map((item): Upload<Medication> => {
    const copy = copies.get(item);
    if (!copy && isGone(item)) return { item, copy: item.synced, version: item.synced };
    // The server would join it with the one that takes over what it is still called there.
    const isInTheWay = copy && unsent.some((other) => other !== item && isDuplicateMedication(copy, other));
    const changed =
      isInTheWay && item.sent_over ? { ...item, synced: item.sent_over, sent_over: undefined } : item;
    const version = copy ? mergeInto(copy, changed, rules) : withoutFlags(item);
    return { item, copy, version: version === copy ? copy : complete(version, knownFids) };
  });
}

/** The server's copy of each item, by id or else by what it is called. No two items have the same copy. */
function matchCopies(unsent: readonly Medication[], onServer: readonly Medication[]) {
  const copies = new Map<Medication, Medication>();
  const matches: ((known: Medication, item: Medication) => boolean)[] = [
    (known, item) => isSameValue(known.nid, item.nid),
    // An add without an answer, which the user may have changed since.
    isAddedMedication,
    (known, item) => !isGone(item) && isDuplicateMedication(known, item),
  ];
  for (const isCopy of matches) {
    for (const item of unsent.filter((each) => !copies.has(each))) {
      const free = onServer.filter((known) => ![...copies.values()].includes(known));
      const copy = free.find((known) => isCopy(known, item));
      if (copy) copies.set(item, copy);
    }
  }
  return copies;
}

/** Another phone has deleted it, if the server lacks it, and here it has only followed a replaced condition since. */
function isGone(item: Medication): item is Medication & { readonly synced: Medication } {
  return !item.flag_created && item.synced !== undefined && !isMedicationEdited(item.synced, item);
}

const rules = {
  lay: layMedicationEdits,
  repeat: repeatMedicationEdits,
  join(medication: Medication, match: Medication): Medication {
    const { start_date, end_date } = medication.start_date || medication.end_date ? medication : match;
    return {
      // Only a newer app may know what else the other one says.
      ...match,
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
  },
};

/** As the server takes it: without half-entered dosages and purposes that it doesn't know. */
function complete(medication: Medication, knownFids: ReadonlySet<number>) {
  return {
    ...medication,
    dosage: medication.dosage?.filter(({ value }) => value !== null),
    purpose: medication.purpose?.filter((fid) => knownFids.has(fid)),
    take_as_value: medication.take_as_value || null,
  };
}

/**
 * The server joins medications of one name, strength and form, and with them what the entries say. So an edit
 * that takes over what another medication was called waits for the edit of that one.
 */
async function sendInOrder(
  edits: readonly Upload<Medication>[],
  onServer: readonly Medication[],
  dispatch: AppDispatch,
): Promise<void> {
  if (edits.length === 0) return;
  const taken = onServer.filter((known) => edits.some(({ version }) => isSameValue(version.nid, known.nid)));
  const blockerOf = ({ version }: Upload<Medication>) =>
    taken.find((known) => !isSameValue(known.nid, version.nid) && isDuplicateMedication(known, version));
  const free = edits.filter((edit) => !blockerOf(edit));
  await sendAll(free, (edit) => send(edit, dispatch));

  // Two have swapped what they are called: one steps aside, under a strength that reads the same.
  const aside = free.length === 0 ? blockerOf(edits[0]!) : undefined;
  if (aside) {
    const version = { ...aside, strength: `${aside.strength ?? ''} ` };
    await dispatch(request('syncEditMedicationPost', withNumbers(version)));
  }
  await sendInOrder(
    edits.filter((edit) => !free.includes(edit)),
    taken.filter((known) => known !== aside),
    dispatch,
  );
}

function withNumbers(medication: Medication) {
  return { ...medication, nid: Number(medication.nid), fid: Number(medication.fid) };
}

async function send({ item, copy, version }: Upload<Medication>, dispatch: AppDispatch): Promise<void> {
  const call = (operation: 'syncEditMedicationPost' | 'syncAddMedicationPost') =>
    unlessRefused(dispatch(request(operation, withNumbers(version))), ResultCode.unknownMedication);
  try {
    const edited = copy && (await call('syncEditMedicationPost'));
    const answer = edited ?? (await call('syncAddMedicationPost'));
    if (!answer) return;
    const { nid, fid = version.fid } = answer;
    dispatch({ type: 'EDIT_MEDICATION_SUCCESS', payload: { old_nid: item.nid, nid, fid } });
    followNid(item, { nid }, dispatch);
    if (edited) return;
    trackGoal('Add Medication');
    trackAddMedication();
  } catch (failure) {
    if (!lostMedicationCodes.includes(resultCodeOf(failure))) throw failure;
    await dispatch(deleteMedicationOfflineMeds(item.nid));
  }
}

/** Whatever names the medication follows it to its new id. */
function followNid(
  { nid: old_nid }: Medication,
  { nid }: Pick<Medication, 'nid'>,
  dispatch: AppDispatch,
): void {
  if (isSameValue(old_nid, nid)) return;
  dispatch({ type: 'MED_NID_CHANGED', payload: { old_nid, nid }, shouldFilter: true });
}
