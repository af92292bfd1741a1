import {
  listOf,
  matching,
  nullable,
  numeric,
  object,
  oneOf,
  orElse,
  type Shape,
  type Shapes,
  text,
  wrong,
} from '@/core/persistence/shape';
import { getDefaultFields } from './defaults';
import {
  type FieldItem,
  type FieldList,
  FIELDS_ALL,
  type FieldsState,
  type FieldType,
  twinOf,
  withTwin,
} from './model';

/** No list is this long; a higher id is damage, and slots up to it would fill the memory. */
const idLimit = 100_000;

const isId = (id: unknown): id is number => Number.isInteger(id) && Number(id) >= 0 && Number(id) < idLimit;

const look = object({ name: text, position: numeric });

/** A list with each item at the slot that its id names, which is where entries look for it. */
function valueList(type: FieldType): Shape {
  const members = {
    id: matching(isId),
    name: nullable(text),
    synced: look,
    // Older builds kept a text here.
    sent_over: (value: unknown, onLoss: () => void) =>
      typeof value === 'string' ? undefined : look(value, onLoss),
    type: orElse(oneOf(type), type),
    position: orElse(numeric, 0),
    medication: nullable(listOf(object())),
    translations: nullable(listOf(object())),
  };
  const items = listOf(nullable(object(members, ['id'])));
  return (value, onLoss) => {
    const list = items(value, onLoss) as FieldList | typeof wrong;
    if (list === wrong || list.every((item, id) => !item || item.id === id)) return list;
    return placeById(list, onLoss);
  };
}

/** An id is there twice when a list that was unreadable for a while comes back beside its stand-in. */
function placeById(list: FieldList, onLoss: () => void): FieldList {
  const slots: (FieldItem | null)[] = [];
  for (const item of list) {
    if (!item) continue;
    const first = slots[item.id];
    if (first === undefined) slots[item.id] = item;
    else if (first?.name !== item.name) {
      // Nothing tells which of the two an entry means.
      slots[item.id] = null;
      onLoss();
    }
  }
  return Array.from(slots, (item) => item ?? null);
}

export const fieldsShapes: Shapes = Object.fromEntries(FIELDS_ALL.map((type) => [type, valueList(type)]));

/** Fills the empty slots from another list, unless that names some value differently. */
function fillFrom(source: FieldList, list: FieldList, type: FieldType): FieldList {
  if (list.some((item, id) => item && source[id] && source[id].name !== item.name)) return list;
  const length = Math.max(list.length, source.length);
  return Array.from({ length }, (_, id) => list[id] ?? (source[id] ? { ...source[id], type } : null));
}

/** Gives damaged lists back what is known of them: from their twins, and their built-in values. */
export function refillLists(
  fields: FieldsState,
  damaged: readonly FieldType[],
  unread: readonly FieldType[],
): FieldsState {
  const lists = damaged.map((type) => {
    const twin = twinOf(type);
    const left = unread.includes(type) ? [] : fields[type];
    const withTwins = twin && !unread.includes(twin) ? fillFrom(fields[twin], left, type) : left;
    return [type, fillFrom(getDefaultFields()[type], withTwins, type)];
  });
  return { ...fields, ...Object.fromEntries(lists) };
}

type HeldIds = { readonly [Type in FieldType]?: readonly number[] };

/** Adds empty slots past the highest id still in use, so that no new value takes the id of a lost one. */
export function reserveSlots(fields: FieldsState, holders: readonly HeldIds[]): FieldsState {
  const lengthFor = (type: FieldType) => {
    let length = fields[type].length;
    for (let index = 0; index < holders.length; index++) {
      const ids = holders[index]![type];
      for (let place = 0; ids && place < ids.length; place++) {
        if (ids[place]! >= length && isId(Number(ids[place]))) length = Number(ids[place]) + 1;
      }
    }
    return length;
  };
  const lengths = new Map(FIELDS_ALL.map((type) => [type, lengthFor(type)]));
  const lists = FIELDS_ALL.map((type) => {
    const list = fields[type];
    const length = Math.max(...withTwin(type).map((each) => lengths.get(each)!));
    return [type, length === list.length ? list : Array.from({ length }, (_, id) => list[id] ?? null)];
  });
  return { ...fields, ...Object.fromEntries(lists) };
}
