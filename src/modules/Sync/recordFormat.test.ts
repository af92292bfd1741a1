import type { RecordContent } from '@/core/server/operations/records';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { medication } from '@/testing/exampleMeds';
import { dailyReflection, painRecord, recordAnswers, reflectionAnswers } from '@/testing/exampleRecords';
import { indexFields, recordToLocal, recordToServer } from './recordFormat';

const fields = FieldsReducer(undefined, addOfflineMedicationToFields(medication({ dosage: [{ value: 2 }] })));
const index = indexFields(fields);
const pill = { value: 'Ibuprofen (Advil) - 200mg', dosage_units: 'tablets' };
const [heat, ice] = fields.alleviating_factor.slice(5, 7).map((item) => item!.name);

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
  expect(chosen).toEqual({ ...record.fields, location: [1] });
  expect(back).toHaveProperty('medications', {
    500: { typeOfMedication: 'ineffective', dosage: '2', otherDosage: false },
  });
});

test.each([
  [painRecord(recordAnswers), recordAnswers],
  [dailyReflection(reflectionAnswers), reflectionAnswers],
])('every answer comes back from the server as it was sent', (entry, answers) => {
  expect(recordToLocal(recordToServer(entry, index), index)).toMatchObject(answers);
});

test('a reflection’s score travels as a severity', () => {
  const sent = recordToServer(dailyReflection({ score: 8, deviceId: 'phone' }), index);
  expect(sent.content).toMatchObject({
    pain_record_type: 'DailyReflection',
    severity: 8,
    device_id: 'phone',
  });
  expect(sent.content).not.toHaveProperty('no_medications');
  expect(recordToLocal(sent, index)).toMatchObject({ type: 'DailyReflection', score: 8 });
});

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
