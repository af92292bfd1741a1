import type { FieldItem, FieldsState, FieldType } from '../Fields/model';
import { formatMedicationField } from '../Meds/display';
import type { DiaryRecord, EffectType, RecordMedications } from '../Records/model';
import type { ParserRecord } from './model';

type UserId = string | number;

/** What the ids in a record read as. */
interface Names {
  readonly userId: UserId;
  /** By type and item id. */
  readonly items: Readonly<Record<FieldType, readonly (string | undefined)[]>>;
  /** By effect and nid. */
  readonly medications: Readonly<Record<EffectType, Readonly<Record<string, string>>>>;
}

type MedicationNames = Readonly<Record<EffectType, readonly string[]>>;

const nothing: readonly never[] = [];
const noMedications: MedicationNames = { alleviating: nothing, ineffective: nothing, aggravating: nothing };

export const OFFLINE_USER = 'offline_user';

/** What was converted holds for as long as every name stays the same, whatever else changes in the lists. */
let lastRun = emptyRun('');

function emptyRun(names: string) {
  return {
    names,
    records: new WeakMap<DiaryRecord, ParserRecord>(),
    /** Thousands of records hold the same few choices and share one list of their names. */
    choices: new Map<string, readonly string[]>(),
  };
}

/** The records with names in place of ids. Items and medications that have left the lists are left out. */
export function recordsDataTransformer(
  records: readonly DiaryRecord[],
  fields: FieldsState,
  userId?: number,
): ParserRecord[] {
  const names = namesOf(fields, userId || OFFLINE_USER);
  const namesText = JSON.stringify(names);
  if (namesText !== lastRun.names) lastRun = emptyRun(namesText);
  const converted = lastRun.records;
  return records.map((record) => {
    let result = converted.get(record);
    if (!result) {
      result = convert(record, names, lastRun.choices);
      converted.set(record, result);
    }
    return result;
  });
}

function namesOf(fields: FieldsState, userId: UserId): Names {
  const itemNames = (type: FieldType) => fields[type].map((item) => item?.name);
  return {
    userId,
    items: {
      location: itemNames('location'),
      character: itemNames('character'),
      symptom: itemNames('symptom'),
      environment: itemNames('environment'),
      meaningful_activities: itemNames('meaningful_activities'),
      alleviating_factor: itemNames('alleviating_factor'),
      ineffective_factor: itemNames('ineffective_factor'),
      aggravating_factor: itemNames('aggravating_factor'),
    },
    medications: {
      alleviating: medicationNames(fields.alleviating_factor),
      ineffective: medicationNames(fields.ineffective_factor),
      aggravating: medicationNames(fields.aggravating_factor),
    },
  };
}

function medicationNames(list: readonly (FieldItem | null)[]): Record<string, string> {
  const names: Record<string, string> = {};
  for (const item of list) {
    if (!item?.isMedication) continue;
    for (const { nid } of item.medication ?? []) names[nid] ??= formatMedicationField(item) || item.name;
  }
  return names;
}

function convert(record: DiaryRecord, names: Names, choices: Map<string, readonly string[]>): ParserRecord {
  const { type, recordTime, timeOffset } = record;
  const isPain = type === 'PainRecord';
  const itemNames = (type: FieldType): readonly string[] => {
    const ids = record.fields[type];
    if (!ids?.length) return nothing;
    const choice = `${type} ${ids.join()}`;
    let chosen = choices.get(choice);
    if (!chosen) {
      chosen = ids.map((id) => names.items[type][id]).filter((name) => name !== undefined);
      choices.set(choice, chosen);
    }
    return chosen;
  };
  const medications = isPain ? medicationsByEffect(record.medications, names) : noMedications;
  return {
    pain_record_type: type,
    severity: Math.trunc(isPain ? record.severity : record.score),
    timing: recordTime,
    time_offset: timeOffset,
    pain_duration: isPain ? record.lengthOfPainValue : 0,
    pain_type: isPain && record.lengthOfPainType !== 'none' ? record.lengthOfPainType : null,
    patient_id: names.userId,
    location: itemNames('location'),
    character: itemNames('character'),
    symptom: itemNames('symptom'),
    environment: itemNames('environment'),
    meaningful_activities: itemNames('meaningful_activities'),
    alleviating: {
      effective: join(itemNames('alleviating_factor'), medications.alleviating),
      ineffective: join(itemNames('ineffective_factor'), medications.ineffective),
    },
    aggravating: join(itemNames('aggravating_factor'), medications.aggravating),
  };
}

function medicationsByEffect(taken: RecordMedications, names: Names): MedicationNames {
  let byEffect = noMedications;
  for (const nid in taken) {
    const effect = taken[nid]?.typeOfMedication;
    const name = effect && names.medications[effect][nid];
    if (name) byEffect = { ...byEffect, [effect]: [...byEffect[effect], name] };
  }
  return byEffect;
}

function join(items: readonly string[], medications: readonly string[]): readonly string[] {
  return medications.length > 0 ? [...items, ...medications] : items;
}
