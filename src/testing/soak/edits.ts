import { addField, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import type { FieldType } from '@/modules/Fields/model';
import { isDuplicateMedication } from '@/modules/Meds/matching';
import type { Medication } from '@/modules/Meds/model';
import {
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
} from '@/modules/MedsEditor/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { deleteRecord } from '@/modules/Records/actions';
import type { DiaryRecord, PainRecord } from '@/modules/Records/model';
import * as user from '../server/diaryUser';
import type { TestPhone } from '../server/TestPhone';
import type { Dice } from './Dice';
import { conditionLabel, entryLabel, medicationLabel, valueLabel, valueLists } from './labels';
import type { Model, Thing, Write } from './Model';

/** Somebody who changes something on a phone, and tells the model. */
export interface Writer {
  readonly phone: TestPhone;
  readonly model: Model;
  readonly dice: Dice;
  /** No other phone is in use, so names may be used again without the model mistaking one thing for another. */
  readonly isAlone: boolean;
  readonly write: (seen: string | undefined, change: Partial<Write>) => Write;
  readonly show: (label: string, shows: boolean) => void;
}

export type Edit = (writer: Writer) => void;

/** A name that nothing has had, or one of a few that things take from each other. */
function nameFor(
  { dice, model, isAlone }: Writer,
  kind: string,
  taken: readonly (string | null | undefined)[],
): string {
  const isFree = (name: string) =>
    !taken.includes(name) && !model.orphaned.some((label) => `${label} `.startsWith(`${kind} ${name} `));
  const reused = isAlone && dice.chance(0.8) && dice.pick(['1', '2', '3', '4'].filter(isFree));
  return reused || String(dice.fresh());
}

function linked(model: Model, seen: string | undefined, labels: readonly string[]): Thing[] {
  const kept = seen === undefined ? [] : model.find(seen).links;
  return [...new Set([...kept, ...labels.map((label) => model.find(label).thing)])];
}

/** Ticks one more value or medication, or none. */
function choose({ phone, dice }: Writer, types: readonly FieldType[], stored?: DiaryRecord) {
  const value = dice.pick(user.ownValues(phone, dice.pick(types)!));
  const fields = { ...stored?.fields };
  const isTicked = Object.entries(fields).some(
    ([type, ids]) =>
      value &&
      valueLabel({ ...value, type: type as FieldType }) === valueLabel(value) &&
      ids.includes(value.id),
  );
  if (!value || isTicked) return { fields, labels: [] };
  return {
    fields: { ...fields, [value.type]: [...(fields[value.type] ?? []), value.id] },
    labels: [valueLabel(value)],
  };
}

function noteEntry(writer: Writer, note: string, labels: readonly string[], stored?: DiaryRecord): Write {
  const { phone, model, write } = writer;
  const seen = stored && entryLabel(stored);
  const stamp = phone.state.records.list.find((entry) => entry.note === note)!.localUpdated;
  return write(seen, { label: entryLabel({ note }), links: linked(model, seen, labels), stamp });
}

function saveRecord(writer: Writer, stored?: PainRecord): void {
  const { phone, dice } = writer;
  const { fields, labels } = choose(writer, ['symptom', 'alleviating_factor', 'ineffective_factor'], stored);
  const taken = dice.chance(0.5) ? dice.pick(selectMedications(phone.state)) : undefined;
  const typeOfMedication = dice.pick(['alleviating', 'ineffective', 'aggravating'] as const)!;
  const medications = { ...stored?.medications, ...(taken && { [taken.nid]: { typeOfMedication } }) };
  const note = String(dice.fresh());
  user.writeRecord(phone, { note, severity: dice.below(11), fields, medications }, stored);
  noteEntry(writer, note, taken ? [...labels, medicationLabel(taken)] : labels, stored);
}

function pickEntry({ phone, model, dice }: Writer): DiaryRecord | undefined {
  return dice.pick(
    phone.state.records.list.filter((entry) => model.mustAgreeOn(entryLabel(entry))).slice(-6),
  );
}

const addReflection: Edit = (writer) => {
  const { phone, dice } = writer;
  const { fields, labels } = choose(writer, ['meaningful_activities']);
  const note = String(dice.fresh());
  // Phones meet on a few days; each of the others gets one reflection.
  const shared = dice.chance(0.2);
  const recordTime = user.evening(shared ? dice.below(40) : Number(note));
  if (phone.state.records.list.some((entry) => entry.recordTime === recordTime)) return;
  user.writeReflection(phone, { note, recordTime, score: dice.below(11), fields });
  noteEntry(writer, note, labels).thing.isExempt = shared;
};

const editEntry: Edit = (writer) => {
  const stored = pickEntry(writer);
  if (stored?.type === 'PainRecord') return saveRecord(writer, stored);
  if (!stored) return;
  const { fields, labels } = choose(writer, ['meaningful_activities'], stored);
  const note = String(writer.dice.fresh());
  user.writeReflection(writer.phone, { note, fields }, stored);
  noteEntry(writer, note, labels, stored);
};

const deleteEntry: Edit = (writer) => {
  const stored = pickEntry(writer);
  if (!stored) return;
  void writer.phone.dispatch(deleteRecord(stored));
  writer.write(entryLabel(stored), {});
};

const changeValue: Edit = (writer) => {
  const { phone, dice, write } = writer;
  const type = dice.pick(valueLists)!;
  const values = user.ownValues(phone, type);
  const name = nameFor(
    writer,
    type,
    values.map((value) => value.name),
  );
  const stored = dice.chance(values.length / 4) ? dice.pick(values) : undefined;
  if (stored && dice.chance(0.4)) {
    void phone.dispatch(deleteField(type, stored.id));
    write(valueLabel(stored), {});
    return;
  }
  void phone.dispatch(stored ? editField(type, stored.id, name) : addField(type, name));
  write(stored && valueLabel(stored), { label: valueLabel({ type, name }) });
};

/** On built-in values and medications the phones only have to agree. */
const hideValue: Edit = ({ phone, dice, show }) => {
  const item = dice.pick(user.liveValues(phone, dice.pick(valueLists)!).slice(-5));
  if (!item) return;
  phone.dispatch(changeShow(item.type, item.id, !item.show));
  if (!item.systemDefault && !item.isMedication) show(valueLabel(item), !item.show);
};

const changeMedication: Edit = (writer) => {
  const { phone, model, dice, write } = writer;
  const medications = selectMedications(phone.state);
  const stored = dice.chance(medications.length / 4) ? dice.pick(medications) : undefined;
  const seen = stored && medicationLabel(stored);
  if (stored && dice.chance(0.3)) {
    void phone.dispatch(deleteMedicationOfflineMeds(stored.nid));
    write(seen, {});
    return;
  }

  const dosage_units = dice.pick(['tablets', 'capsules'])!;
  const taken = medications
    .filter((other) => other.dosage_units === dosage_units)
    .map(({ strength }) => strength);
  const condition = dice.pick(selectPainConditions(phone.state));
  const changes: Partial<Medication> = {
    ...((!stored || dice.chance(0.6)) && { dosage_units, strength: nameFor(writer, 'medication', taken) }),
    dosage: [{ value: String(dice.fresh()), frequency_info: { frequency: 'daily' } }],
    purpose: [...new Set([...(stored?.purpose ?? []), ...(condition ? [condition.fid] : [])])],
  };
  // A profile that is loaded before an add is answered shows the medication twice, and the app refuses this edit.
  const isTwin = (other: Medication) =>
    stored && other !== stored && isDuplicateMedication(other, { ...stored, ...changes });
  if (medications.some(isTwin)) return;
  if (stored) void phone.dispatch(editMedicationOfflineMeds({ ...stored, ...changes }));
  else void user.addMedication(phone, changes);
  const links = linked(model, seen, condition ? [conditionLabel(condition)] : []);
  write(seen, { label: medicationLabel({ ...stored, ...changes }), links });
};

const changeCondition: Edit = (writer) => {
  const { phone, model, dice, isAlone, write } = writer;
  const conditions = selectPainConditions(phone.state);
  const stored = dice.chance(conditions.length / 3) ? dice.pick(conditions) : undefined;
  const seen = stored && conditionLabel(stored);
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
    user.editCondition(phone, stored, { diagnosed });
    write(seen, { label: conditionLabel({ ...stored, diagnosed }) });
  } else {
    const takenForIt = selectMedications(phone.state).filter(({ purpose }) => purpose?.includes(stored.fid));
    for (const medication of isAlone ? [] : takenForIt)
      model.find(medicationLabel(medication)).thing.mayGain.push(model.find(seen!).thing);
    user.editCondition(phone, stored, named);
    write(seen, { label: conditionLabel(named), removes: true });
  }
};

/** The changes for which the server keeps no versions. */
export const unversionedEdits = [changeValue, changeMedication, changeCondition];

export const edits: readonly (readonly [weight: number, Edit])[] = [
  [3, saveRecord],
  [1, addReflection],
  [5, editEntry],
  [2, deleteEntry],
  [7, changeValue],
  [2, hideValue],
  [5, changeMedication],
  [4, changeCondition],
];
