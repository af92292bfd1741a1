/*
 * Runs the catalog searches against a test server, from a phone without an account. It covers the
 * way from a result to a new medication, two searches that overlap, and a refused one.
 */
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { addTemporaryMedicationFromSearch } from './medicationBuffer';
import { searchBrand, searchMedication, searchPainCondition } from './search';

const signedOutPhone = () => TestPhone.start(new TestServer());

beforeEach(() => jest.useFakeTimers());

test('what the catalog finds opens as a new medication, without an account', async () => {
  const phone = await signedOutPhone();
  const [med] = await phone.dispatch(searchMedication('ibuprofen'));
  phone.dispatch(addTemporaryMedicationFromSearch({ med: med!, scene_key_to_return_after_save: 'list' }));
  // The new medication took -1 for both of its ids, so the next free ones have moved on to -2.
  expect(phone.state.meds).toMatchObject({
    offline_id: 2,
    offline_fid: -2,
    offline_nid: -2,
    temporary_medication_info: {
      type_of_action: 'add',
      data: { id: 1, fid: -1, nid: -1, strength_units: 'mg' },
    },
  });
  await phone.dispatch(searchBrand('adv', med!.common_name));
  expect(phone.state.meds.brandsFound).toEqual(['Advil']);
});

// Null sends no request but still counts as the later search, so it has to win as well.
test.each(['arthritis', null])(
  'a slow answer does not replace that of the later search %j',
  async (later) => {
    const phone = await signedOutPhone();
    const held = phone.network.hold('coreFindConditionPost');
    // This isn't awaited, since its held answer can't arrive before the release below.
    const slow = phone.dispatch(searchPainCondition('migr'));
    const found = await phone.dispatch(searchPainCondition(later));
    held.release();
    await slow;
    // Identity is checked: the store must hold the very list that the later search returned, even
    // after the slow one has ended.
    expect(phone.state.profile.conditions).toBe(found);
  },
);

test('a search that fails in any way ends, and tells why', async () => {
  const phone = await signedOutPhone();
  phone.network.refuse('coreFindMedicationPost', 156);
  // The refusal must reach both the caller, as a rejection with its code, and the store, as a
  // message with the requesting flag off.
  await expect(phone.dispatch(searchMedication('ibu'))).rejects.toMatchObject({ result_code: 156 });
  expect(phone.state.profile).toMatchObject({
    medication_requesting: false,
    medication_requesting_failure: 'Refused with 156',
  });
});
