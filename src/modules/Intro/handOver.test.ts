/*
 * Runs the wizard's actions against an example store and checks what arrives in the profile and in
 * the factor lists. The tests cover the split by strength, duplicates, and the offline ids, which
 * must move on past those used in the wizard.
 */
import type { AppStore } from '@/core/store/types';
import * as intro from '@/modules/IntroState/actions';
import { takeOfflineIds } from '@/modules/MedsEditor/actions';
import { exampleStore } from '@/testing/exampleStore';
import { introViewed, wizardViewed } from './actions';

/**
 * The ids of two predefined medications in the example data.
 */
const gabapentin = 8;
const ibuprofen = 15;

async function finishWizard(store: AppStore): Promise<void> {
  store.dispatch(intro.wizardSecondStepViewed());
  await store.dispatch(wizardViewed());
}

/**
 * The id counts upwards, while fid and nid count downwards.
 */
function offlineIds({ meds }: ReturnType<AppStore['getState']>) {
  return { id: meds.offline_id, fid: meds.offline_fid, nid: meds.offline_nid };
}

// Gabapentin is checked without a strength and stays one medication under its own id. Ibuprofen
// has two strengths chosen, so it becomes two, each with the ids of its strength: 12 and 13 in
// place of 15. One and two make the three entries expected in each factor list.
test('the wizard’s picks become the profile’s, one medication for each strength', async () => {
  const store = exampleStore();
  await store.dispatch(introViewed());
  store.dispatch(intro.updateUnsyncPainCondition(79));
  store.dispatch(intro.addUnsyncPainCondition({ value: 'My knee', new_created: true }));
  await store.dispatch(intro.updateUnsyncMedication(gabapentin));
  await store.dispatch(intro.updateUnsyncMedication(ibuprofen));
  store.dispatch(intro.updateMeditationBrandIntro(-15, 'Advil'));
  store.dispatch(intro.selectMedicationStrength(ibuprofen, 1));
  store.dispatch(intro.selectMedicationStrength(ibuprofen, 2));
  await finishWizard(store);

  const { profile, fields, intro: after } = store.getState();
  expect(profile.content.condition).toMatchObject([
    { fid: -22, value: 'My knee', flag_created: true },
    { fid: 79, value: 'Back Pain', flag_created: true },
  ]);
  // The generic one is shown by its common name, and no strength is put behind it as it has none.
  // A brand takes the place of the common name, as in 'Advil 200mg'.
  expect(profile.content.medications).toMatchObject([
    {
      ...{ id: 8, fid: -8, nid: -8, brand_name: 'Generic', dosage_units: 'capsules' },
      ...{ strength: null, strength_units: 'mg', display_value: 'Gabapentin' },
    },
    { id: 12, fid: -12, nid: -12, brand_name: 'Advil', strength: '200', display_value: 'Advil 200mg' },
    { id: 13, fid: -13, nid: -13, brand_name: 'Advil', strength: '400', display_value: 'Advil 400mg' },
  ]);
  // Stands for the fields that matter to the wizard alone and are left out at the handover.
  expect(profile.content.medications?.[0]).not.toHaveProperty('checked');
  for (const list of [fields.alleviating_factor, fields.aggravating_factor, fields.ineffective_factor]) {
    expect(list.filter((item) => item?.isMedication)).toHaveLength(3);
  }
  expect(after).toMatchObject({ wizardViewed: true, painConditions: [], medications: [] });
});

// The same search result is added twice. Profile and factor lists must be given the same filtered
// picks, or the lists would show a medication twice that the profile has once.
test('a medication picked twice is handed over once, to the lists as well', async () => {
  const store = exampleStore();
  const found = { common_name: 'Ibuprofen', brand_name: 'Generic', top_dosage_units: ['tablets'] };
  store.dispatch(intro.addUnsyncMedication(found));
  store.dispatch(intro.addUnsyncMedication(found));
  await finishWizard(store);
  const { profile, fields } = store.getState();
  expect(profile.content.medications).toHaveLength(1);
  expect(fields.alleviating_factor.filter((item) => item?.isMedication)).toHaveLength(1);
});

test('no id of the wizard is ever given again', async () => {
  const store = exampleStore();
  await store.dispatch(introViewed());
  expect(offlineIds(store.getState())).toEqual({ id: 22, fid: -22, nid: -22 });

  store.dispatch(
    intro.addUnsyncMedication({ common_name: 'Naproxen', brand_name: 'Aleve', top_strengths: ['220mg'] }),
  );
  await finishWizard(store);
  // One medication with one strength has moved the counters on by two, from 22 to 24.
  expect(offlineIds(store.getState())).toEqual({ id: 24, fid: -24, nid: -24 });

  // Takes one more id outside the wizard, which leads to 25. Viewing the intro again must then
  // leave the counters there and not set them back to where the wizard stood.
  store.dispatch(takeOfflineIds('id', 'fid', 'nid'));
  await store.dispatch(introViewed());
  expect(offlineIds(store.getState())).toEqual({ id: 25, fid: -25, nid: -25 });
});
