/*
 * Checks the legend against real field state, built from the defaults by two actions. "Head"
 * appears twice: the built-in location becomes "Kopf", while the symptom that was added keeps its
 * name.
 */
import { addOfflineMedicationsArrayToFields } from '@/modules/Fields/actions';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { medication } from '@/testing/exampleMeds';
import { calendarLegend } from './calendarLegend';

test('the legend names the overlays in their order, and translates only built-in values', () => {
  FieldNames.setLanguage('de');
  const fields = [
    addOfflineMedicationsArrayToFields([medication({ nid: -1, fid: -1, common_name: 'Ibuprofen' })]),
    { type: 'ADD_FIELD', payload: { fieldType: 'symptom', fieldName: 'Head' } } as const,
  ].reduce(FieldsReducer, getDefaultFields());
  // The name is read back from the state, because it need not equal the medication's common name.
  const pill = fields.alleviating_factor.at(-1)!.name;
  const overlays = {
    symptom: ['Head'],
    pref_type: ['calendar'],
    location: ['Head'],
    alleviating_factor: [pill],
  };

  // Comparing entries also checks their order, and that `pref_type`, which is no field, is left
  // out.
  expect(Object.entries(calendarLegend(overlays, fields))).toEqual([
    ['Other Associated Symptom', ['Head']],
    ['Location', ['Kopf']],
    ['Intervention', [expect.stringContaining('Ibuprofen')]],
  ]);
});
