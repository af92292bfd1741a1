/*
 * Checks that filter criteria and calendar overlays chosen on one phone follow what another phone
 * does to the values behind them. `story` creates the values and two entries on `one`, syncs, and
 * lets `other` choose them. Each test then changes the values on `one` while it is offline, and
 * `outcome` syncs both phones before it reads the state of `other`.
 */
import { addField, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import { checkFactor, checkField, checkMedication } from '@/modules/Filter/actions';
import { deleteMedicationOfflineMeds, editMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { checkOverlay } from '@/modules/Records/overlays';
import * as user from '@/testing/server/diaryUser';
import { idOf, medicationOn, offline, settle, stopTheClock, twoPhones } from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

/** `other` filters by a location, an intervention and a medication, and marks them in its calendar. */
async function story() {
  const phones = await twoPhones();
  const { one, other, agree } = phones;
  await offline(one, async () => {
    await one.dispatch(addField('location', 'Toe'));
    await one.dispatch(addField('alleviating_factor', 'Sauna'));
    await user.addMedication(one);
  });
  // This entry matches no criterion. It is hidden while the filter holds and reappears once the
  // criteria are gone, which shows that they no longer take part in filtering.
  user.writeRecord(one, { note: 'Holds nothing' });
  user.writeRecord(one, {
    createDate: 1,
    note: 'Holds all',
    fields: {
      location: [idOf(one, 'location', 'Toe')],
      alleviating_factor: [idOf(one, 'alleviating_factor', 'Sauna')],
    },
    medications: { [medicationOn(one).nid]: { typeOfMedication: 'aggravating' as const } },
  });
  await agree();

  // The item is found in the alleviating list, but its id and name also serve for the aggravating
  // overlay below.
  const pill = user.liveValues(other, 'alleviating_factor').find(({ medication }) => medication)!;
  other.dispatch(checkField('location', idOf(other, 'location', 'Toe')));
  other.dispatch(checkFactor(undefined, idOf(other, 'alleviating_factor', 'Sauna')));
  other.dispatch(checkMedication('aggravating', medicationOn(other).nid));
  other.dispatch(checkOverlay('location', -1, 'Toe'));
  other.dispatch(checkOverlay('alleviating_factor', -1, 'Sauna'));
  other.dispatch(checkOverlay('aggravating_factor', pill.id, pill.name));

  async function outcome() {
    await agree();
    // The parsed records are read without a check for null, so the filter needs time to work
    // through what the sync brought.
    await settle(100);
    const { filter, records } = other.state;
    const { fields = [], factors = {}, medications = {} } = filter.current;
    // The first calendar event is enough, since the one entry with values should carry the three
    // marks itself. Without an event `day` is undefined and the count is 0.
    const [day] = filter.parsedRecords.processedData!.calendarsData.flatMap(({ events }) => events);
    return {
      criteria: fields.length + Object.keys(factors).length + Object.keys(medications).length,
      overlays: Object.values(records.overlays).flat(),
      marks: [day?.overlay0, day?.overlay1, day?.overlay2].filter(Boolean).length,
      shown: filter.filteredRecords.map(({ note }) => note).sort(),
    };
  }
  // Makes sure that the choices work to begin with; otherwise a count of 0 after the deletions
  // would prove nothing.
  expect(await outcome()).toMatchObject({ criteria: 3, marks: 3, shown: ['Holds all'] });
  return { ...phones, outcome };
}

test('what another phone deletes stops being a criterion and an overlay', async () => {
  const { one, outcome } = await story();
  await offline(one, async () => {
    await one.dispatch(deleteField('location', idOf(one, 'location', 'Toe')));
    await one.dispatch(deleteField('alleviating_factor', idOf(one, 'alleviating_factor', 'Sauna')));
    await one.dispatch(deleteMedicationOfflineMeds(medicationOn(one).nid));
  });
  expect(await outcome()).toEqual({
    criteria: 0,
    overlays: [],
    marks: 0,
    shown: ['Holds all', 'Holds nothing'],
  });
});

test('what another phone renames, hides or edits stays chosen and marked', async () => {
  const { one, outcome } = await story();
  await offline(one, async () => {
    await one.dispatch(editField('location', idOf(one, 'location', 'Toe'), 'Big toe'));
    one.dispatch(changeShow('alleviating_factor', idOf(one, 'alleviating_factor', 'Sauna'), false));
    await one.dispatch(editMedicationOfflineMeds({ ...medicationOn(one), strength: '400' }));
  });
  // The overlays hold names, so a rename and a new strength must reach them too, not just the
  // lists. Hiding the sauna must leave both its criterion and its mark in place.
  expect(await outcome()).toEqual({
    criteria: 3,
    overlays: ['Big toe', 'Sauna', expect.stringContaining('400')],
    marks: 3,
    shown: ['Holds all'],
  });
});
