import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { formatMedicationField } from '@/modules/Fields/medicationDisplay';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import '@/start/catalogs';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { deleteMedicationOfflineMeds } from './actions';
import { addTemporaryPainConditionInfo } from './conditionBuffer';
import { medicationTitle } from './Lists/medicationRows';
import { loadMedication } from './loadStored';
import * as buffer from './medicationBuffer';
import { countAffectedRecords, saveCondition, saveMedication } from './saving';
import { searchMedication, searchPainCondition } from './search';
import { picksOf } from './SearchScenes/conditionPicks';

beforeEach(() => {
  jest.useFakeTimers({
    now: Date.parse('2024-03-14T15:00Z'),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  });
  setAppLanguage('de');
});
afterEach(() => setAppLanguage('en'));

async function twoPhones() {
  const server = new TestServer();
  const account = await server.createAccount();
  const [one, other] = [await TestPhone.start(server, account), await TestPhone.start(server, account)];
  const syncBoth = async () => {
    for (const phone of [one, other, one]) await user.syncFully(phone);
  };
  return { one, other, syncBoth };
}

const storedOn = (phone: TestPhone) => selectMedications(phone.state)[0]!;

/** What the profile's list, the lists of the record editor and of the filter, and the records say. */
function said(phone: TestPhone) {
  const { entries, medications } = user.viewOf(phone);
  return {
    list: selectMedications(phone.state).map((each) => medicationTitle(each)),
    offered: user
      .liveValues(phone, 'alleviating_factor')
      .filter((item) => item.medication)
      .map(formatMedicationField),
    records: entries.map((entry) => entry.medications),
    details: medications.map(({ dosages, purposes }) => ({ dosages, purposes })),
  };
}

const withStrength = (strength: string) => ({
  list: [`Paracetamol - Codeinphosphat Kombi - ${strength} mg`],
  offered: [`Paracetamol - Codeinphosphat Kombi (Generikum) - ${strength}mg`],
  records: [[`alleviating: Acetaminophen - codeine phosphate mixt ${strength} tablets`]],
  details: [{ dosages: ['0.5'], purposes: ['Migräne'] }],
});

test('a mixture is found, taken, changed and deleted, and both phones say the same at each step', async () => {
  const { one, other, syncBoth } = await twoPhones();
  const opening = { scene_key_to_return_after_save: null };
  const [pick] = picksOf(await one.dispatch(searchPainCondition('Migrä')));
  one.dispatch(
    addTemporaryPainConditionInfo({ ...opening, data: pick!, new_created: false, type_of_action: 'add' }),
  );
  await one.dispatch(saveCondition());

  const found = await one.dispatch(searchMedication('Codeinphosphat'));
  const med = found.find(({ common_name }) => common_name.endsWith('mixt'))!;
  one.dispatch(buffer.addTemporaryMedicationFromSearch({ ...opening, med }));
  one.dispatch(buffer.editTemporaryMedicationStrength(0, '300'));
  one.dispatch(buffer.editTemporaryMedicationStrength(1, '7.50'));
  one.dispatch(
    buffer.editTemporaryMedicationAddDosage({
      value: '0.5',
      frequency_info: { frequency: 'daily', repeat_every: 1 },
    }),
  );
  one.dispatch(buffer.editTemporaryMedicationPurpose(selectPainConditions(one.state)[0]!.fid));
  await one.dispatch(saveMedication());
  user.writeRecord(one, {
    medications: { [storedOn(one).nid]: { typeOfMedication: 'alleviating' as const, dosage: '0.5' } },
  });
  expect(said(one)).toEqual(withStrength('300/7.5'));
  await syncBoth();
  expect([said(one), said(other)]).toEqual([withStrength('300/7.5'), withStrength('300/7.5')]);

  other.dispatch(loadMedication(storedOn(other).nid, null));
  const affected = () => countAffectedRecords(other.state);
  expect(affected()).toBe(0);
  other.dispatch(buffer.editTemporaryMedicationStrength(1, '30'));
  expect(affected()).toBe(1);
  await other.dispatch(saveMedication());
  await syncBoth();
  expect([said(one), said(other)]).toEqual([withStrength('300/30'), withStrength('300/30')]);

  await one.dispatch(deleteMedicationOfflineMeds(storedOn(one).nid));
  await syncBoth();
  const gone = { list: [], offered: [], records: [[]], details: [] };
  expect([said(one), said(other)]).toEqual([gone, gone]);
});

test('a medication that the other phone deleted while its editor was open is saved as a new one', async () => {
  const { one, other, syncBoth } = await twoPhones();
  await user.addMedication(one);
  await syncBoth();
  one.dispatch(loadMedication(storedOn(one).nid, null));
  one.dispatch(buffer.editTemporaryMedicationStrength(0, '400'));
  await other.dispatch(deleteMedicationOfflineMeds(storedOn(other).nid));
  await syncBoth();
  expect(said(one).list).toEqual([]);

  await one.dispatch(saveMedication());
  await syncBoth();
  expect([said(one).list, said(other).list]).toEqual([['Advil - 400 mg'], ['Advil - 400 mg']]);
});
