/*
 * Checks how conditions and profile facts are stored and read back through the calls of an example
 * account. Conditions are added, repeated and deleted, and the profile is then fetched to see
 * their ids, their names in the caller's language and the purposes of medications that refer to
 * them. The last cases save facts with and without a `record_id`, which decides whether absent
 * ones are cleared.
 */
import { codeOf, exampleAccount, ibuprofen } from '@/testing/server/exampleAccount';

const arthritis = { fid: 78, value: 'Arthritis' };
const updated = expect.any(Number);

test('a condition is added once, under the id of the catalog or a new one', async () => {
  const { call, server, profile, email, password } = await exampleAccount();
  expect(await codeOf(call('syncEditConditionPost', { condition: arthritis }))).toBe(216);
  expect(await codeOf(call('syncDeleteConditionPost', arthritis))).toBe(216);
  expect(await call('syncAddConditionPost', { condition: { ...arthritis, original_fid: 78 } })).toEqual({
    fid: 78,
  });
  const newer = { fid: -1, value: 'Mine', colour: 'red' };
  const { fid } = await call('syncAddConditionPost', { condition: newer });
  // Another provisional fid with the same value finds the first condition: the id stays, `isShow`
  // becomes 0 and `colour` is kept.
  expect(await call('syncAddConditionPost', { condition: { fid: -7, value: 'Mine', isShow: 0 } })).toEqual({
    fid,
  });
  expect(fid).toBeGreaterThanOrEqual(1_000_000);
  expect((await profile()).condition).toEqual([
    { ...arthritis, isShow: 1, translated_value: 'Arthritis', updated },
    { ...newer, fid, isShow: 0, updated },
  ]);

  // The language belongs to the caller, so the same stored condition reads differently here. The
  // user's own one has no catalog name and needs only to be present.
  const inGerman = server.caller((await server.logIn({ email, password })).token, 'de');
  expect(await inGerman('syncGetRecordPost', { type: 'user_profile_record' })).toMatchObject({
    content: { condition: [{ translated_value: 'Gelenkentzündung' }, {}] },
  });
});

// Only a new condition whose `original_fid` names the deleted 78 under another fid passes its own
// id, 79, on to the medication.
test.each([
  ['nothing', undefined, []],
  ['its replacement', { fid: 79, value: 'Back Pain', original_fid: 78 }, [79]],
  ['another one', { fid: 79, value: 'Back Pain' }, []],
  ['the same one anew', { ...arthritis, original_fid: 78 }, []],
])(
  'when a deleted condition is followed by %s, its medication is taken for %j',
  async (_name, condition, purpose) => {
    const { call, profile } = await exampleAccount();
    await call('syncAddConditionPost', { condition: arthritis });
    await call('syncAddMedicationPost', { ...ibuprofen, purpose: [78] });
    await call('syncDeleteConditionPost', arthritis);
    if (condition) await call('syncAddConditionPost', { condition });
    expect((await profile()).medications?.[0]?.purpose).toEqual(purpose);
  },
);

test.each([
  ['a loaded profile clears what it lacks', 5, undefined],
  ['one that was never loaded only sets', undefined, 'DE'],
])('%s', async (_name, record_id, country) => {
  const { call, profile } = await exampleAccount();
  const record_type = 'user_profile_record';
  await call('syncAddConditionPost', { condition: arthritis });
  await call('syncUpdateRecordPost', {
    record_type,
    content: { country: 'DE', eula_version: 3, android_rn_rated: 1 },
  });
  const content = {
    name: 'Ann',
    eula_version: 2,
    condition: [],
    avatar: { url: 'x' },
    providers: { google_id: '1' },
  };
  // Version 2 must not lower the stored 3, and the empty `condition`, the avatar and the providers
  // must be ignored. `android_rn_rated` stays 1 in both cases although it isn't sent.
  await call('syncUpdateRecordPost', { record_type, record_id, content });
  expect(await profile()).toEqual({
    name: 'Ann',
    country,
    eula_version: 3,
    privacy_notice_version: 1,
    android_rn_rated: 1,
    updated,
    condition: [expect.objectContaining(arthritis)],
    medications: [],
  });
});
