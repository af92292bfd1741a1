import type { FactorEntry } from '@/core/server/operations/records';
import type { FieldsState, FieldType } from '@/modules/Fields/model';
import type { Medication, MedicationId } from '@/modules/Meds/model';

export type EffectType = 'alleviating' | 'ineffective' | 'aggravating';
export type PainType = 'Constant' | 'Intermittent' | 'Breakthrough';
export type DurationType = 'duration' | 'end_date' | 'all_day';
export type DurationUnit = 'Seconds' | 'Minutes' | 'Hours';

/** A choice that this app offers, or the text of one that only a newer app knows. */
export type Choice<Known extends string> = Known | (string & {});

/** What only a newer app understands, by name. It goes back to the server as it came. */
export type UnknownMembers = Readonly<Record<string, unknown>>;

export interface UnknownParts {
  readonly members?: UnknownMembers;
  /** What is said about chosen values, by list and id. */
  readonly ofValues?: { readonly [Type in FieldType]?: Readonly<Record<number, UnknownMembers>> };
  /** Values that the lists lack, in the server's form. */
  readonly values?: { readonly [Type in FieldType]?: readonly (string | FactorEntry)[] };
}

export interface RecordMedication {
  readonly typeOfMedication: EffectType;
  readonly dosage?: string;
  /** The dosage is none of those that the medication offers. */
  readonly otherDosage?: boolean;
  readonly unknown?: UnknownMembers;
}

/** The medications taken, by their `nid`. */
export type RecordMedications = Readonly<Record<string, RecordMedication>>;

/** Ids of the chosen items of each value list. A missing list is an empty one. */
type RecordFields = { readonly [Type in FieldType]?: readonly number[] };

interface Entry {
  /** Local number within the diary; -1 until the first save. */
  readonly id: number;
  /** The server's id; 0 or absent while the server doesn't know the entry. */
  readonly idOnServer?: number;
  /** Ms since the epoch. The entry's identity on every device. */
  readonly createDate: number;
  /** Ms since the epoch, on the server's clock. */
  readonly updateDate: number;
  /** Ms since the epoch, on the clock of the device that saved it last. */
  readonly localUpdated: number;
  /** The instant in ms since the epoch. In an editing buffer: when the device's clock shows the entry's time. */
  readonly recordTime: number;
  /** Ms east of UTC where and when the entry was recorded. */
  readonly timeOffset: number;
  readonly note: string;
  readonly fields: RecordFields;
  readonly deviceId?: string;
  readonly unknown?: UnknownParts;
  /** Only in an editing buffer. */
  readonly isDuplicate?: boolean;
  readonly deleted?: boolean;
  readonly flag_created?: boolean;
  readonly flag_updated?: boolean;
  readonly flag_deleted?: boolean;
  /** It went out as it is, and no answer has come: the server may have it. */
  readonly flag_sent?: boolean;
  /**
   * The version that the changes made here began with. Should another device overwrite them without having seen
   * them, they are laid over its version.
   */
  readonly synced?: DiaryRecord;
  /** The `localUpdated` of the versions that went into this one. They tell who has seen whose changes. */
  readonly history?: readonly number[];
}

export interface PainRecord extends Entry {
  readonly type: 'PainRecord';
  /** 0 to 10; whole once it is stored. Null: not given, which is no 0. */
  readonly severity: number | null;
  /** In seconds, whatever the unit. */
  readonly lengthOfPainValue: number;
  /** The unit in which the length is shown and typed. */
  readonly lengthOfPainUnit?: Choice<DurationUnit> | null;
  readonly lengthOfPainType?: Choice<PainType | 'none'> | null;
  /** Absent: no length was given. */
  readonly durationType?: Choice<DurationType> | null;
  readonly allDayChecked?: boolean;
  /** The user chose the time. */
  readonly time_set?: boolean;
  /** The time was only proposed to the user. */
  readonly time_draft?: boolean;
  readonly medications: RecordMedications;
  /** The user declared that no medication was taken. */
  readonly no_medications?: boolean;
}

export interface DailyReflection extends Entry {
  readonly type: 'DailyReflection';
  /** 0 to 10; whole once it is stored. Null: not given, which is no 0. */
  readonly score: number | null;
  /** The last time chosen for the reflection, in ms since the epoch. */
  readonly time_set?: number;
}

/** A stored entry of the diary. */
export type DiaryRecord = PainRecord | DailyReflection;

type Optional<Type, Key extends keyof Type> = Omit<Type, Key> & Partial<Pick<Type, Key>>;

interface Opened {
  /** The stored entry as it was when its editor opened. What differs from it is what the user changed. */
  readonly as_opened?: DiaryRecord;
}

interface PickedStart {
  /**
   * The day that was shown when a time of day was first picked. The time may mean the day before. Null: the user chose
   * the day itself, and it stays.
   */
  readonly pickedFor?: number | null;
}

interface LengthBeforeAllDay {
  /** The length in seconds that "All day" replaced. It returns when that choice is taken back. */
  readonly lengthBeforeAllDay?: number;
}

/** What an editor holds: an entry that may still lack its time and its identity. */
export type PainRecordDraft = Optional<PainRecord, 'createDate' | 'recordTime'> &
  Opened &
  PickedStart &
  LengthBeforeAllDay;
export type DailyReflectionDraft = Optional<DailyReflection, 'createDate'> & Opened;
export type RecordDraft = PainRecordDraft | DailyReflectionDraft;

/** A draft that has its time. The diary gives a new one its number and identity when it is saved. */
export type TimedDraft = (Optional<PainRecord, 'createDate'> & Opened) | DailyReflectionDraft;

/** An entry as it comes from the server. */
export type ServerRecord = Optional<PainRecord, 'id'> | Optional<DailyReflection, 'id'>;

/** Names of value-list items to mark in the calendar and the report. */
export type CalendarOverlays = { readonly [Type in FieldType]?: readonly string[] };

interface Drafts {
  readonly record?: PainRecordDraft;
  readonly reflection?: DailyReflectionDraft;
}

export type EditorKind = keyof Drafts;

export interface RecordsState {
  /** The buffers that the editors change, and the home screen's slider too. Gone when the app stops. */
  readonly current: Drafts;
  /** What open editors hold, stored so that it outlives the app. Its times are instants. */
  readonly begun: Drafts;
  /** In the order in which they were added. */
  readonly list: readonly DiaryRecord[];
  readonly deleted: readonly DiaryRecord[];
  readonly overlays: CalendarOverlays;
}

export function findEntry(list: readonly DiaryRecord[], createDate: number): DiaryRecord | undefined {
  return list.find((entry) => entry.createDate === createDate);
}

/** A number stays with its entry and is never given again: uploads under way know their entries by it. */
export function nextId({ list, deleted }: Pick<RecordsState, 'list' | 'deleted'>): number {
  const higher = (highest: number, { id }: DiaryRecord) => (id > highest ? id : highest);
  return deleted.reduce(higher, list.reduce(higher, -1)) + 1;
}

interface ListItem {
  readonly fieldType: FieldType;
  readonly fieldId: number;
}

/** Actions that change only what is being edited. */
type RecordBufferAction =
  | {
      readonly type: 'PREPARE_NEW_RECORD';
      readonly payload: { readonly record: PainRecordDraft } | { readonly reflection: DailyReflectionDraft };
    }
  | { readonly type: 'ENTRY_EDITOR_OPENED' | 'ENTRY_EDITOR_CLOSED'; readonly payload: EditorKind }
  | { readonly type: 'SET_TIME_OFFSET'; readonly payload: number }
  | { readonly type: 'SET_SEVERITY'; readonly payload: number }
  | { readonly type: 'SET_ALLDAY_CHECKED'; readonly payload: boolean }
  | {
      readonly type: 'SET_RECORD_TIME';
      readonly payload: { readonly time: number } & PickedStart & Pick<PainRecord, 'time_set' | 'time_draft'>;
    }
  | { readonly type: 'SET_NOTE'; readonly payload: string }
  | { readonly type: 'SET_REFLECTION_NOTE'; readonly payload: string }
  | { readonly type: 'SET_REFLECTION_TIME'; readonly payload: number }
  | { readonly type: 'SET_REFLECTION_SCORE'; readonly payload: number }
  | { readonly type: 'SET_DURATION'; readonly payload: number }
  | { readonly type: 'SET_DURATION_UNITS'; readonly payload: DurationUnit }
  | { readonly type: 'SET_DURATION_TYPE'; readonly payload: DurationType | null }
  | { readonly type: 'SET_PAIN_TYPE'; readonly payload: PainType | null }
  | {
      readonly type: 'CHECK_FIELD';
      readonly payload: ListItem & { readonly checked: boolean; readonly nothingFieldId: number };
    }
  | { readonly type: 'CHECK_NOTHING'; readonly payload: ListItem & { readonly checked: boolean } }
  | { readonly type: 'UNCHECK_FACTOR_FIELD'; readonly payload: ListItem }
  | {
      readonly type: 'CHECK_MEDICATION';
      readonly payload: {
        readonly medication: Pick<Medication, 'nid'>;
        readonly medtype?: EffectType;
        readonly checked?: boolean;
      };
    }
  | { readonly type: 'CHECK_NO_MEDICATIONS'; readonly payload: boolean }
  | {
      readonly type: 'CHANGE_CURRENT_MEDICATION_TYPE';
      readonly payload: {
        readonly medication: Pick<Medication, 'nid'>;
        readonly nid: MedicationId;
        readonly type: EffectType;
      };
    }
  | {
      readonly type: 'CHANGE_CURRENT_DOSAGE';
      readonly payload: {
        readonly medication: Pick<Medication, 'nid'>;
        readonly nid: MedicationId;
        readonly dosage: string;
        readonly other: boolean;
      };
    }
  | {
      readonly type: 'REMOVE_JUST_DELETED_MEDICATION_FROM_CURRENT_RECORD';
      readonly payload: MedicationId;
    };

/** `now` is the time of the action in ms since the epoch, without it the clock's. */
export type RecordsAction =
  | RecordBufferAction
  | {
      readonly type: 'SAVE_RECORD_SUCCESS' | 'SAVE_DAILY_REFLECTION_SUCCESS';
      readonly payload: TimedDraft;
      readonly now?: number;
    }
  /** Repair: these reflections get other times, all at once. */
  | {
      readonly type: 'MOVE_REFLECTIONS';
      readonly payload: readonly Pick<DailyReflection, 'createDate' | 'recordTime' | 'timeOffset'>[];
      readonly now?: number;
    }
  | { readonly type: 'DELETE_RECORD'; readonly payload: DiaryRecord; readonly now?: number }
  | { readonly type: 'DELETE_OFFLINE_MEDICATION_FROM_RECORDS'; readonly payload: MedicationId }
  | {
      readonly type: 'SYNC_RECORDS_SUCCESS';
      readonly payload: {
        readonly records?: readonly ServerRecord[];
        /** The value lists to which the entries refer. */
        readonly lists?: FieldsState;
      };
      readonly now?: number;
    }
  /** These entries go out as they are. */
  | { readonly type: 'SYNC_RECORDS_SENDING'; readonly payload: readonly DiaryRecord[] }
  | {
      readonly type: 'SYNC_RECORDS_CLEAR_FLAGS';
      readonly payload: {
        /** Entries as they were sent, with the server id and the creation time that they have now. */
        readonly changed?: readonly DiaryRecord[];
        /** Entries as they were sent. */
        readonly flagsToClear: readonly DiaryRecord[];
      };
    }
  | {
      readonly type: 'CHECK_OVERLAY';
      readonly payload: { readonly field: FieldType; readonly fieldId: number; readonly name: string };
    }
  | {
      readonly type: 'REPORT_UPDATE_CALENDAR_OVERLAY';
      readonly payload: { readonly field: FieldType; readonly oldName: string; readonly newName: string };
    }
  | { readonly type: 'RESET_OVERLAY' }
  | { readonly type: 'UPDATE_1806_ADD_LOCALLY_UPDATED' };
