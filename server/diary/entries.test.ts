/*
 * Checks, through calls to an example server, which diary write wins and what a later fetch
 * brings. Most tests note the server's time, make a change and fetch what came after that time.
 * The accounts are created anew in each test, so no state carries over.
 */
import {
  codeOf,
  type ExampleAccount,
  exampleAccount,
  ibuprofen,
  serverEntry,
} from '@/testing/server/exampleAccount';

const calls = {
  create: 'syncCreateRecordsPost',
  update: 'syncUpdateRecordsPost',
  delete: 'syncDeleteRecordsPost',
} as const;

// The later updated_local wins, and on a tie the write that arrives: an update of time 10 replaces
// an entry of time 10. A tombstone holds out against a tie and yields only to time 11. Creating
// under a known record_id follows the same rule as updating.
test.each<[stored: 'entry' | 'tombstone', keyof typeof calls, time: number, notes: string | undefined]>([
  ['entry', 'update', 11, 'second'],
  ['entry', 'update', 10, 'second'],
  ['entry', 'update', 9, 'first'],
  ['entry', 'create', 11, 'second'],
  ['entry', 'create', 9, 'first'],
  ['entry', 'delete', 10, undefined],
  ['entry', 'delete', 9, 'first'],
  ['tombstone', 'update', 10, undefined],
  ['tombstone', 'create', 10, undefined],
  ['tombstone', 'update', 11, 'second'],
])('%s of time 10, %s of time %d: the sender fetches %s', async (stored, write, updated_local, notes) => {
  const { call, upload, entries, time } = await exampleAccount();
  const [record_id] = await upload(serverEntry({ notes: 'first' }));
  if (stored === 'tombstone')
    await call('syncDeleteRecordPost', serverEntry({ notes: 'first' }, { record_id }));
  // Taken before the write, so even a losing write must bring the stored entry back to its sender,
  // who would otherwise keep the wrong version.
  const since = await time();
  await call(calls[write], { params: [serverEntry({ notes: 'second' }, { record_id, updated_local })] });

  const fetched = await entries(since);
  expect(fetched.map((entry) => [entry.record_id, entry.content.notes, entry.content.deleted])).toEqual([
    [record_id, notes, notes ? undefined : 1],
  ]);
});

test("another account's entry is unknown, and its refusal undoes the whole batch", async () => {
  const ann = await exampleAccount();
  const ben = await exampleAccount(ann.server);
  const [anns] = await ann.upload(serverEntry({ notes: 'Ann' }));
  const [bens] = await ben.upload(serverEntry({ notes: 'Ben' }));
  // Ben's own entry comes first, so its change has been accepted when Ann's is refused. His
  // unchanged notes then prove the rollback.
  const params = [bens, anns].map((record_id) => serverEntry({ notes: 'changed' }, { record_id }));
  expect(await codeOf(ben.call('syncUpdateRecordsPost', { params }))).toBe(204);
  expect(await ann.entries()).toMatchObject([{ content: { notes: 'Ann' } }]);
  expect(await ben.entries()).toMatchObject([{ content: { notes: 'Ben' } }]);
});

test.each(['created', 'updated_local'])('a %s that no number can hold is refused', async (time) => {
  const { upload, entries } = await exampleAccount();
  // 2 ** 53 is the first whole number past the safe range: adding 1 to it gives the same number
  // again.
  expect(await codeOf(upload(serverEntry({}, { [time]: 2 ** 53 })))).toBe(100);
  expect(await entries()).toEqual([]);
});

test('a write is fetched although the clock went back', async () => {
  const { server, upload, entries, time } = await exampleAccount();
  const since = await time();
  // One hour back, in milliseconds. Stamps must keep rising all the same, or the write would lie
  // before since and never be fetched.
  server.clockOffset = -3_600_000;
  await upload(serverEntry());
  expect(await entries(since)).toHaveLength(1);
  expect(await entries(await time())).toEqual([]);
});

test.each<[string, (account: ExampleAccount) => Promise<unknown>, string[]]>([
  ['an entry', ({ upload }) => upload(serverEntry()), ['pain_record']],
  [
    'a list call that changes nothing',
    ({ call }) =>
      call('syncDeleteSectionFieldsPost', { section_fields: [{ type: 'symptom', value: 'x', fid: 1 }] }),
    ['user_preferences_record'],
  ],
  [
    'a condition',
    ({ call }) => call('syncAddConditionPost', { condition: { fid: 78, value: 'Arthritis' } }),
    ['user_profile_record'],
  ],
  [
    'a medication',
    ({ call }) => call('syncAddMedicationPost', ibuprofen),
    ['user_profile_record', 'user_preferences_record'],
  ],
  ['a log-in', (account) => account.server.logIn(account), []],
])('after %s, a fetch brings only what it concerns', async (_name, change, types) => {
  const account = await exampleAccount();
  // Read after the account is set up, so the records of the sign-up don't count as changes.
  const last_updated = await account.time();
  await change(account);
  const fetched = await account.call('syncGetAllRecordsPost', { last_updated });
  // The order counts too: server_time leads every answer, even when nothing else has changed.
  expect(fetched.map(({ record_type }) => record_type)).toEqual(['server_time', ...types]);
});
