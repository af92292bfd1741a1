import { addField, changePositions, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import * as user from '../server/diaryUser';
import { addRecord, addReflection, deleteEntry, editEntry, openEntry } from './entryEdits';
import { valueLabel, valueLists } from './labels';
import { medsEdits, unversionedMedsEdits } from './medsEdits';
import { type Edit, nameFor } from './Writer';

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
  [3, addRecord],
  [2, addReflection],
  [3, openEntry],
  [6, editEntry],
  [2, deleteEntry],
  [7, changeValue],
  [2, hideValue],
  [1, arrangeValues],
  ...medsEdits,
];
