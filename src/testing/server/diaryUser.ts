/*
 * Drives a `TestPhone` by dispatching actions to its store, and reads the outcome back from its
 * state. The writers change only the phone, `syncFully` then exchanges the changes with the
 * server, and `writeDiary` alternates the two to fill an account. `viewOf` reduces the state to
 * sorted names and plain values without ids, so that the views of two phones can be compared.
 */
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { sync } from '@/core/server/sync';
import { addField, changePositions, changeShow } from '@/modules/Fields/actions';
import { type FieldItem, FIELDS_ALL, type FieldType } from '@/modules/Fields/model';
import type { EditedPainCondition, Medication, PainCondition } from '@/modules/Meds/model';
import {
  addMedicationOfflineMeds,
  addPainConditionOfflineMeds,
  editPainConditionOfflineMeds,
  takeOfflineIds,
} from '@/modules/MedsEditor/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { saveDailyReflection, saveRecord } from '@/modules/Records/actions';
import { toDraft } from '@/modules/Records/applyEdits';
import { createEmpty, createEmptyReflection } from '@/modules/Records/entries';
import type { DailyReflection, DiaryRecord, PainRecord } from '@/modules/Records/model';
import { medication } from '../exampleMeds';
import type { TestPhone } from './TestPhone';

/** What a user does on a test phone, through the actions that the screens use. None of it starts a sync. */

/** Saves a new pain record, or the changes to a stored one. */
export function writeRecord(phone: TestPhone, changes: Partial<PainRecord>, stored?: PainRecord): void {
  const opened = stored ? toDraft(stored) : createEmpty(phone.now());
  // Members of `changes` replace the opened ones whole: a `fields` with only `symptom` drops the
  // values of the other types. `saveRecord` gets no entry as an argument, so this must come first.
  phone.dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record: { ...opened, ...changes } } });
  void phone.dispatch(saveRecord());
}

export function writeReflection(
  phone: TestPhone,
  changes: Partial<DailyReflection>,
  stored?: DailyReflection,
): void {
  const opened = stored ? toDraft(stored) : createEmptyReflection(phone.now());
  phone.dispatch({ type: 'PREPARE_NEW_RECORD', payload: { reflection: { ...opened, ...changes } } });
  void phone.dispatch(saveDailyReflection());
}

export function writeEntry(
  phone: TestPhone,
  changes: Partial<Pick<DiaryRecord, 'note' | 'fields'>>,
  stored: DiaryRecord,
) {
  if (stored.type === 'PainRecord') writeRecord(phone, changes, stored);
  else writeReflection(phone, changes, stored);
}

/** The device's evening of a day in January 2020, or of one that many days later. */
export function evening(day: number): number {
  // Month 0 is January and 20 is the local hour, so `evening(2)` is 3 January at 20:00.
  return new Date(2020, 0, 1, 20).getTime() + day * MILLISECONDS_IN_DAY;
}

export function addMedication(phone: TestPhone, members: Partial<Medication> = {}): Promise<void> {
  // The new ids are spread last, so an `id`, `fid` or `nid` in `members` has no effect.
  const ids = phone.dispatch(takeOfflineIds('id', 'fid', 'nid'));
  return phone.dispatch(addMedicationOfflineMeds(medication({ ...members, ...ids })));
}

/** Without a `fid` from the catalog it is one that the user named. */
export function addCondition(
  phone: TestPhone,
  members: Partial<EditedPainCondition> & { value: string },
): void {
  // `members` comes last and overrides the defaults. With `fid: 78` both ids are 78; with only a
  // value, `fid` stays null and `original_fid` undefined.
  void phone.dispatch(
    addPainConditionOfflineMeds({ fid: null, original_fid: members.fid, isShow: 1, ...members }),
  );
}

/** Another `fid`, or null, replaces the condition. */
export function editCondition(
  phone: TestPhone,
  stored: PainCondition,
  changes: Partial<EditedPainCondition>,
): void {
  // `original_fid` keeps the stored `fid` while `changes` may bring another: 78 changed to null
  // gives `fid` null and `original_fid` 78.
  void phone.dispatch(editPainConditionOfflineMeds({ ...stored, original_fid: stored.fid, ...changes }));
}

/** Something of everything, all of it synced. */
export async function writeDiary(phone: TestPhone): Promise<void> {
  addCondition(phone, { fid: 78, value: 'Migraine' });
  addCondition(phone, { value: 'My knee' });
  // The conditions are already in the state here, although their dispatches weren't awaited.
  const purpose = selectPainConditions(phone.state).map(({ fid }) => fid);
  await addMedication(phone, { strength: '1', purpose });
  for (const name of ['Dull', 'Late']) phone.dispatch(addField('symptom', name));
  // The ids used below are read only after this sync, so the record refers to those that the
  // values and the medication have by then.
  await syncFully(phone);

  // Relies on the order of the list: "Dull" was added before "Late".
  const [dull, late] = ownValues(phone, 'symptom');
  const { nid } = selectMedications(phone.state)[0]!;
  writeRecord(phone, {
    note: 'Kept',
    fields: { symptom: [0, dull!.id] },
    medications: { [nid]: { typeOfMedication: 'alleviating' as const, dosage: '2' } },
  });
  writeRecord(phone, { note: 'Deleted' });
  writeReflection(phone, { note: 'Fine' });
  phone.dispatch(changeShow('location', 1, false));
  phone.dispatch(changePositions('symptom', [{ id: late!.id, position: 70 }]));
  phone.dispatch({ type: 'SET_WEIGHT', payload: '70' });
  phone.dispatch({ type: 'SAVE_MY_PROFILE' });
  await syncFully(phone);
}

/**
 * An item's id is its index in the list, as the lookup in `viewOf` shows. Empty places are null
 * and deleted items stay, so both are filtered out here.
 */
export function liveValues({ state }: TestPhone, type: FieldType): FieldItem[] {
  return state.fields[type].filter((item): item is FieldItem => item !== null && !item.deleted);
}

export function ownValues(phone: TestPhone, type: FieldType): FieldItem[] {
  return liveValues(phone, type).filter((item) => !item.systemDefault && !item.isMedication);
}

/** A sync of its own, from start to close. Needs jest's fake timers. */
export async function syncFully(phone: TestPhone): Promise<void> {
  // A sync that is already running is waited for first, and its failure ignored; without one,
  // `false` settles at once. The timers then move on two seconds before the sync that counts,
  // whose failure does reach the caller.
  await Promise.allSettled([phone.state.sync.sync_in_progress && phone.dispatch(sync())]);
  jest.advanceTimersByTime(2000);
  await phone.dispatch(sync());
  jest.advanceTimersByTime(2000);
}

/**
 * Stands in for the `nid` in views. Brand and strength units are left out, so a difference in
 * those goes unnoticed.
 */
function medicationText({ common_name, strength, dosage_units }: Medication): string {
  return `${common_name} ${strength} ${dosage_units}`;
}

/** What the user can see on a phone, free of all that differs between devices by design. */
export function viewOf(phone: TestPhone) {
  const { fields, records } = phone.state;
  const medications = selectMedications(phone.state);
  const conditions = selectPainConditions(phone.state);
  // Looks ids up in the full list, so a deleted value still shows in its entry, while an id
  // without an item is dropped.
  const valuesOf = (entry: DiaryRecord) =>
    FIELDS_ALL.flatMap((type) =>
      (entry.fields[type] ?? []).flatMap((id) =>
        fields[type][id] ? `${type}: ${fields[type][id].name}` : [],
      ),
    );
  const takenIn = (entry: DiaryRecord) =>
    medications.flatMap((each) => {
      // Reflections have no medications, and a `nid` that no listed medication has doesn't show
      // up.
      const taken = entry.type === 'PainRecord' && entry.medications[each.nid];
      return taken ? `${taken.typeOfMedication}: ${medicationText(each)}` : [];
    });
  // Orders by JSON text, as the items have no common key. The copy matters because `sort` works in
  // place and would reorder the state.
  const sorted = <Item>(items: readonly Item[]) =>
    [...items].sort((one, other) => (JSON.stringify(one) < JSON.stringify(other) ? -1 : 1));

  // A purpose whose condition is missing stays as undefined, so the loss shows in a comparison. A
  // missing `diagnosed` becomes null, because `toEqual` tells null from undefined.
  return {
    entries: sorted(
      records.list.map((entry) => ({
        note: entry.note,
        time: entry.recordTime + entry.timeOffset,
        level: entry.type === 'PainRecord' ? entry.severity : entry.score,
        values: valuesOf(entry).sort(),
        medications: takenIn(entry).sort(),
      })),
    ),
    values: FIELDS_ALL.flatMap((type) =>
      liveValues(phone, type).map(({ name, show }) => `${type}: ${name}${show ? '' : ' (hidden)'}`),
    ).sort(),
    medications: sorted(
      medications.map((each) => ({
        name: medicationText(each),
        notes: each.med_notes,
        dosages: each.dosage?.map(({ value }) => value),
        purposes: each.purpose
          ?.map((fid) => conditions.find((condition) => condition.fid === fid)?.value)
          .sort(),
      })),
    ),
    conditions: sorted(conditions.map(({ value, diagnosed }) => ({ value, diagnosed: diagnosed ?? null }))),
  };
}
