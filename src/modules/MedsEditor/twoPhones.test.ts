/*
 * Plays two phones of one account against a test server and checks that they agree after syncing.
 * Most tests open an item on one phone, let the other change or delete it, sync, and only then
 * apply the edit. The saved result must join both sides, by way of the same buffers and thunks
 * that the editors use. Ids may change in a sync, so the tests look items up again in each phone's
 * current state.
 */
import '@/start/catalogs';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import type { AppAction } from '@/core/store/types';
import { formatMedicationField } from '@/modules/Fields/medicationDisplay';
import type { Medication } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { deleteMedicationOfflineMeds, editMedicationOfflineMeds } from './actions';
import { addTemporaryPainConditionInfo, editTemporaryPainConditionInfo } from './conditionBuffer';
import { medicationTitle } from './Lists/medicationRows';
import { loadCondition, loadMedication } from './loadStored';
import * as buffer from './medicationBuffer';
import { countAffectedRecords, saveCondition, saveMedication } from './saving';
import { searchMedication, searchPainCondition } from './search';
import { picksOf } from './SearchScenes/conditionPicks';

beforeEach(() => {
  // The clock stands still at a known time, while the listed functions stay real so that
  // asynchronous work can go on between the steps.
  jest.useFakeTimers({
    now: Date.parse('2024-03-14T15:00Z'),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  });
  // In German the displayed names and decimals differ from the stored ones, so a mix-up of the two
  // shows.
  setAppLanguage('de');
});
afterEach(() => setAppLanguage('en'));

async function twoPhones() {
  const server = new TestServer();
  const account = await server.createAccount();
  const [one, other] = [await TestPhone.start(server, account), await TestPhone.start(server, account)];
  const syncBoth = async () => {
    // The first phone syncs twice: its second turn fetches what the other phone sent after the
    // first one.
    for (const phone of [one, other, one]) await user.syncFully(phone);
  };
  return { one, other, syncBoth };
}

/**
 * This reads the state anew at each call, because a sync may replace the medication and its nid.
 * It expects at least one to exist.
 */
const storedOn = (phone: TestPhone) => selectMedications(phone.state)[0]!;

/** What the profile's list, the lists of the record editor and of the filter, and the records say. */
function said(phone: TestPhone) {
  // Collecting the texts from every place into one object lets a single comparison catch a place
  // that lags behind.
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

/**
 * The lists show the strength in the app's language, such as '300/7,5', while a record keeps
 * '300/7.5' and the English name.
 */
const withStrength = (strength: string, shown = strength) => ({
  list: [`Paracetamol - Codeinphosphat Kombi - ${shown} mg`],
  offered: [`Paracetamol - Codeinphosphat Kombi (Generikum) - ${shown}mg`],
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
  // The trailing zero is typed on purpose: the expected strength is '7.5'.
  one.dispatch(buffer.editTemporaryMedicationStrength(1, '7.50'));
  one.dispatch(
    buffer.editTemporaryMedicationAddDosage({
      value: '0.5',
      frequency_info: { frequency: 'daily', repeat_every: 1 },
    }),
  );
  // A purpose refers to its condition by fid, so the condition had to be saved first.
  one.dispatch(buffer.editTemporaryMedicationPurpose(selectPainConditions(one.state)[0]!.fid));
  await one.dispatch(saveMedication());
  user.writeRecord(one, {
    medications: { [storedOn(one).nid]: { typeOfMedication: 'alleviating' as const, dosage: '0.5' } },
  });
  expect(said(one)).toEqual(withStrength('300/7.5', '300/7,5'));
  await syncBoth();
  expect([said(one), said(other)]).toEqual([
    withStrength('300/7.5', '300/7,5'),
    withStrength('300/7.5', '300/7,5'),
  ]);

  // The other phone edits now, so the change has to travel in the opposite direction too.
  other.dispatch(loadMedication(storedOn(other).nid, null));
  // It is a function because the count has to be taken from the state before and after the edit.
  const affected = () => countAffectedRecords(other.state);
  // Opening alone changes nothing, so no record is affected yet. With 30 in place of 7.5, the one
  // record written above is.
  expect(affected()).toBe(0);
  other.dispatch(buffer.editTemporaryMedicationStrength(1, '30'));
  expect(affected()).toBe(1);
  await other.dispatch(saveMedication());
  await syncBoth();
  expect([said(one), said(other)]).toEqual([withStrength('300/30'), withStrength('300/30')]);

  await one.dispatch(deleteMedicationOfflineMeds(storedOn(one).nid));
  await syncBoth();
  // The record itself outlives the medication; it only no longer names it, hence one empty list
  // under records.
  const gone = { list: [], offered: [], records: [[]], details: [] };
  expect([said(one), said(other)]).toEqual([gone, gone]);
});

test('a medication that the other phone deleted while its editor was open is saved as a new one', async () => {
  const { one, other, syncBoth } = await twoPhones();
  await user.addMedication(one);
  await syncBoth();
  // The buffer is filled before the deletion, so it still holds the medication when the profile no
  // longer does.
  one.dispatch(loadMedication(storedOn(one).nid, null));
  one.dispatch(buffer.editTemporaryMedicationStrength(0, '400'));
  await other.dispatch(deleteMedicationOfflineMeds(storedOn(other).nid));
  await syncBoth();
  // This makes sure that the deletion has really arrived; otherwise the save below would be an
  // ordinary edit.
  expect(said(one).list).toEqual([]);

  await one.dispatch(saveMedication());
  await syncBoth();
  // The edited strength and the name both come from the buffer, and the medication returns to the
  // other phone as well.
  expect([said(one).list, said(other).list]).toEqual([['Advil - 400 mg'], ['Advil - 400 mg']]);
});

const twoTablets = { value: '2', frequency_info: { frequency: 'daily', repeat_every: 1 } } as const;

// Each row gives the title, the other phone's change, the edit in the open buffer, and what both
// phones must hold in the end.
test.each<[string, Partial<Medication>, AppAction, Partial<Medication>]>([
  [
    'keeps the changes of both phones',
    { strength: '400', end_date: '01-Mar-2024' },
    buffer.editTemporaryMedicationMedNotes('After meals'),
    { strength: '400', end_date: '01-Mar-2024', med_notes: 'After meals' },
  ],
  [
    'wins where both changed the same',
    { med_notes: 'There', take_as_value: 'scheduled' },
    buffer.editTemporaryMedicationMedNotes(null),
    { med_notes: null, take_as_value: 'scheduled' },
  ],
  [
    'stores a dosage with the strength that it was entered for',
    { strength: '400', med_notes: 'There' },
    buffer.editTemporaryMedicationAddDosage(twoTablets),
    { strength: '200', dosage: [twoTablets], med_notes: 'There' },
  ],
  [
    'lets no medication end before it starts',
    { end_date: '01-Mar-2024' },
    buffer.editTemporaryMedicationStartDate('10-Mar-2024'),
    { start_date: '10-Mar-2024', end_date: null },
  ],
])('after a sync changed the open medication, Apply %s', async (_, there, here, expected) => {
  // All rows start from the same strength, notes, empty dosage and open end, so each difference in
  // the result comes from one of the two edits.
  const { one, other, syncBoth } = await twoPhones();
  await user.addMedication(one, { strength: '200', med_notes: 'Before', dosage: [], end_date: null });
  await syncBoth();
  one.dispatch(loadMedication(storedOn(one).nid, null));
  one.dispatch(here);
  await other.dispatch(editMedicationOfflineMeds({ ...storedOn(other), ...there }));
  // The sync has to come between the edit and Apply, so that the stored item is newer than the
  // buffer's copy.
  await syncBoth();

  await one.dispatch(saveMedication());
  // The buffer's record of how the item was opened serves editing only and must not get into the
  // profile.
  expect(storedOn(one)).not.toHaveProperty('as_opened');
  await syncBoth();
  expect([storedOn(one), storedOn(other)]).toMatchObject([expected, expected]);
});

test('Apply keeps what a sync changed in the open condition', async () => {
  const { one, other, syncBoth } = await twoPhones();
  const conditionOn = (phone: TestPhone) => selectPainConditions(phone.state)[0]!;
  user.addCondition(one, { value: 'Knee' });
  await syncBoth();
  one.dispatch(loadCondition(conditionOn(one).fid, null));
  // The whole condition is passed, but only first_symptom differs from what was opened. The other
  // fields must not count as edits, or they would undo what the other phone changes next.
  one.dispatch(editTemporaryPainConditionInfo({ ...conditionOn(one), first_symptom: '01-Jan-2020' }));
  user.editCondition(other, conditionOn(other), { diagnosed: '02-Feb-2022', isShow: 0 });
  await syncBoth();

  await one.dispatch(saveCondition());
  await syncBoth();
  // One date comes from each phone, and isShow from the other one.
  const both = { value: 'Knee', first_symptom: '01-Jan-2020', diagnosed: '02-Feb-2022', isShow: 0 };
  expect([conditionOn(one), conditionOn(other)]).toMatchObject([both, both]);
});

// A press toggles: Neck wasn't a purpose and gets ticked, Knee was one and gets unticked. Hip
// comes from the other phone and has to stay in each case.
test.each<[string, string[], string[]]>([
  ['no purpose', [], ['Hip', 'Knee']],
  ['a purpose ticked', ['Neck'], ['Hip', 'Knee', 'Neck']],
  ['a purpose unticked', ['Knee'], ['Hip']],
])('with %s, Apply keeps a purpose that came with the server’s ids', async (_, pressed, expected) => {
  const { one, other, syncBoth } = await twoPhones();
  // Names serve as the keys here, since the same condition can have different fids on the two
  // phones and before and after a sync.
  const fidOf = (phone: TestPhone, name: string) =>
    selectPainConditions(phone.state).find(({ value }) => value === name)!.fid;
  user.addCondition(other, { value: 'Hip' });
  await user.addMedication(other, { purpose: [fidOf(other, 'Hip')] });
  // The other phone's condition and medication reach the server first, while the first phone still
  // works with its own ids.
  await user.syncFully(other);
  for (const value of ['Knee', 'Neck']) user.addCondition(one, { value });
  // Both phones add the medication on their own, yet the end expects a single one with the
  // purposes of both.
  await user.addMedication(one, { purpose: [fidOf(one, 'Knee')] });
  one.dispatch(loadMedication(storedOn(one).nid, null));
  one.dispatch(buffer.editTemporaryMedicationMedNotes('After meals'));
  for (const name of pressed)
    one.dispatch({ type: 'EDIT_TEMPORARY_MEDICATION_PURPOSE', payload: fidOf(one, name) });
  await syncBoth();
  // The open buffer has to survive a restart too, as the save below still relies on it.
  await one.restart();

  await one.dispatch(saveMedication());
  await syncBoth();
  expect(selectMedications(other.state)).toMatchObject([{ med_notes: 'After meals' }]);
  // Sets are compared because the order of the purposes doesn't matter.
  expect(new Set(storedOn(other).purpose)).toEqual(new Set(expected.map((name) => fidOf(other, name))));
});

test('a condition that gets its server id while it is open is changed, not added again', async () => {
  const { one, other, syncBoth } = await twoPhones();
  user.addCondition(other, { value: 'Knee', diagnosed: '02-Feb-2022' });
  await user.syncFully(other);
  user.addCondition(one, { value: 'Knee', first_symptom: '01-Jan-2020' });
  // The condition is opened under the id that the phone gave it, before any sync could replace
  // that.
  one.dispatch(loadCondition(-1, null));
  // Clearing the date is the edit to be kept; the other phone's diagnosed date has to survive next
  // to it.
  one.dispatch(editTemporaryPainConditionInfo({ first_symptom: null }));
  await syncBoth();
  await one.restart();

  await one.dispatch(saveCondition());
  await syncBoth();
  const [condition, ...more] = selectPainConditions(other.state);
  // The rest must be empty, as a second Knee would mean that the save added the condition again. A
  // missing first_symptom counts the same as null.
  expect([condition?.diagnosed, condition?.first_symptom ?? null, more]).toEqual(['02-Feb-2022', null, []]);
});
