/*
 * Checks the translation between the entries that the app keeps and the records that the server
 * exchanges, in both directions. The default lists with one added medication are indexed once and
 * shared by the tests. Some send an entry out with recordToServer and read it back with
 * recordToLocal; others start from server content through read. The expected ids follow from
 * positions in those lists, so changing the default lists can break expectations here.
 */
import type { FactorEntry, RecordContent } from '@/core/server/operations/records';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { FieldsReducer } from '@/modules/Fields/reducer';
import type { DailyReflection, DiaryRecord, PainRecord } from '@/modules/Records/model';
import { medication } from '@/testing/exampleMeds';
import { dailyReflection, painRecord, recordAnswers, reflectionAnswers } from '@/testing/exampleRecords';
import { indexFields } from './entryValues';
import { recordToLocal, recordToServer } from './recordFormat';

/**
 * The added medication has id 500 in the expectations below. Its own dosage is 2, so a 2 from the
 * server comes back with otherDosage false, while a 7 sets it.
 */
const fields = FieldsReducer(undefined, addOfflineMedicationToFields(medication({ dosage: [{ value: 2 }] })));
const index = indexFields(fields);
const pill = { value: 'Ibuprofen (Advil) - 200mg', dosage_units: 'tablets' };
/**
 * The slice starts at 5, so heat has id 5 and ice has id 6.
 */
const [heat, ice] = fields.alleviating_factor.slice(5, 7).map((item) => item!.name);

/**
 * Content is spread last, so a caller can replace the record type and read a reflection through
 * the same helper.
 */
const read = (content: Partial<RecordContent>) =>
  recordToLocal(
    {
      record_type: 'pain_record',
      record_id: 1,
      created: 2,
      content: { pain_record_type: 'PainRecord', ...content },
    },
    index,
  );

test('a record names its values on the server, and gets their ids back', () => {
  // Id 999 is in no list, neither as a location nor as a medication, so it should be missing from
  // what is sent.
  const record = painRecord({
    idOnServer: 7,
    fields: { location: [1, 999], alleviating_factor: [5], ineffective_factor: [6], aggravating_factor: [1] },
    medications: {
      500: { typeOfMedication: 'ineffective', dosage: '2' },
      999: { typeOfMedication: 'aggravating' },
    },
  });
  const sent = recordToServer(record, index);
  expect(sent).toMatchObject({
    record_id: 7,
    created: record.createDate,
    updated_local: record.localUpdated,
  });
  // toMatchObject compares arrays by length too, so this also proves that nothing was sent for
  // 999. A value that didn't help is sent twice: ice stands in alleviating_factor with
  // effectiveness 0 and again in ineffective_factor.
  expect(sent.content).toMatchObject({
    location: [fields.location[1]?.name],
    alleviating_factor: [
      { value: heat, effectiveness: '1' },
      { value: ice, effectiveness: '0' },
      { ...pill, dosage: '2', effectiveness: '0' },
    ],
    ineffective_factor: [{ value: ice, effectiveness: '0' }],
    aggravating_factor: [{ effectiveness: '0' }],
  });
  const { fields: chosen, ...back } = recordToLocal(sent, index);
  // Location 999 was lost on the way out, so 1 alone returns. Ice comes back once, in
  // ineffective_factor, although it was sent in two lists.
  expect(chosen).toEqual({ ...record.fields, location: [1] });
  expect(back).toHaveProperty('medications', {
    500: { typeOfMedication: 'ineffective', dosage: '2', otherDosage: false },
  });
});

/** What never leaves the device, or is the server's. */
type Local =
  | 'type'
  | 'id'
  | 'updateDate'
  | 'isDuplicate'
  | 'synced'
  | `flag_${'created' | 'updated' | 'deleted' | 'sent'}`;
/**
 * Members that one kind alone has are not covered here; the example answers of that kind add them
 * to the round trip.
 */
type Shared = Omit<Pick<PainRecord, keyof PainRecord & keyof DailyReflection>, Local | 'time_set'>;

/** What both kinds of entry have. The type check asks for each new member here. */
const shared: Required<Shared> = {
  idOnServer: 7,
  createDate: 1,
  localUpdated: 2,
  recordTime: 3,
  timeOffset: 4,
  note: 'Slept badly',
  fields: {},
  deviceId: 'phone',
  deleted: true,
  history: [1],
  unknown: { members: { mood: 'calm' } },
};

// The factories supply the type and whatever isn't compared. The values in members differ from the
// defaults on purpose where it matters, such as deleted being true, so a member that is dropped on
// the way can't pass by falling back to its default.
test.each([
  [painRecord(), { ...shared, ...recordAnswers, fields: { location: [1] } }],
  [dailyReflection(), { ...shared, ...reflectionAnswers, fields: { meaningful_activities: [1] } }],
])('every member of an entry comes back from the server as it was sent', (entry, members) => {
  const sent = recordToServer({ ...entry, ...members } as DiaryRecord, index);
  expect(recordToLocal(sent, index)).toMatchObject(members);
});

// Each also answers what this app asks only of the other kind.
test.each<RecordContent>([
  {
    ...recordToServer(dailyReflection(reflectionAnswers), index).content,
    pain_record_type: 'PainRecord',
    ...{ mood: 'calm', pain_type: 'Pulsating', pain_duration_type: 'weeks', pain_duration_unit: 'Weeks' },
    location: [{ value: fields.location[1]!.name, side: 'left' } as FactorEntry, 'Wing'],
    alleviating_factor: [
      { value: heat!, effectiveness: '1', hours: 2 } as FactorEntry,
      { value: ice!, effectiveness: '0.5' },
      { ...pill, dosage: '2', effectiveness: '0.5', taken_at: 12 } as FactorEntry,
      { value: 'Magnet', effectiveness: '1' },
    ],
  },
  {
    ...recordToServer(painRecord(recordAnswers), index).content,
    ...{ pain_record_type: 'DailyReflection', steps: 9000 },
    alleviating_factor: [{ ...pill, dosage: '2', effectiveness: '1' }],
  },
])('what only a newer app knows goes back as it came', (content) => {
  // Only the note is edited, so a difference elsewhere comes from the translation. The first case
  // is a pain record with members such as mood, the second a reflection with steps and a
  // medication that helped.
  const corrected = { ...read(content), note: 'Corrected' };
  const sent = recordToServer(corrected, index).content;
  // The factors are left to the next check, because their order may change on the way.
  expect(sent).toMatchObject({ ...content, notes: 'Corrected', alleviating_factor: expect.anything() });
  // Jest compares sets by content and ignores order, so the same factors in another order still
  // count as equal.
  const sorted = (values: RecordContent['alleviating_factor']) => new Set(values);
  expect(sorted(sent.alleviating_factor)).toEqual(sorted(content.alleviating_factor));
});

test('a value that turns out not to help keeps what only a newer app knows, but for how much it helped', () => {
  const partly = { value: ice!, effectiveness: '0.5', hours: 2 };
  // An effectiveness of 0.5 is read into ineffective_factor, which is where the next line takes
  // the id from.
  const entry = read({ alleviating_factor: [partly] });
  const moved = { ...entry, fields: { alleviating_factor: entry.fields.ineffective_factor } };
  // Moving the id to alleviating_factor replaces 0.5 by 1, while hours stays 2. The remembered
  // effectiveness must give way, or the user's change would be undone by the old value.
  expect(recordToServer(moved, index).content.alleviating_factor).toEqual([
    { ...partly, effectiveness: '1' },
  ]);
});

test('a reflection’s score travels as a severity', () => {
  const sent = recordToServer(dailyReflection({ score: 8, deviceId: 'phone' }), index);
  expect(sent.content).toMatchObject({
    pain_record_type: 'DailyReflection',
    severity: 8,
    device_id: 'phone',
  });
  // toMatchObject would overlook an additional member, so the absence of a member that belongs to
  // pain records is checked on its own.
  expect(sent.content).not.toHaveProperty('no_medications');
  expect(recordToLocal(sent, index)).toMatchObject({ type: 'DailyReflection', score: 8 });
});

// Each row lays some content over a bare pain record. The text 86400 becomes a number and, being
// exactly one day, implies all_day; 900.5 is cut to 900 and implies duration; a type that the
// server does send wins over the implied one. A factor given as a bare name counts as ineffective,
// and a name that no list holds gets no id.
test.each<[Partial<RecordContent>, object]>([
  [{}, { note: '', severity: null, lengthOfPainValue: 0, durationType: null, deleted: false }],
  [{ pain_duration: '86400' }, { lengthOfPainValue: 86_400, durationType: 'all_day' }],
  [{ pain_duration: 900.5 }, { lengthOfPainValue: 900, durationType: 'duration' }],
  [{ pain_duration: 900, pain_duration_type: 'end_date' }, { durationType: 'end_date' }],
  [
    { alleviating_factor: [heat!, 'Unknown'] },
    { fields: { alleviating_factor: [], ineffective_factor: [5] } },
  ],
  [
    { aggravating_factor: [{ ...pill, dosage_units: 'drops', dosage: 7 }] },
    { medications: { 500: { typeOfMedication: 'aggravating', dosage: '7', otherDosage: true } } },
  ],
])('the server’s %j is read as %j', (content, expected) => {
  expect(read(content)).toMatchObject(expected);
});
