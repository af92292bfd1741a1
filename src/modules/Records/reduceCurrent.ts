/*
 * Applies an action to the drafts open in the editors, a pain record and a daily reflection,
 * either of which may be absent. One switch picks the case and hands a small change to helpers,
 * which copy the objects on the path to it and leave the rest shared. Actions that concern the
 * whole diary go through the same switch a second time, over the as_opened copies. Where nothing
 * changes in a list or in the medications, the same object comes back, and the callers rely on
 * that identity to tell whether anything happened.
 */
import { clockReading, dayOf, startOfDay } from '@/core/dates/clock';
import type { AppAction } from '@/core/store/types';
import type { FieldType } from '@/modules/Fields/model';
import type { MedicationId } from '@/modules/Meds/model';
import type {
  DailyReflectionDraft,
  DiaryRecord,
  PainRecordDraft,
  RecordMedication,
  RecordMedications,
  RecordsState,
} from './model';
import { rekeyMedication, withoutMedication } from './recordMedications';
import { SECONDS_IN_DAY } from './times';

type Current = RecordsState['current'];
type Ids = readonly number[];

/**
 * One shared empty list: clearing a list that the entry doesn't have gives back this very object,
 * so withList sees no change.
 */
const noIds: Ids = [];

/** Reduces the part of the slice that holds the entries being edited. */
export function reduceCurrent(current: Current, action: AppAction): Current {
  const reduced = reduceDrafts(current, action);
  if (!changesAllEntries.has(action.type)) return reduced;
  // The opened copies are arranged like drafts so that the same switch can work on them. A missing
  // copy is undefined, and the helpers then return their input.
  const opened = { record: current.record?.as_opened, reflection: current.reflection?.as_opened } as Current;
  const reducedOpened = reduceDrafts(opened, action);
  // This test holds because the helpers behind the three listed actions return their input when
  // the item isn't there.
  if (reducedOpened === opened) return reduced;
  // Puts the reduced copy into the draft that has already been reduced itself. An editor that
  // isn't open stays undefined.
  const withOpened = (key: keyof Current) =>
    reduced[key] && { ...reduced[key], as_opened: reducedOpened[key] as DiaryRecord | undefined };
  return { record: withOpened('record'), reflection: withOpened('reflection') } as Current;
}

/** What changes the whole diary is no edit: it changes the copies that the editors began with, too. */
const changesAllEntries: ReadonlySet<AppAction['type']> = new Set([
  'DELETE_FIELD',
  'MED_NID_CHANGED',
  'REMOVE_JUST_DELETED_MEDICATION_FROM_CURRENT_RECORD',
]);

function reduceDrafts(current: Current, action: AppAction): Current {
  switch (action.type) {
    case 'PREPARE_NEW_RECORD':
      // A payload that holds only one of the two drafts leaves the other one open as it was.
      return { ...current, ...action.payload };
    case 'SET_TIME_OFFSET':
      return withRecord(current, () => ({ timeOffset: action.payload }));
    case 'SET_SEVERITY':
      return withRecord(current, () => ({ severity: action.payload }));
    case 'SET_ALLDAY_CHECKED':
      // Checking moves the start to the beginning of its day, or of today when no time was set.
      // Unchecking empties the length but leaves the start where it is.
      return withRecord(current, ({ recordTime = Date.now() }) =>
        action.payload
          ? {
              allDayChecked: true,
              recordTime: startOfDay(dayOf(clockReading(recordTime))),
              lengthOfPainValue: SECONDS_IN_DAY,
            }
          : { allDayChecked: false, lengthOfPainValue: 0 },
      );
    case 'SET_RECORD_TIME': {
      const { time: recordTime, time_set, time_draft, pickedFor } = action.payload;
      return withRecord(current, () => ({
        recordTime,
        time_set,
        time_draft,
        pickedFor,
        allDayChecked: false,
      }));
    }
    case 'SET_NOTE':
      return withRecord(current, () => ({ note: action.payload }));
    case 'SET_DURATION':
      return withRecord(current, () => ({ lengthOfPainValue: action.payload, allDayChecked: false }));
    case 'SET_DURATION_UNITS':
      return withRecord(current, () => ({ lengthOfPainUnit: action.payload }));
    case 'SET_DURATION_TYPE':
      // lengthFor compares the new type with the one still in the record, so both members have to
      // come out of one change.
      return withRecord(current, (record) => ({
        ...lengthFor(action.payload, record),
        durationType: action.payload,
      }));
    case 'SET_PAIN_TYPE':
      return withRecord(current, () => ({ lengthOfPainType: action.payload }));
    case 'SET_REFLECTION_NOTE':
      return withReflection(current, { note: action.payload });
    case 'SET_REFLECTION_SCORE':
      return withReflection(current, { score: action.payload });
    case 'SET_REFLECTION_TIME':
      return withReflection(current, { recordTime: action.payload, time_set: action.payload });
    case 'CHECK_FIELD': {
      const { fieldType, fieldId, checked, nothingFieldId } = action.payload;
      return withList(current, fieldType, (ids) => {
        if (checked === ids.includes(fieldId)) return ids;
        // With 9 as nothingFieldId, checking 4 turns [9] into [4] and [1, 2] into [1, 2, 4]: a
        // real choice drives out the "nothing" item.
        return checked ? [...ids, fieldId].filter((id) => id !== nothingFieldId) : without(ids, fieldId);
      });
    }
    case 'CHECK_NOTHING': {
      const { fieldType, fieldId, checked } = action.payload;
      const next = withList(current, fieldType, (ids) => {
        if (checked === ids.includes(fieldId)) return ids;
        return checked ? [fieldId] : without(ids, fieldId);
      });
      // Checking "nothing" for the alleviating factors empties the ineffective ones too. Repeating
      // a check that already holds leaves next equal to current and clears nothing.
      const clearsTwin = checked && next !== current && fieldType === 'alleviating_factor';
      return clearsTwin ? withList(next, 'ineffective_factor', () => noIds) : next;
    }
    case 'UNCHECK_FACTOR_FIELD':
    case 'DELETE_FIELD': {
      const { fieldType, fieldId } = action.payload;
      return withList(current, fieldType, (ids) => without(ids, fieldId));
    }
    case 'CHECK_MEDICATION': {
      const { medication, medtype } = action.payload;
      return withMedications(current, (medications) => {
        const { nid } = medication;
        const taken = medications[nid];
        // A check without a type, or with the type already stored, takes the medication out. A
        // different type only switches the effect, and the spread below keeps the dosage.
        const isUnchecked = taken && (!medtype || medtype === taken.typeOfMedication);
        if (isUnchecked) return withoutMedication(medications, nid);
        return { ...medications, [nid]: { ...taken, typeOfMedication: medtype ?? 'alleviating' } };
      });
    }
    case 'CHECK_NO_MEDICATIONS':
      // The medications are emptied for true and false alike.
      return withRecord(current, () => ({ no_medications: action.payload, medications: {} }));
    case 'CHANGE_CURRENT_MEDICATION_TYPE':
      return changeMedication(current, action.payload.nid, { typeOfMedication: action.payload.type });
    case 'CHANGE_CURRENT_DOSAGE':
      return changeMedication(current, action.payload.nid, { dosage: action.payload.dosage });
    case 'MED_NID_CHANGED': {
      const { old_nid, nid } = action.payload;
      return withMedications(current, (medications) => rekeyMedication(medications, old_nid, nid));
    }
    case 'REMOVE_JUST_DELETED_MEDICATION_FROM_CURRENT_RECORD':
      return withMedications(current, (medications) => withoutMedication(medications, action.payload));
    default:
      return current;
  }
}

/**
 * Gives change the draft as it was before. Unlike withList and withMedications, it makes a new
 * object even when the values are equal.
 */
function withRecord(
  current: Current,
  change: (record: PainRecordDraft) => Partial<PainRecordDraft>,
): Current {
  const { record } = current;
  return record ? { ...current, record: { ...record, ...change(record) } } : current;
}

/** The length of the whole day comes and goes with "All day". Elsewhere it would be one that nobody gave. */
function lengthFor(
  type: PainRecordDraft['durationType'],
  { durationType, lengthOfPainValue, lengthBeforeAllDay }: PainRecordDraft,
): Partial<PainRecordDraft> {
  const isAllDay = type === 'all_day';
  // Moves between two other types, or from all_day to itself, leave the length alone.
  if (isAllDay === (durationType === 'all_day')) return {};
  // A length of 7200 is kept in lengthBeforeAllDay while the whole day stands in its place, and it
  // returns when all_day is left.
  if (isAllDay) return { lengthOfPainValue: SECONDS_IN_DAY, lengthBeforeAllDay: lengthOfPainValue };
  // A draft that an older app has left still holds the length that was given.
  const given = lengthOfPainValue === SECONDS_IN_DAY ? 0 : lengthOfPainValue;
  // A remembered 0 is restored as well, since ?? passes over only null and undefined.
  return { lengthOfPainValue: lengthBeforeAllDay ?? given };
}

function withReflection(current: Current, change: Partial<DailyReflectionDraft>): Current {
  const { reflection } = current;
  return reflection ? { ...current, reflection: { ...reflection, ...change } } : current;
}

/** Changes the ids chosen from one value list, in the entry that has this list. */
function withList(current: Current, type: FieldType, change: (ids: Ids) => Ids): Current {
  // This is the one list that belongs to the daily reflection.
  const key = type === 'meaningful_activities' ? 'reflection' : 'record';
  const entry = current[key];
  if (!entry) return current;
  const ids = entry.fields[type] ?? noIds;
  const changed = change(ids);
  return changed === ids
    ? current
    : { ...current, [key]: { ...entry, fields: { ...entry.fields, [type]: changed } } };
}

function without(ids: Ids, removed: number): Ids {
  // filter would build a new array even with nothing to remove, and callers would take that for a
  // change.
  return ids.includes(removed) ? ids.filter((id) => id !== removed) : ids;
}

function withMedications(
  current: Current,
  change: (medications: RecordMedications) => RecordMedications,
): Current {
  const { record } = current;
  if (!record) return current;
  const medications = change(record.medications);
  return medications === record.medications ? current : { ...current, record: { ...record, medications } };
}

function changeMedication(current: Current, nid: MedicationId, change: Partial<RecordMedication>): Current {
  return withMedications(current, (medications) => {
    // A medication that isn't in the map stays out: a type or dosage alone doesn't add it.
    const taken = medications[nid];
    return taken ? { ...medications, [nid]: { ...taken, ...change } } : medications;
  });
}
