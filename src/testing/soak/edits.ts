import { addField, changePositions, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import type { FieldType } from '@/modules/Fields/model';
import { selectMedications } from '@/modules/Profile/selectors';
import { deleteRecord } from '@/modules/Records/actions';
import type { DiaryRecord, PainRecord } from '@/modules/Records/model';
import * as user from '../server/diaryUser';
import { entryLabel, medicationLabel, valueLabel, valueLists } from './labels';
import { medsEdits, unversionedMedsEdits } from './medsEdits';
import type { Write } from './Model';
import { type Edit, linked, nameFor, type Writer } from './Writer';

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

/** Gives a list a new order. The phones only have to agree on it, but it must hide and show nothing. */
const arrangeValues: Edit = ({ phone, dice }) => {
  const values = user.ownValues(phone, dice.pick(valueLists)!);
  const moves = values.map(({ id }) => ({ id, position: dice.below(100) }));
  if (values[0]) phone.dispatch(changePositions(values[0].type, moves));
};

/** The changes for which the server keeps no versions. */
export const unversionedEdits = [changeValue, ...unversionedMedsEdits];

export const edits: readonly (readonly [weight: number, Edit])[] = [
  [3, saveRecord],
  [1, addReflection],
  [5, editEntry],
  [2, deleteEntry],
  [7, changeValue],
  [2, hideValue],
  [1, arrangeValues],
  ...medsEdits,
];
