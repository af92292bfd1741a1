import * as v from 'valibot';
import { userContent } from './accounts';
import {
  type Checked,
  ignored,
  LONG_TIMEOUT,
  maybe,
  numberOrText,
  numeric,
  open,
  operation,
} from './operation';
import { profileContent } from './profile';
import { idsInOrder, preferencesContent } from './sectionFields';

/** A value with what the entry says about it: a factor, or a medication with its dosage. */
const factor = open({
  value: v.string(),
  /** "1" when it helped, "0" when not. */
  effectiveness: v.nullish(numberOrText),
  fid: v.nullish(numeric),
  dosage: v.nullish(numberOrText),
  dosage_units: v.nullish(v.string()),
});
export type FactorEntry = Checked<typeof factor>;

/** An entry names its values by their stored names. */
const values = maybe(v.array(v.union([v.string(), factor])));

const recordContent = open({
  pain_record_type: v.picklist(['PainRecord', 'DailyReflection']),
  notes: v.nullish(v.string()),
  device_id: v.nullish(v.string()),
  /** Seconds. */
  pain_duration: v.nullish(numberOrText),
  pain_duration_unit: v.nullish(v.string()),
  pain_duration_type: v.nullish(v.string()),
  pain_type: v.nullish(v.string()),
  /** The score, in a reflection. */
  severity: v.nullish(numeric),
  no_medications: v.nullish(numeric),
  time_offset: v.nullish(numeric),
  timing: v.nullish(numeric),
  deleted: v.nullish(numeric),
  /** The `updated_local` of the versions that went into this one. */
  history: v.nullish(v.array(numeric)),
  location: values,
  character: values,
  symptom: values,
  environment: values,
  meaningful_activities: values,
  alleviating_factor: values,
  aggravating_factor: values,
  ineffective_factor: values,
});
export type RecordContent = Checked<typeof recordContent>;
export const contentMembers: ReadonlySet<string> = new Set(Object.keys(recordContent.entries));

const head = {
  record_id: maybe(numeric),
  created: maybe(numeric),
  /** The server's time of the last change. */
  updated: maybe(numeric),
  /** The device's time of the last change; the greater one wins. */
  updated_local: maybe(numeric),
};

/** A diary entry, pain record and reflection alike. */
const entryRecord = open({
  ...head,
  record_type: v.literal('pain_record'),
  /** 0 while the server doesn't know the entry. */
  record_id: v.optional(numeric, 0),
  /** The entry's identity on all devices. */
  created: numeric,
  content: recordContent,
});
export type ApiEntryRecord = Checked<typeof entryRecord>;

const preferencesRecord = open({
  ...head,
  record_type: v.literal('user_preferences_record'),
  content: preferencesContent,
});
export type ApiPreferencesRecord = Checked<typeof preferencesRecord>;

const profileRecord = open({
  ...head,
  record_type: v.literal('user_profile_record'),
  content: maybe(profileContent),
});
export type ApiProfileRecord = Checked<typeof profileRecord>;

const userRecord = open({ ...head, record_type: v.literal('user_record'), content: userContent });
export type ApiUserRecord = Checked<typeof userRecord>;

const serverTime = open({ record_type: v.literal('server_time'), created: numeric });

const kinds = [entryRecord, preferencesRecord, profileRecord, userRecord, serverTime] as const;
const knownTypes = new Set<string>(kinds.map((kind) => kind.entries.record_type.literal));
const anyRecord = v.variant('record_type', kinds);
export type ApiRecordObject = Checked<typeof anyRecord>;

/** Stands in a fetch for a record that fails its check. */
export interface UnreadableRecord {
  readonly record_type: 'unreadable';
  /** The record's own type. */
  readonly kind: string;
  readonly record_id: number;
  /** The path of the first field that is wrong. */
  readonly at: string;
}

function readRecord(record: RawRecord): ApiRecordObject | UnreadableRecord {
  const read = v.safeParse(anyRecord, record, { abortEarly: true });
  if (read.success) return read.output;
  const at = v.getDotPath(read.issues[0]) ?? '';
  return { record_type: 'unreadable', kind: record.record_type, record_id: Number(record.record_id), at };
}

interface RawRecord {
  readonly record_type: string;
  readonly record_id?: unknown;
}

function isOfKnownType(record: unknown): record is RawRecord {
  return knownTypes.has((record as Partial<RawRecord> | null)?.record_type ?? '');
}

/** Kinds that the app doesn't know are left out, and so is what has no kind. */
const fetched = v.pipe(
  v.array(v.unknown()),
  v.transform((records) => records.filter(isOfKnownType).map(readRecord)),
);

const batch = v.object({ params: v.array(entryRecord) });

export const recordOperations = {
  syncGetAllRecordsPost: operation('/sync/getAllRecords', v.object({ last_updated: numeric }), fetched, {
    timeout: LONG_TIMEOUT,
    isLongList: true,
  }),
  syncGetRecordPost: operation(
    '/sync/getRecord',
    v.object({ type: v.picklist(['user_profile_record', 'user_record']) }),
    v.variant('record_type', [profileRecord, userRecord]),
  ),
  syncCreateRecordsPost: operation('/sync/createRecords', batch, idsInOrder),
  syncUpdateRecordsPost: operation('/sync/updateRecords', batch, ignored),
  syncDeleteRecordsPost: operation('/sync/deleteRecords', batch, ignored),
  syncCreateRecordPost: operation(
    '/sync/createRecord',
    v.object({ params: entryRecord }),
    open({ id: numeric }),
  ),
  syncUpdateRecordPost: operation(
    '/sync/updateRecord',
    v.variant('record_type', [entryRecord, preferencesRecord, profileRecord]),
    ignored,
  ),
  syncDeleteRecordPost: operation('/sync/deleteRecord', entryRecord, ignored),
};
