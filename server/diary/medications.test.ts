/*
 * Runs medication calls against an example account and checks the three places where a medication
 * shows: the profile, the factor lists and the entries that name it. `variant` builds what is sent
 * and `dose` what an entry holds, both from the same short text, so the tables can be written in
 * such texts. Entries are uploaded before and after an edit, because stored ones are rewritten by
 * the edit while later ones are corrected on arrival.
 */
import type { ApiMedicationObject } from '@/core/server/operations/medications';
import { prepareFactor } from '@/modules/Fields/prepareFactor';
import { codeOf, exampleAccount, ibuprofen, serverEntry } from '@/testing/server/exampleAccount';

/** "200 tablets" */
function variant(text: string): ApiMedicationObject {
  // "200 tablets" gives strength '200' and dosage_units 'tablets'. A text without a space gets
  // empty units.
  const [strength, dosage_units = ''] = text.split(' ');
  return { ...ibuprofen, strength, dosage_units };
}

/**
 * The units stay out of `value`: 200 tablets and 200 drops share "Ibuprofen (Generic) - 200mg" and
 * differ only in `dosage_units`.
 */
function dose(text: string) {
  const { strength, dosage_units } = variant(text);
  return { value: `Ibuprofen (Generic) - ${strength}mg`, dosage_units, dosage: '1' };
}

test('the item of a medication is the one that the app makes, and holds nothing of the device', async () => {
  const { call, lists, profile } = await exampleAccount();
  const sent = {
    ...ibuprofen,
    dosage: [{ value: '2' }],
    id: 1,
    flag_created: true,
    common_name_translation: 'x',
  };
  const ids = await call('syncAddMedicationPost', sent);
  const newer = { ...sent, ...ids, colour: 'red' };
  await call('syncEditMedicationPost', newer);
  // Repeating the add finds the stored medication and merges into it, so the ids stay and
  // `colour`, which `sent` lacks, survives in the profile checked below.
  expect(await call('syncAddMedicationPost', sent)).toEqual(ids);

  const { name, medication } = prepareFactor({ ...sent, nid: ids.nid }, 'alleviating_factor');
  const { alleviating_factor, aggravating_factor } = await lists();
  for (const list of [alleviating_factor, aggravating_factor]) {
    // New items are pushed to the end of a list, hence `at(-1)`.
    expect(list?.at(-1)).toMatchObject({ fid: ids.fid, value: name, medications: medication, isShow: 1 });
    expect(list?.at(-1)?.value_translations).toContainEqual({
      language: 'es',
      value: 'Ibuprofeno (Generic) - 200mg',
    });
  }
  // `toEqual` fails on a surplus member, so this also shows that `id`, `flag_created` and
  // `common_name_translation` were not stored.
  expect((await profile()).medications).toEqual([
    {
      ...{ ...ibuprofen, ...ids, colour: 'red', dosage: sent.dosage, purpose: [] },
      ...{ common_name_translations: expect.any(Array), updated: expect.any(Number) },
    },
  ]);
});

// In the third case both variants share the 200mg item. The drops still need it, so the edited
// tablets get a new one, appended last. In the fourth, the 400mg item already exists and the
// tablets join it. In the fifth, the edit makes a copy of the second medication, which is removed,
// and the entries name the result once.
test.each([
  // what is taken, what the first one becomes, the items, whether it keeps its item, what the entries name
  [['200 tablets'], '400 tablets', ['400mg tablets'], true, ['400 tablets']],
  [['200 tablets'], '200 drops', ['200mg drops'], true, ['200 drops']],
  [
    ['200 tablets', '200 drops'],
    '400 tablets',
    ['200mg drops', '400mg tablets'],
    false,
    ['400 tablets', '200 drops'],
  ],
  [['200 tablets', '400 drops'], '400 tablets', ['400mg tablets drops'], false, ['400 tablets', '400 drops']],
  [['200 tablets', '400 tablets'], '400 tablets', ['400mg tablets'], false, ['400 tablets']],
])('of %j, the first becomes %s', async (taken, edited, items, keepsItem, named) => {
  const { call, lists, upload, entries, profile } = await exampleAccount();
  const first = await call('syncAddMedicationPost', variant(taken[0] ?? ''));
  for (const text of taken.slice(1)) await call('syncAddMedicationPost', variant(text));
  const content = { alleviating_factor: taken.map(dose), aggravating_factor: taken.map(dose) };
  await upload(serverEntry(content));
  const answer = await call('syncEditMedicationPost', { ...variant(edited), nid: first.nid });
  // Still carries the old names, as from a device that hasn't fetched the edit. The lists'
  // `renamed` pairs must turn them into the new ones.
  await upload(serverEntry(content, { created: 2 }));

  expect([answer.nid, answer.fid === first.fid]).toEqual([first.nid, keepsItem]);
  expect((await profile()).medications).toHaveLength(named.length);
  // Items without medications drop out. One at 400mg with two variants reads "400mg tablets
  // drops", its units in the order of the nids.
  const shown = (await lists()).aggravating_factor?.flatMap(({ value, medications }) =>
    medications ? [value.split(' - ')[1], ...medications.map(({ units }) => units)].join(' ') : [],
  );
  expect(shown).toEqual(items);
  const expected = { content: { alleviating_factor: named.map(dose), aggravating_factor: named.map(dose) } };
  expect(await entries()).toMatchObject([expected, expected]);
});

test('a deletion spares the other variant, and a late edit brings the medication back', async () => {
  const { call, upload, entries, profile } = await exampleAccount();
  const { nid } = await call('syncAddMedicationPost', variant('200 tablets'));
  await call('syncAddMedicationPost', variant('200 drops'));
  await upload(serverEntry({ alleviating_factor: [dose('200 tablets'), dose('200 drops')] }));
  await call('syncDeleteMedicationPost', { nid });
  expect((await entries())[0]?.content.alleviating_factor).toEqual([dose('200 drops')]);

  // The first deletion removed it from the profile, so a second finds nothing.
  expect(await codeOf(call('syncDeleteMedicationPost', { nid }))).toBe(212);
  expect(await codeOf(call('syncEditMedicationPost', ibuprofen))).toBe(212);
  // The nid was given out by this server, so it counts as known even after the deletion, and the
  // edit appends the medication again.
  await call('syncEditMedicationPost', { ...ibuprofen, nid });
  expect((await profile()).medications?.map((medication) => medication.nid)).toContain(nid);
});
