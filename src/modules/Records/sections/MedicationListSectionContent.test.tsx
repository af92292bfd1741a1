/*
 * Checks which medications the section lists and what a press on them stores. The example list has
 * one factor with two forms and one hidden factor. Each test renders the section over a store with
 * this list, and those that press rows read the edited record's medications through the function
 * that `showSection` returns.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { prepareFactor } from '@/modules/Fields/prepareFactor';
import { medication } from '@/testing/exampleMeds';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import type { RecordMedications } from '../model';
import { MedicationListSectionContent } from './MedicationListSectionContent';

const tablets = medication({ nid: 1, dosage_units: 'tablets' });
const drops = medication({ nid: 2, dosage_units: 'drops' });
const hidden = medication({ nid: 3, common_name: 'Aspirin', brand_name: 'Generic' });
/**
 * Joins the given forms into one factor, which takes its other properties from the first. At least
 * one form is needed.
 */
const factor = (...forms: (typeof tablets)[]) => {
  const items = forms.map((form) => prepareFactor(form, 'alleviating_factor'));
  return { ...items[0]!, medication: items.flatMap((item) => item.medication) };
};

async function showSection(medications: RecordMedications = {}) {
  const items = [factor(tablets, drops), { ...factor(hidden), show: 0 as const }];
  const store = exampleStore({
    fields: { alleviating_factor: items.map((item, id) => ({ ...item, id })) },
    records: diary({ current: { record: painRecord({ medications }) } }),
  });
  await renderPart(
    <Provider store={store}>
      <MedicationListSectionContent />
    </Provider>,
  );
  // A function, because the state has to be read anew after each press.
  return () => store.getState().records.current.record?.medications;
}

test('each form of a medication can be ticked', async () => {
  const taken = await showSection();
  await fireEvent.press(screen.getByText(/Drops/));
  expect(taken()).toEqual({ 2: { typeOfMedication: 'alleviating' } });
  await fireEvent.press(screen.getByText(/Tablets/));
  // Integer-like keys are listed in ascending order, so '1' comes first although it was ticked
  // last.
  expect(Object.keys(taken()!)).toEqual(['1', '2']);
});

test('a medication that was hidden since is listed where the record holds it, also once it is unticked', async () => {
  const taken = await showSection({ 3: { typeOfMedication: 'alleviating' } });
  const row = () => screen.getByRole('checkbox', { name: /Aspirin/ });
  // This press unticks the row, which must still be there for the next one.
  await fireEvent.press(row());
  expect(taken()).toEqual({});
  await fireEvent.press(row());
  expect(taken()).toEqual({ 3: { typeOfMedication: 'alleviating' } });
});

test('a hidden medication is listed nowhere else', async () => {
  await showSection();
  expect(screen.queryByText(/Aspirin/)).toBeNull();
});
