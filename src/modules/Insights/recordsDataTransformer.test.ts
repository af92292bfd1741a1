/*
 * Checks how diary records become parser records: ids are replaced by names, medications are
 * sorted by effect, and missing values stay distinct from 0. The later tests are about the cache,
 * which must return the same object while the names in use are unchanged and a new one when any of
 * them changes. The transformer keeps its cache between the tests, so their order and the user ids
 * they pass matter.
 */
import type { AppAction } from '@/core/store/types';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { medication } from '@/testing/exampleMeds';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { recordsDataTransformer } from './recordsDataTransformer';

/**
 * The medication is put into the field lists under nid 12, the key by which the records below
 * refer to it.
 */
const advil = medication({ nid: 12, common_name: 'Ibuprofen', brand_name: 'Advil', strength: '200' });
const fields = FieldsReducer(getDefaultFields(), addOfflineMedicationToFields(advil));
const name = (type: keyof typeof fields, id: number) => fields[type][id]?.name;

// Covers the gaps as well: location 999 and medication 13 are in no list and are left out, the
// locations keep the order of the record, the type 'none' becomes null, and a severity of 0 stays
// 0. The ineffective medication follows the ineffective items.
test('a pain record gets the names of its items and medications', () => {
  const record = painRecord({
    severity: 0,
    lengthOfPainValue: 600,
    lengthOfPainType: 'none',
    fields: {
      location: [9, 999, 1],
      ineffective_factor: [3],
      alleviating_factor: [2],
      aggravating_factor: [1],
    },
    medications: { 12: { typeOfMedication: 'ineffective' }, 13: { typeOfMedication: 'alleviating' } },
  });
  expect(recordsDataTransformer([record], fields, 7)).toEqual([
    {
      pain_record_type: 'PainRecord',
      severity: 0,
      timing: record.recordTime,
      time_offset: record.timeOffset,
      pain_duration: 600,
      pain_type: null,
      patient_id: 7,
      location: [name('location', 9), name('location', 1)],
      character: [],
      symptom: [],
      environment: [],
      meaningful_activities: [],
      alleviating: {
        effective: [name('alleviating_factor', 2)],
        ineffective: [name('ineffective_factor', 3), 'Advil (Ibuprofen) - 200mg'],
      },
      aggravating: [name('aggravating_factor', 1)],
    },
  ]);
});

test('a missing severity is no 0', () => {
  expect(recordsDataTransformer([painRecord({ severity: null })], fields)[0]?.severity).toBeNull();
});

// No user id is passed here, so the owner is 'offline_user'.
test('the score of a reflection takes the place of the severity', () => {
  const record = dailyReflection({ score: 7, fields: { meaningful_activities: [2] } });
  expect(recordsDataTransformer([record], fields)).toEqual([
    expect.objectContaining({
      severity: 7,
      patient_id: 'offline_user',
      meaningful_activities: [name('meaningful_activities', 2)],
    }),
  ]);
});

test('a record is converted again only when it or one of its names changes', () => {
  const record = painRecord({
    fields: { location: [9] },
    medications: { 12: { typeOfMedication: 'alleviating' } },
  });
  const [first] = recordsDataTransformer([record], fields);
  // toBe compares identity: the converted record itself is reused, even though it now stands in
  // another place and next to a new record.
  expect(recordsDataTransformer([painRecord(), record], fields)[1]).toBe(first);

  const rename = (fieldId: number): AppAction => ({
    type: 'EDIT_FIELD',
    payload: { fieldType: 'location', fieldId, fieldName: 'Temple' },
  });
  // None of these changes a name that the record uses. Location 1 occurs in the first test, but
  // for user 7, and that run was dropped when the owner changed.
  const unrelated: AppAction[] = [
    { type: 'ADD_FIELD', payload: { fieldType: 'location', fieldName: 'Ear' } },
    addOfflineMedicationToFields(medication({ nid: 13 })),
    rename(1),
  ];
  const others = unrelated.reduce(FieldsReducer, fields);
  expect(recordsDataTransformer([record], others)[0]).toBe(first);

  const renamed = FieldsReducer(others, rename(9));
  // The new name of location 9 no longer matches the one noted in the cache, so the same record is
  // converted again.
  expect(recordsDataTransformer([record], renamed)[0]?.location).toEqual(['Temple']);
  // Going back to the older fields must bring back the older name and not the cached 'Temple'.
  expect(recordsDataTransformer([record], fields)[0]?.location).toEqual([name('location', 9)]);
});

test('a name that arrives after the record is found', () => {
  // Ids are positions in the list, so its length is the id that the next added item gets.
  const id = fields.location.length;
  const record = painRecord({ fields: { location: [id] } });
  // This first run matters: it makes the cache note that the id had no name, which the later name
  // then contradicts.
  expect(recordsDataTransformer([record], fields)[0]?.location).toEqual([]);
  const added = FieldsReducer(fields, {
    type: 'ADD_FIELD',
    payload: { fieldType: 'location', fieldName: 'Ear' },
  });
  expect(recordsDataTransformer([record], added)[0]?.location).toEqual(['Ear']);
});
