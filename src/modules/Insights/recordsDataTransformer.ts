import { getLang } from '../../core/catalogs/getLang';
import type { FieldItem, FieldsState, FieldType } from '../Fields/model';
import { formatMedicationField } from '../Meds/display';
import type { DiaryRecord, EffectType, RecordMedications } from '../Records/model';
import type { ParserRecord } from './model';

type UserId = string | number;

/** What the records' ids read as, for one state of the value lists, one language and one user. */
interface Names {
  readonly language: string;
  readonly userId: UserId;
  readonly items: FieldsState;
  /** By the medication's nid. */
  readonly medications: Readonly<Record<EffectType, ReadonlyMap<string, string>>>;
  readonly converted: WeakMap<DiaryRecord, ParserRecord>;
}

/** The same value lists give the same names, so a save converts only the record that it changed. */
const known = new WeakMap<FieldsState, Names>();

type MedicationNames = Readonly<Record<EffectType, readonly string[]>>;

const nothing: readonly never[] = [];
const noMedications: MedicationNames = { alleviating: nothing, ineffective: nothing, aggravating: nothing };

export const OFFLINE_USER = 'offline_user';

/** The records with names in place of ids. Items and medications that have left the lists are left out. */
export function recordsDataTransformer(
  records: readonly DiaryRecord[],
  fields: FieldsState,
  userId?: number,
): ParserRecord[] {
  const names = namesOf(fields, userId || OFFLINE_USER);
  return records.map((record) => {
    let converted = names.converted.get(record);
    if (!converted) {
      converted = convert(record, names);
      names.converted.set(record, converted);
    }
    return converted;
  });
}

function namesOf(fields: FieldsState, userId: UserId): Names {
  const language = getLang();
  const last = known.get(fields);
  if (last && last.language === language && last.userId === userId) return last;
  const names: Names = {
    language,
    userId,
    items: fields,
    medications: {
      alleviating: medicationNames(fields.alleviating_factor),
      ineffective: medicationNames(fields.ineffective_factor),
      aggravating: medicationNames(fields.aggravating_factor),
    },
    converted: new WeakMap(),
  };
  known.set(fields, names);
  return names;
}

function medicationNames(list: readonly (FieldItem | null)[]): Map<string, string> {
  const names = new Map<string, string>();
  for (const item of list) {
    if (!item?.isMedication) continue;
    const name = formatMedicationField(item) || item.name;
    for (const { nid } of item.medication ?? []) {
      if (!names.has(String(nid))) names.set(String(nid), name);
    }
  }
  return names;
}

function convert(record: DiaryRecord, names: Names): ParserRecord {
  const { type, recordTime, timeOffset } = record;
  const isPain = type === 'PainRecord';
  const itemNames = (type: FieldType): readonly string[] => {
    const ids = record.fields[type];
    if (!ids?.length) return nothing;
    const items = names.items[type];
    const known = ids.every((id) => items[id]) ? ids : ids.filter((id) => items[id]);
    return known.map((id) => items[id]?.name ?? '');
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
    const name = effect && names.medications[effect].get(nid);
    if (name) byEffect = { ...byEffect, [effect]: [...byEffect[effect], name] };
  }
  return byEffect;
}

function join(items: readonly string[], medications: readonly string[]): readonly string[] {
  return medications.length > 0 ? [...items, ...medications] : items;
}
