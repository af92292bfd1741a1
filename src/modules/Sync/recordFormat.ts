import { getOffset } from '@/core/dates/clock';
import type { ApiEntryRecord, FactorEntry, RecordContent } from '@/core/server/operations/records';
import { type FieldItem, FIELDS_ALL, type FieldsState, type FieldType } from '@/modules/Fields/model';
import { isSameValue } from '@/modules/Meds/matching';
import type {
  DiaryRecord,
  DurationType,
  DurationUnit,
  PainRecord,
  PainType,
  RecordMedication,
  ServerRecord,
} from '@/modules/Records/model';
import { SECONDS_IN_DAY } from '@/modules/Records/times';

/** On the device an entry holds the ids of its values and medications; on the server, their names. */
export type FieldNameIndex = { readonly [Type in FieldType]: ListIndex };

interface ListIndex {
  readonly byId: readonly (FieldItem | null)[];
  readonly byName: ReadonlyMap<string, FieldItem>;
  readonly byNid: ReadonlyMap<string, { readonly value: string; readonly dosage_units: string }>;
}

export function indexFields(fields: FieldsState): FieldNameIndex {
  const lists = FIELDS_ALL.map((type): [FieldType, ListIndex] => {
    const byId = fields[type].map((item) => (item?.name && !item.deleted ? item : null));
    const items = byId.filter((item) => item !== null);
    const medications = items.flatMap(({ name, medication = [] }) =>
      medication.map(({ nid, units }) => [String(nid), { value: name, dosage_units: units }] as const),
    );
    return [
      type,
      { byId, byName: new Map(items.map((item) => [item.name, item])), byNid: new Map(medications) },
    ];
  });
  return Object.fromEntries(lists) as FieldNameIndex;
}

type Values = { [Type in FieldType]?: (string | FactorEntry)[] };

/** Ids and medications that the lists don't hold are left out. */
export function recordToServer(record: ServerRecord, index: FieldNameIndex): ApiEntryRecord {
  return {
    record_type: 'pain_record',
    record_id: record.idOnServer ?? 0,
    created: record.createDate,
    updated_local: record.localUpdated,
    content: {
      pain_record_type: record.type,
      notes: record.note,
      device_id: record.deviceId,
      time_offset: record.timeOffset,
      timing: record.recordTime,
      deleted: record.deleted ? 1 : 0,
      history: record.history,
      ...(record.type === 'DailyReflection'
        ? { severity: record.score }
        : {
            severity: record.severity,
            no_medications: record.no_medications ? 1 : 0,
            pain_duration: record.lengthOfPainValue,
            pain_duration_unit: record.lengthOfPainUnit,
            pain_duration_type: record.durationType,
            pain_type: record.lengthOfPainType,
          }),
      ...valuesToServer(record, index),
    },
  };
}

function valuesToServer(record: ServerRecord, index: FieldNameIndex): Values {
  const values: Values = {};
  const append = (type: FieldType, added: readonly (string | FactorEntry)[]) => {
    values[type] = [...(values[type] ?? []), ...added];
  };
  for (const type of FIELDS_ALL) {
    const items = record.fields[type]?.flatMap((id) => index[type].byId[id] ?? []);
    if (items) values[type] = items.map((item) => valueToServer(item, type));
  }
  // The server tells what didn't help from what did by the effectiveness alone.
  if (values.ineffective_factor) append('alleviating_factor', values.ineffective_factor);

  const medications = record.type === 'PainRecord' ? record.medications : {};
  for (const [nid, { typeOfMedication: effect, dosage }] of Object.entries(medications)) {
    const known = index[`${effect}_factor`].byNid.get(nid);
    if (!known) continue;
    if (effect === 'aggravating') append('aggravating_factor', [{ ...known, dosage }]);
    else
      append('alleviating_factor', [
        { ...known, dosage, effectiveness: effect === 'alleviating' ? '1' : '0' },
      ]);
  }
  return values;
}

function valueToServer({ name, fid }: FieldItem, type: FieldType): string | FactorEntry {
  if (!type.endsWith('_factor')) return name;
  return {
    value: name,
    effectiveness: type === 'alleviating_factor' ? '1' : '0',
    ...(fid !== undefined && { fid: Number(fid) }),
  };
}

const painTypes: readonly (PainType | 'none')[] = ['Constant', 'Intermittent', 'Breakthrough', 'none'];
const durationTypes: readonly DurationType[] = ['duration', 'end_date', 'all_day'];
const durationUnits: readonly DurationUnit[] = ['Seconds', 'Minutes', 'Hours'];

function oneOf<Known extends string>(known: readonly Known[], text?: string | null): Known | null {
  return known.find((each) => each === text) ?? null;
}

/** Names that the lists don't hold are left out. What the server lacks, as in a deleted entry, gets a default. */
export function recordToLocal(record: ApiEntryRecord, index: FieldNameIndex): ServerRecord {
  const { content } = record;
  const { fields, medications } = valuesToLocal(content, index);
  const severity = content.severity ?? null;
  const entry = {
    idOnServer: record.record_id,
    createDate: record.created,
    updateDate: record.updated ?? 0,
    localUpdated: record.updated_local ?? 0,
    ...timeOf(record),
    note: content.notes ?? '',
    ...(content.device_id != null && { deviceId: content.device_id }),
    deleted: isDeleted(record),
    ...(content.history && { history: content.history }),
    fields,
  };
  if (content.pain_record_type === 'DailyReflection')
    return { ...entry, type: 'DailyReflection', score: severity };
  return {
    ...entry,
    ...durationToLocal(content),
    type: 'PainRecord',
    severity,
    lengthOfPainType: oneOf(painTypes, content.pain_type),
    no_medications: (content.no_medications ?? 0) > 0,
    medications,
  };
}

export function isDeleted({ content }: ApiEntryRecord): boolean {
  return (content.deleted ?? 0) > 0;
}

export function timeOf({ created, content }: ApiEntryRecord): Pick<DiaryRecord, 'recordTime' | 'timeOffset'> {
  const recordTime = Math.trunc(content.timing ?? created);
  return { recordTime, timeOffset: content.time_offset ?? getOffset(recordTime) };
}

function durationToLocal(
  content: RecordContent,
): Pick<PainRecord, 'lengthOfPainValue' | 'lengthOfPainUnit' | 'durationType'> {
  const seconds = Number.parseInt(String(content.pain_duration), 10) || 0;
  const impliedType = seconds === SECONDS_IN_DAY ? 'all_day' : seconds > 0 ? 'duration' : null;
  return {
    lengthOfPainValue: seconds,
    lengthOfPainUnit: oneOf(durationUnits, content.pain_duration_unit),
    durationType: oneOf(durationTypes, content.pain_duration_type) ?? impliedType,
  };
}

function valuesToLocal(content: RecordContent, index: FieldNameIndex) {
  const fields: { [Type in FieldType]?: number[] } = {};
  const medications: Record<string, RecordMedication> = {};
  for (const type of FIELDS_ALL) {
    const values = content[type];
    if (!values || type === 'ineffective_factor') continue;
    const chosen: number[] = (fields[type] = []);
    const notHelping: number[] = type === 'alleviating_factor' ? (fields.ineffective_factor = []) : chosen;

    for (const value of values) {
      const factor = typeof value === 'string' ? { value } : value;
      const item = index[type].byName.get(factor.value);
      if (!item) continue;
      const variant =
        item.medication?.find(({ units }) => units === factor.dosage_units) ?? item.medication?.[0];
      const ids = isSameValue(factor.effectiveness, 1) ? chosen : notHelping;
      if (variant) medications[variant.nid] = medicationToLocal(factor, type, variant.dosages);
      // Two values that were merged on the server leave the same name twice.
      else if (!ids.includes(item.id)) ids.push(item.id);
    }
  }
  return { fields, medications };
}

function medicationToLocal(
  { effectiveness, dosage }: FactorEntry,
  type: FieldType,
  offered: readonly (string | number | null)[],
): RecordMedication {
  const effect = type === 'aggravating_factor' ? 'aggravating' : 'alleviating';
  return {
    typeOfMedication: isSameValue(effectiveness, 0) ? 'ineffective' : effect,
    ...(dosage != null && { dosage: String(dosage) }),
    otherDosage: !offered.some((value) => isSameValue(value, dosage)),
  };
}
