/*
 * Converts diary records into the form the parser reads, with names in place of ids. Converted
 * records are cached in lastRun, along with every name that was looked up for them. On each call
 * the noted names are compared with the current ones; the cache goes on if they all match and the
 * owner is the same, and otherwise a new run starts empty. Records are recognised by identity, so
 * a changed record has to be a new object.
 */
import { formatMedicationField } from '@/modules/Fields/medicationDisplay';
import type { FieldItem, FieldsState, FieldType } from '@/modules/Fields/model';
import type { DiaryRecord, EffectType, RecordMedications } from '@/modules/Records/model';
import type { ParserRecord } from './model';

type UserId = string | number;
/** A value list, or the medications that had one effect. */
type ListName = FieldType | EffectType;
/** By the ids that records hold. */
type NamesById = Readonly<Record<string, string | undefined>>;
/**
 * Items are found by their position in a list, medications by their nid, hence the separate keys
 * for value lists and effects.
 */
type Names = Readonly<Record<ListName, NamesById>>;

type MedicationNames = Readonly<Record<EffectType, readonly string[]>>;

const nothing: readonly never[] = [];
/**
 * Shared by all records without medications, so it must never be changed in place.
 */
const noMedications: MedicationNames = { alleviating: nothing, ineffective: nothing, aggravating: nothing };

export const OFFLINE_USER = 'offline_user';

/**
 * One run is kept for the whole module: calls that alternate between two owners convert everything
 * anew each time.
 */
let lastRun = emptyRun(OFFLINE_USER);

function emptyRun(userId: UserId) {
  return {
    userId,
    /** All names used to convert records; the cached records stay valid until one of them changes. */
    used: {} as { [List in ListName]?: Record<string, string | undefined> },
    records: new WeakMap<DiaryRecord, ParserRecord>(),
    /** Thousands of records hold the same few choices and share one list of their names. */
    choices: new Map<string, readonly string[]>(),
  };
}

type Run = typeof lastRun;

/** The records with names in place of ids. Items and medications that have left the lists are left out. */
export function recordsDataTransformer(
  records: readonly DiaryRecord[],
  fields: FieldsState,
  userId?: number,
): ParserRecord[] {
  const names = namesOf(fields);
  // An id of 0 is treated like a missing one.
  const owner = userId || OFFLINE_USER;
  // The owner counts too, because the cached records carry it as their patient_id.
  if (owner !== lastRun.userId || !holds(lastRun, names)) lastRun = emptyRun(owner);
  const run = lastRun;
  return records.map((record) => {
    // The WeakMap lets go of a converted record once its diary record is no longer in use
    // elsewhere.
    let result = run.records.get(record);
    if (!result) {
      result = convert(record, names, run);
      run.records.set(record, result);
    }
    return result;
  });
}

/**
 * Compares the names in use and no others, so adding an item or renaming an unused one keeps the
 * cache. An id that had no name is noted as undefined, and a name that turns up for it later ends
 * the run.
 */
function holds({ used }: Run, names: Names): boolean {
  return (Object.keys(used) as ListName[]).every((list) =>
    Object.entries(used[list] ?? {}).every(([id, name]) => names[list][id] === name),
  );
}

function namesOf(fields: FieldsState): Names {
  // The position in the list is the id. An empty place gives undefined, as if the item didn't
  // exist.
  const itemNames = (type: FieldType): NamesById =>
    Object.fromEntries(fields[type].map((item, id) => [id, item?.name]));
  return {
    location: itemNames('location'),
    character: itemNames('character'),
    symptom: itemNames('symptom'),
    environment: itemNames('environment'),
    meaningful_activities: itemNames('meaningful_activities'),
    alleviating_factor: itemNames('alleviating_factor'),
    ineffective_factor: itemNames('ineffective_factor'),
    aggravating_factor: itemNames('aggravating_factor'),
    alleviating: medicationNames(fields.alleviating_factor),
    ineffective: medicationNames(fields.ineffective_factor),
    aggravating: medicationNames(fields.aggravating_factor),
  };
}

/**
 * If several items share a nid, the first one gives the name. An empty formatted name falls back
 * to the item's own.
 */
function medicationNames(list: readonly (FieldItem | null)[]): NamesById {
  const names: Record<string, string> = {};
  for (const item of list) {
    if (!item?.isMedication) continue;
    for (const { nid } of item.medication ?? []) names[nid] ??= formatMedicationField(item) || item.name;
  }
  return names;
}

function convert(record: DiaryRecord, names: Names, run: Run): ParserRecord {
  const { type, recordTime, timeOffset } = record;
  const isPain = type === 'PainRecord';
  const severity = isPain ? record.severity : record.score;
  // Looks a name up and notes it in run.used in one step. Names read in any other way would escape
  // the check in holds, and records would keep them after a change.
  const nameOf = (list: ListName, id: string | number) => ((run.used[list] ??= {})[id] = names[list][id]);
  const itemNames = (type: FieldType): readonly string[] => {
    const ids = record.fields[type];
    if (!ids?.length) return nothing;
    // The list belongs in the key, as the same ids mean other items elsewhere: 'location 9,1' and
    // 'symptom 9,1' are two choices.
    const choice = `${type} ${ids.join()}`;
    let chosen = run.choices.get(choice);
    if (!chosen) {
      // Unknown ids are dropped after the lookup, so they have been noted by then. A later record
      // with the same choice needs no lookup, because its names were noted in this run.
      chosen = ids.map((id) => nameOf(type, id)).filter((name) => name !== undefined);
      run.choices.set(choice, chosen);
    }
    return chosen;
  };
  const medications = isPain ? medicationsByEffect(record.medications, nameOf) : noMedications;
  return {
    pain_record_type: type,
    // An older diary can lack it altogether.
    severity: severity == null ? null : Math.trunc(severity),
    timing: recordTime,
    time_offset: timeOffset,
    pain_duration: isPain ? record.lengthOfPainValue : 0,
    pain_type: isPain && record.lengthOfPainType !== 'none' ? record.lengthOfPainType : null,
    patient_id: run.userId,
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

/**
 * Medications without an effect or a known name are skipped. New objects and lists are made at
 * each step because byEffect starts as the shared noMedications.
 */
function medicationsByEffect(
  taken: RecordMedications,
  nameOf: (effect: EffectType, nid: string) => string | undefined,
): MedicationNames {
  let byEffect = noMedications;
  for (const nid in taken) {
    const effect = taken[nid]?.typeOfMedication;
    const name = effect && nameOf(effect, nid);
    if (name) byEffect = { ...byEffect, [effect]: [...byEffect[effect], name] };
  }
  return byEffect;
}

/**
 * Without medications, the result is the shared list itself and not a copy, so parser records must
 * not be changed by their readers.
 */
function join(items: readonly string[], medications: readonly string[]): readonly string[] {
  return medications.length > 0 ? [...items, ...medications] : items;
}
