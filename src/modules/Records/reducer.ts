/*
 * Holds the state of the diary: open drafts, begun entries, stored and deleted entries, and the
 * chosen overlays. An action first passes the reducers for drafts, begun entries and overlays, and
 * then reduceDiary, which works on the stored and deleted entries. Stored entries are found by
 * createDate, while id is a number handed out at the first save. Each step returns its input when
 * the action doesn't concern it, so such an action gives back the previous state object.
 */
import { isLogout } from '@/core/store/actions';
import type { AppAction, SliceReducer } from '@/core/store/types';
import { type FieldType, withTwin } from '@/modules/Fields/model';
import { reduceBegun } from './begun';
import { joinReflections } from './joinReflections';
import { clearSentFlags, mergeServerRecords } from './merge';
import {
  type CalendarOverlays,
  type DiaryRecord,
  findEntry,
  nextId,
  type RecordMedications,
  type RecordsState,
  type TimedDraft,
} from './model';
import { rekeyMedication, withoutMedication } from './recordMedications';
import { reduceCurrent } from './reduceCurrent';
import { unsendEntries } from './unsendEntries';
import { asChanged, asDeleted } from './unsentChange';

const initialState: RecordsState = {
  current: {},
  begun: {},
  list: [],
  deleted: [],
  overlays: {},
};

/** Entries that an action doesn't touch keep their identity: only what changed is written to the device. */
export const RecordsReducer: SliceReducer<RecordsState> = (previous = initialState, action) => {
  // Logging out comes before everything else, so nothing of the previous state can be carried
  // over.
  if (isLogout(action)) return initialState;
  const current = reduceCurrent(previous.current, action);
  // Needs the drafts from before and after the action, so it has to run after reduceCurrent.
  const begun = reduceBegun(previous.begun, previous.current, current, action);
  const overlays = reduceOverlays(previous.overlays, action);
  const unchanged =
    current === previous.current && begun === previous.begun && overlays === previous.overlays;
  return reduceDiary(unchanged ? previous : { ...previous, current, begun, overlays }, action);
};

function reduceDiary(state: RecordsState, action: AppAction): RecordsState {
  switch (action.type) {
    case 'SAVE_RECORD_SUCCESS':
    case 'SAVE_DAILY_REFLECTION_SUCCESS': {
      const now = action.now ?? Date.now();
      const saved = save(state, action.payload, now);
      return action.payload.type === 'DailyReflection' ? joinReflections(saved, now) : saved;
    }
    case 'MOVE_REFLECTIONS': {
      // Keyed by createDate for a direct lookup. If two moves name the same entry, the later one
      // counts.
      const moves = new Map(action.payload.map((move) => [move.createDate, move]));
      const move = (entry: DiaryRecord) => {
        const times = moves.get(entry.createDate);
        return times ? asChanged(entry, { ...entry, ...times }) : entry;
      };
      return joinReflections(changeEntries(state, move), action.now ?? Date.now());
    }
    case 'DELETE_RECORD':
      return moveToDeleted(state, action.payload);
    case 'DELETE_OFFLINE_MEDICATION_FROM_RECORDS':
      return changeMedications(state, (medications) => withoutMedication(medications, action.payload));
    case 'MED_NID_CHANGED': {
      const { old_nid, nid } = action.payload;
      return changeMedications(state, (medications) => rekeyMedication(medications, old_nid, nid));
    }
    case 'DELETE_FIELD':
      return removeItem(state, action.payload.fieldType, action.payload.fieldId);
    case 'SYNC_RECORDS_SUCCESS':
      return mergeServerRecords(state, action.payload, action.now ?? Date.now());
    case 'SYNC_RECORDS_SENDING': {
      // The set compares objects, not dates: an entry that was edited after the payload was put
      // together is a new object and isn't marked as sent.
      const sent = new Set(action.payload);
      return changeEntries(state, (entry) => (sent.has(entry) ? { ...entry, flag_sent: true } : entry));
    }
    case 'SYNC_RECORDS_CLEAR_FLAGS':
      return clearSentFlags(state, action.payload);
    case 'UNSEND_DIARY':
      return unsendEntries(state, action.payload);
    case 'UPDATE_1806_ADD_LOCALLY_UPDATED':
      return {
        ...state,
        list: state.list.map((entry) => ({ ...entry, localUpdated: entry.updateDate })),
        deleted: state.deleted.map((entry) => ({ ...entry, localUpdated: entry.updateDate })),
      };
    default:
      return state;
  }
}

function save(state: RecordsState, entry: TimedDraft, now: number): RecordsState {
  if (entry.id === -1) {
    // These members are spread after the draft's own, so a number, date or flag that a copied
    // draft brings along is overridden.
    const identity = { id: nextId(state), createDate: freeCreateDate(state, now) };
    // A copy of another entry has no past of its own.
    const unsent = { flag_created: true, flag_updated: true, synced: undefined, history: undefined };
    const added = { ...entry, ...identity, ...unsent } as DiaryRecord;
    return { ...state, list: [...state.list, added] };
  }
  const stored = entry.createDate === undefined ? undefined : findEntry(state.list, entry.createDate);
  // An edit of an entry that is no longer in the list is dropped, not added as a new one.
  if (!stored) return state;
  return { ...state, list: replaceEntry(state.list, asChanged(stored, entry as DiaryRecord)) };
}

/** The creation time is an entry's identity: two entries saved within one millisecond get different ones. */
function freeCreateDate({ list, deleted }: RecordsState, now: number): number {
  // Reads the variable declared below it, which works because it is first called after that line,
  // and it sees each new value. With 1000 and 1001 taken, a now of 1000 ends at 1002.
  const isTaken = (entry: DiaryRecord) => entry.createDate === createDate;
  let createDate = now;
  while (list.some(isTaken) || deleted.some(isTaken)) createDate += 1;
  return createDate;
}

function replaceEntry(entries: readonly DiaryRecord[], entry: DiaryRecord): readonly DiaryRecord[] {
  // The changed entry keeps its place in the list.
  const index = entries.findIndex(({ createDate }) => createDate === entry.createDate);
  return index === -1 ? entries : [...entries.slice(0, index), entry, ...entries.slice(index + 1)];
}

function moveToDeleted(state: RecordsState, { createDate }: DiaryRecord): RecordsState {
  // The stored entry is what moves, and the payload serves only to find it.
  const entry = findEntry(state.list, createDate);
  if (!entry) return state;
  return {
    ...state,
    list: state.list.filter((candidate) => candidate !== entry),
    deleted: [...state.deleted, asDeleted(entry)],
  };
}

function changeEntries(state: RecordsState, change: (entry: DiaryRecord) => DiaryRecord): RecordsState {
  const list = state.list.map(change);
  // Change functions report "no change" by returning the entry itself. An equal copy would count
  // as changed.
  return list.some((entry, index) => entry !== state.list[index]) ? { ...state, list } : state;
}

function changeMedications(
  state: RecordsState,
  change: (medications: RecordMedications) => RecordMedications,
): RecordsState {
  return changeEntries(state, (entry) => {
    if (entry.type !== 'PainRecord') return entry;
    const medications = change(entry.medications);
    // Copied without asChanged, so flag_updated stays as it was: exchanging or removing an id here
    // doesn't mark the entry for upload.
    return medications === entry.medications ? entry : { ...entry, medications };
  });
}

/** Takes a deleted value-list item out of the diary. */
function removeItem(state: RecordsState, type: FieldType, id: number): RecordsState {
  return changeEntries(state, (entry) => {
    const ids = entry.fields[type];
    // Covers entries without this list as well as those where the item wasn't chosen.
    if (!ids?.includes(id)) return entry;
    const fields = { ...entry.fields, [type]: ids.filter((chosen) => chosen !== id) };
    return asChanged(entry, { ...entry, fields });
  });
}

function reduceOverlays(overlays: CalendarOverlays, action: AppAction): CalendarOverlays {
  switch (action.type) {
    case 'CHECK_OVERLAY': {
      const { field, name } = action.payload;
      const names = overlays[field] ?? [];
      // Works as a toggle. Removing the last name leaves an empty list, which getOverlays treats
      // as no choice.
      const changed = names.includes(name) ? names.filter((chosen) => chosen !== name) : [...names, name];
      return { ...overlays, [field]: changed };
    }
    case 'REPORT_UPDATE_CALENDAR_OVERLAY': {
      const { field, oldName, newName } = action.payload;
      // The inner array is a pair of type and names: flatMap removes only the outer level, and a
      // type without overlays adds nothing. Renaming "Ice" to "Cold" for ineffective_factor thus
      // changes the alleviating_factor names too, if there are any.
      const renamed = withTwin(field).flatMap((type) => {
        const names = overlays[type];
        return names ? [[type, names.map((name) => (name === oldName ? newName : name))]] : [];
      });
      return renamed.length > 0 ? { ...overlays, ...Object.fromEntries(renamed) } : overlays;
    }
    case 'RESET_OVERLAY':
      // With no names left, getOverlays falls back to the most used items.
      return {};
    default:
      return overlays;
  }
}
