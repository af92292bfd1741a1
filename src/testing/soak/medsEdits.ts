/*
 * Random steps that change medications and pain conditions, either directly or through the app's
 * editors. Each step picks something from the phone's state, dispatches the change and reports it
 * under the label the thing had before. Changes to a label go through `write`, changes to notes
 * and dates outside the label through `writeFacts`. The editor steps work in two rounds: one loads
 * a thing into the phone's state, and a later one changes and saves it.
 */
import { isSameValue } from '@/modules/Meds/matching';
import type { Medication } from '@/modules/Meds/model';
import {
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
  toggleShowPainConditionOfflineMeds,
} from '@/modules/MedsEditor/actions';
import { loadCondition, loadMedication } from '@/modules/MedsEditor/loadStored';
import { closeSaved, saveCondition, saveMedication } from '@/modules/MedsEditor/saving';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import * as user from '../server/diaryUser';
import { conditionFacts, conditionLabel, medicationFacts, medicationLabel } from './labels';
import { type Edit, linked, nameFor } from './Writer';

const changeMedication: Edit = (writer) => {
  const { phone, model, dice, write } = writer;
  const medications = selectMedications(phone.state);
  // The more there are, the likelier an old one is changed: none always leads to adding, two give
  // a chance of 0.5, and four or more never add.
  const stored = dice.chance(medications.length / 4) ? dice.pick(medications) : undefined;
  const seen = stored && medicationLabel(stored);
  if (stored && dice.chance(0.3)) {
    void phone.dispatch(deleteMedicationOfflineMeds(stored.nid));
    write(seen, {});
    return;
  }

  const dosage_units = dice.pick(['tablets', 'capsules'])!;
  // Strengths are compared within one unit only, so 2 tablets and 2 capsules may exist side by
  // side.
  const taken = medications
    .filter((other) => other.dosage_units === dosage_units)
    .map(({ strength }) => strength);
  const condition = dice.pick(selectPainConditions(phone.state));
  // An edit may keep unit and strength, but the dose is always drawn anew, so the label changes
  // anyway. Purposes are only added, and the set keeps a condition from being listed twice.
  const changes: Partial<Medication> = {
    ...((!stored || dice.chance(0.6)) && { dosage_units, strength: nameFor(writer, 'medication', taken) }),
    dosage: [{ value: String(dice.fresh()), frequency_info: { frequency: 'daily' } }],
    purpose: [...new Set([...(stored?.purpose ?? []), ...(condition ? [condition.fid] : [])])],
  };
  if (stored) void phone.dispatch(editMedicationOfflineMeds({ ...stored, ...changes }));
  else void user.addMedication(phone, changes);
  // The model keeps the links it knew for the old label and gains the picked condition, matching
  // the purposes above.
  const links = linked(model, seen, condition ? [conditionLabel(condition)] : []);
  write(seen, { label: medicationLabel({ ...stored, ...changes }), links });
};

const changeCondition: Edit = (writer) => {
  const { phone, model, dice, isAlone, write } = writer;
  const conditions = selectPainConditions(phone.state);
  const stored = dice.chance(conditions.length / 3) ? dice.pick(conditions) : undefined;
  const seen = stored && conditionLabel(stored);
  // Undated conditions of one name would share the label "condition 1, undated". With other phones
  // in use a fresh date keeps them apart.
  const diagnosed = isAlone && dice.chance(0.3) ? null : `01-Jan-${dice.fresh()}`;
  const value = nameFor(
    writer,
    'condition',
    conditions.map((condition) => condition.value),
  );
  // The first two names stand for conditions of the catalog.
  const named = { value, diagnosed, fid: Number(value) <= 2 ? Number(value) : null };

  if (!stored) {
    user.addCondition(phone, named);
    write(undefined, { label: conditionLabel(named) });
  } else if (dice.chance(0.3)) {
    void phone.dispatch(deletePainConditionOfflineMeds(stored.fid));
    write(seen, {});
  } else if (dice.chance(0.5)) {
    // Only the date changes here, so the condition keeps its name and `fid`, and the write removes
    // nothing.
    user.editCondition(phone, stored, { diagnosed });
    write(seen, { label: conditionLabel({ ...stored, diagnosed }) });
  } else {
    // Collected before the edit, while the stored `fid` still leads to the medications taken for
    // this condition. With other phones in use, the model is told that each of them may gain the
    // old condition.
    const takenForIt = selectMedications(phone.state).filter(({ purpose }) => purpose?.includes(stored.fid));
    for (const medication of isAlone ? [] : takenForIt)
      model.find(medicationLabel(medication)).thing.mayGain.push(model.find(seen!).thing);
    user.editCondition(phone, stored, named);
    // `removes` marks that the old condition gives way to another one. `factFaults` then skips the
    // facts of this thing.
    write(seen, { label: conditionLabel(named), removes: true });
  }
};

/** Changes no dose and no purpose, so those from other phones have to stay. */
const noteOnMedication: Edit = ({ phone, dice, isAlone, writeFacts }) => {
  const stored = dice.pick(selectMedications(phone.state));
  if (!stored) return;
  // Clearing a note is left to a phone that is alone; otherwise each note is a fresh text.
  const med_notes = isAlone && dice.chance(0.2) ? null : `note ${dice.fresh()}`;
  const changes = dice.chance(0.5) ? { med_notes } : { start_date: `01-Jan-${dice.fresh()}` };
  void phone.dispatch(editMedicationOfflineMeds({ ...stored, ...changes }));
  // Neither the note nor the start date is part of the label, so the same label holds before and
  // after.
  writeFacts(medicationLabel(stored), medicationFacts(stored), medicationFacts({ ...stored, ...changes }));
};

const dateSymptom: Edit = ({ phone, dice, isAlone, writeFacts }) => {
  const stored = dice.pick(selectPainConditions(phone.state));
  if (!stored) return;
  const changes = { first_symptom: isAlone && dice.chance(0.2) ? null : `01-Jan-${dice.fresh()}` };
  user.editCondition(phone, stored, changes);
  writeFacts(conditionLabel(stored), conditionFacts(stored), conditionFacts({ ...stored, ...changes }));
};

const hideCondition: Edit = ({ phone, dice, show }) => {
  const stored = dice.pick(selectPainConditions(phone.state));
  if (!stored) return;
  phone.dispatch(toggleShowPainConditionOfflineMeds(stored.fid));
  // `stored` is the condition from before the toggle, so an `isShow` of 0 there means that it
  // shows now.
  show(conditionLabel(stored), stored.isShow === 0);
};

/** Opens a medication or, when one has been open for a while, changes and saves it. */
const workInMedicationEditor: Edit = (writer) => {
  const { phone, dice, model, write, writeFacts } = writer;
  const open = phone.state.meds.temporary_medication_info?.data;
  // Searches by the `nid` of the editor as it was at the start of the step, so it still finds the
  // medication after the editor is closed.
  const find = () => selectMedications(phone.state).find(({ nid }) => isSameValue(nid, open?.nid));
  const stored = find();
  // With no editor open, or its medication gone from the list, this step only opens one. The
  // change waits for a later step, and syncs can come in between.
  if (!open || !stored) {
    const next = dice.pick(selectMedications(phone.state));
    if (next) phone.dispatch(loadMedication(next.nid, null));
    return;
  }
  const changesDose = dice.chance(0.4);
  if (changesDose) {
    const dosage = { value: String(dice.fresh()), frequency_info: { frequency: 'daily' } } as const;
    // Index 0 is the dose that the label shows, which is why this branch ends in `write` and the
    // other in `writeFacts`.
    phone.dispatch({ type: 'EDIT_TEMPORARY_MEDICATION_EDIT_DOSAGE', payload: { dosage_index: 0, dosage } });
  } else {
    phone.dispatch({ type: 'EDIT_TEMPORARY_MEDICATION_MED_NOTES', payload: `note ${dice.fresh()}` });
  }
  void phone.dispatch(saveMedication());
  phone.dispatch(closeSaved('medication'));
  const saved = find()!;
  // The same object means that the save stored nothing new, so the model must not hear of a
  // change.
  if (saved === stored) return;
  const seen = medicationLabel(stored);
  if (changesDose) write(seen, { label: medicationLabel(saved), links: linked(model, seen, []) });
  else writeFacts(seen, medicationFacts(stored), medicationFacts(saved));
};

const workInConditionEditor: Edit = ({ phone, dice, writeFacts }) => {
  const open = phone.state.meds.temporary_pain_condition_info?.data;
  const stored = selectPainConditions(phone.state).find(({ fid }) => fid === open?.fid);
  if (!open || !stored) {
    const next = dice.pick(selectPainConditions(phone.state));
    if (next) phone.dispatch(loadCondition(next.fid, null));
    return;
  }
  const first_symptom = `01-Jan-${dice.fresh()}`;
  // The date of diagnosis is passed on as the editor holds it, so that only the first symptom
  // differs.
  const payload = { diagnosed: open.diagnosed, first_symptom };
  phone.dispatch({ type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO', payload });
  void phone.dispatch(saveCondition());
  phone.dispatch(closeSaved('pain_condition'));
  writeFacts(conditionLabel(stored), conditionFacts(stored), conditionFacts({ ...stored, first_symptom }));
};

export const unversionedMedsEdits = [changeMedication, changeCondition, noteOnMedication];

/**
 * `edits` spreads these into its own list, so the weights count against the sum of both: 26 there
 * and 22 here give `changeMedication` 5 in 48.
 */
export const medsEdits: readonly (readonly [weight: number, Edit])[] = [
  [5, changeMedication],
  [4, changeCondition],
  [3, noteOnMedication],
  [3, dateSymptom],
  [2, hideCondition],
  [3, workInMedicationEditor],
  [2, workInConditionEditor],
];
