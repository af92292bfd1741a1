/*
 * Answers store actions with the next state of the diary's value lists: the user's edits, changes
 * to offline medications and the steps of a sync. An item's id is also its index in the list, so
 * code here marks an item as deleted or puts null in its slot, and doesn't shorten the array. The
 * user's edits reach a list and its twin through place, or through changeItems called with both
 * types. Flags and the remembered synced look on an item tell what still has to be sent, while
 * reduceServer and unsendValues compare the lists with the server's.
 */
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import { getDefaultFields } from './defaults';
import { clearSentFlags, reduceServer } from './merge';
import {
  type DefaultField,
  FACTOR_FIELDS,
  type FactorMedication,
  type FieldItem,
  type FieldList,
  type FieldsState,
  type FieldType,
  isFieldType,
  type NewMedicationFactor,
  noFlags,
  withTwin,
} from './model';
import { unsendValues } from './unsendValues';
import { asChanged } from './unsent';

export const FieldsReducer: SliceReducer<FieldsState> = (state = getDefaultFields(), action) => {
  if (isLogout(action)) return getDefaultFields();
  switch (action.type) {
    case 'ADD_FIELD': {
      const { fieldType, fieldName } = action.payload;
      return isFieldType(fieldType) ? addValue(state, fieldType, fieldName) : state;
    }
    case 'EDIT_FIELD': {
      const { fieldType, fieldId, fieldName } = action.payload;
      // An unknown list, an id past the end and an empty slot all give nothing here, and the state
      // stays the same object.
      const item = state[fieldType]?.[fieldId];
      if (!item) return state;
      // A value that the server doesn't have yet goes up under its new name anyway.
      const flag_updated = !item.flag_created || item.flag_updated;
      return place(state, asChanged(item, { name: fieldName, flag_updated }));
    }
    case 'DELETE_FIELD': {
      const { fieldType, fieldId } = action.payload;
      // An item that is already deleted comes back as it is, so deleting it again doesn't flag it
      // a second time.
      return changeItems(state, withTwin(fieldType), (item) =>
        item.id === fieldId && !item.deleted ? deleteItem(item) : item,
      );
    }
    case 'CHANGE_SHOW': {
      const { fieldType, fieldId, show } = action.payload;
      // Stored as 1 or 0, although addValue writes true; lookOf brings both to the same form
      // before looks are compared.
      return changeItems(state, withTwin(fieldType), (item) =>
        item.id === fieldId ? asChanged(item, { show: show ? 1 : 0, flag_update_show: true }) : item,
      );
    }
    case 'CHANGE_POSITIONS': {
      const { fieldType, fields } = action.payload;
      return changeItems(state, withTwin(fieldType), (item) => {
        // The payload may name only some of the items; the others keep their position. A given
        // position of 0 counts, as ?? passes over only null and undefined.
        const position = fields.find(({ id }) => id === item.id)?.position ?? item.position;
        // Returning the same object keeps items that didn't move from being flagged for sending.
        return position === item.position ? item : asChanged(item, { position, flag_update_show: true });
      });
    }
    case 'ADD_NEW_DEFAULT_FIELD': {
      const { fieldType, field } = action.payload;
      return field && isFieldType(fieldType) ? addBuiltIn(state, fieldType, field) : state;
    }
    case 'ADD_OFFLINE_MEDICATION_TO_FIELDS': {
      const { alleviating_med, aggravating_med, ineffective_med } = action.payload;
      return append(state, [alleviating_med, aggravating_med, ineffective_med]);
    }
    case 'ADD_OFFLINE_MEDICATIONS_ARRAY_TO_FIELDS': {
      const { alleviating_meds, aggravating_meds, ineffective_meds } = action.payload;
      return append(state, [...alleviating_meds, ...aggravating_meds, ...ineffective_meds]);
    }
    case 'EDIT_OFFLINE_MEDICATION_IN_FIELDS': {
      const { nid, alleviating_med, aggravating_med, ineffective_med } = action.payload;
      return editMedication(state, nid, [alleviating_med, aggravating_med, ineffective_med]);
    }
    case 'DELETE_OFFLINE_MEDICATION_FROM_FIELDS':
      return removeMedication(state, action.payload);
    case 'MED_NID_CHANGED': {
      const { old_nid, nid } = action.payload;
      return changeItems(state, FACTOR_FIELDS, (item) => {
        // Compared as text, so that 12 and '12' are the same medication. No flag is set: only the
        // reference to the medication changes, not what the user sees of the item.
        if (!item.medication?.some((medication) => String(medication.nid) === String(old_nid))) return item;
        const medication = item.medication.map((element) =>
          String(element.nid) === String(old_nid) ? { ...element, nid } : element,
        );
        return { ...item, medication };
      });
    }
    case 'SYNC_CUSTOM_LISTS_SENDING':
      // Each note is laid over the item it names, in the state that the earlier notes produced.
      // Notes for an empty slot are skipped.
      return action.payload.reduce((next, note) => {
        const item = next[note.type][note.id];
        return item ? place(next, { ...item, ...note }) : next;
      }, state);
    case 'SYNC_CUSTOM_LISTS_CLEAR_FLAGS':
      return clearSentFlags(state, action.payload.sent);
    case 'SYNC_CUSTOM_LISTS_SUCCESS':
      return action.custom_lists ? reduceServer(state, action.custom_lists) : state;
    case 'UNSEND_DIARY':
      return action.payload.lists ? unsendValues(state, action.payload.lists, action.payload.since) : state;
    default:
      return state;
  }
};

/** An id is never given twice, even when the item that had it is gone: records may still hold it. */
function nextId(state: FieldsState, type: FieldType): number {
  // Counts slots, not living items, and takes the longer of twin lists so that the new id is free
  // in both: lengths 5 and 7 give 7.
  return Math.max(...withTwin(type).map((each) => state[each].length));
}

/** Applies a change to every item of some lists; null leaves an empty slot. */
function changeItems(
  state: FieldsState,
  types: readonly FieldType[],
  change: (item: FieldItem) => FieldItem | null,
): FieldsState {
  let next = state;
  for (const type of types) {
    const list = state[type] ?? [];
    // Empty slots stay empty and never reach the change function.
    const changed = list.map((item) => item && change(item));
    // Compares by identity, so a change function says "nothing to do" by returning the item it
    // got. A list in which nothing changed keeps its array, and if that holds for every list, the
    // state itself is returned.
    if (changed.some((item, id) => item !== list[id])) next = { ...next, [type]: changed };
  }
  return next;
}

/** Puts an item into its slot, and its twin into the other list. */
function place(state: FieldsState, item: FieldItem): FieldsState {
  // The twin's slot is overwritten with a copy that differs only in its type.
  const lists = withTwin(item.type).map((type) => [type, withItem(state[type], { ...item, type })]);
  return { ...state, ...Object.fromEntries(lists) };
}

function withItem(list: FieldList, item: FieldItem): FieldList {
  // An id past the end lengthens the list: id 7 in a list of 5 makes 8 slots, with null in 5 and
  // 6.
  const length = Math.max(list.length, item.id + 1);
  return Array.from({ length }, (_, id) => (id === item.id ? item : (list[id] ?? null)));
}

function addValue(state: FieldsState, type: FieldType, name: string): FieldsState {
  // Deleted items count here too, and empty slots count as 0. Positions 1, 4 and 2 put the new
  // value at 5; an empty list puts it at 1.
  const positions = state[type].map((item) => item?.position ?? 0);
  const deleted = state[type].find((item) => item?.flag_deleted && item.name === name);
  // The old item's deletion is settled first. Otherwise a deletion and an update of the same fid
  // would both wait to be sent.
  return place(deleted ? place(state, settledDeletion(deleted)) : state, {
    id: nextId(state, type),
    name,
    type,
    show: true,
    position: Math.max(0, ...positions) + 1,
    systemDefault: false,
    // The server keeps a value whose name is in use again. The new one stands for it from now on, so that
    // the old one doesn't return when the new one is renamed or deleted.
    ...(deleted?.fid === undefined
      ? { flag_created: true }
      : {
          fid: deleted.fid,
          flag_updated: true,
          flag_update_show: true,
          synced: deleted.synced,
        }),
  });
}

function deleteItem(item: FieldItem): FieldItem {
  // An item still flagged as created is settled at once; any other carries a deletion flag until a
  // sync. Either way it stays in its slot.
  return item.flag_created ? settledDeletion(item) : asChanged(item, { deleted: true, flag_deleted: true });
}

/** Deleted, with nothing left to tell the server. */
function settledDeletion(item: FieldItem): FieldItem {
  // noFlags has to come after the item, or the item's own flags would win.
  return { ...item, ...noFlags, deleted: true, synced: undefined, sent_over: undefined };
}

function addBuiltIn(state: FieldsState, type: FieldType, field: DefaultField): FieldsState {
  const known = state[type].find((item) => item?.name === field.name);
  const { name, icon_code, icon_color } = field;
  // A value that already has this name keeps its id, position, visibility and flags, and only
  // becomes built-in with the given icon. A new one starts hidden at position 0, with no flag set.
  return place(state, {
    ...(known ?? { id: nextId(state, type), name, type, show: false, position: 0 }),
    icon_code,
    icon_color,
    systemDefault: true,
  });
}

/** Factors of one type get consecutive ids in the given order. */
function append(state: FieldsState, factors: readonly NewMedicationFactor[]): FieldsState {
  const lists = FACTOR_FIELDS.map((type) => {
    const start = nextId(state, type);
    const added = factors.filter((factor) => factor.type === type);
    // The twin list may be longer than this one. With 5 slots here and a start of 7, two empty
    // slots keep the first new item at index 7, equal to its id.
    const padding = Array<null>(start - state[type].length).fill(null);
    return [type, [...state[type], ...padding, ...added.map((factor, i) => ({ ...factor, id: start + i }))]];
  });
  return { ...state, ...Object.fromEntries(lists) };
}

/** After a sync, medications that differ only in their form share one item. */
function variantsBeside(item: FieldItem, nid: MedicationId): readonly FactorMedication[] | undefined {
  const others = item.medication?.filter((variant) => String(variant.nid) !== String(nid));
  // Undefined means that the item doesn't hold this nid, or has no medication at all; an empty
  // list means that it was the only variant. With variants 4 and 9, nid 9 gives the one with 4,
  // and nid 5 gives undefined.
  return others?.length === item.medication?.length ? undefined : others;
}

function removeMedication(state: FieldsState, nid: MedicationId): FieldsState {
  return changeItems(state, FACTOR_FIELDS, (item) => {
    const others = variantsBeside(item, nid);
    if (!others) return item;
    // The emptied slot stays in the list, so the lost item's id isn't given to another.
    return others.length > 0 ? { ...item, medication: others } : null;
  });
}

function editMedication(
  state: FieldsState,
  nid: MedicationId,
  factors: readonly NewMedicationFactor[],
): FieldsState {
  // The reducer passes the alleviating factor first, so factors[0] carries the new name for this
  // list.
  const leavesOthers = state.alleviating_factor.some(
    (item) => item && variantsBeside(item, nid)?.length && item.name !== factors[0]?.name,
  );
  // Renaming a shared item would rename its other variants too. The edited medication leaves it
  // and gets new items with new ids, without a fid, since the shared item keeps its own.
  if (leavesOthers) {
    return append(
      removeMedication(state, nid),
      factors.map((factor) => ({ ...factor, fid: undefined })),
    );
  }
  return changeItems(state, FACTOR_FIELDS, (item) => {
    // An empty list is truthy, so an item with this medication as its only variant is edited as
    // well; only undefined skips it.
    const factor = variantsBeside(item, nid) && factors.find(({ type }) => type === item.type);
    if (!factor) return item;
    // factor.medication is itself a list, and flatMap puts its elements where the old variant
    // stood.
    const medication = item.medication?.flatMap((variant) =>
      String(variant.nid) === String(nid) ? factor.medication : variant,
    );
    return { ...item, name: factor.name, medication, translations: factor.translations };
  });
}
