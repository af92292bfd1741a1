/*
 * Tests that, after a restore, the server refuses a sync since a time whose data is gone, which
 * shows as 204. The story helper plays one such loss: two times before the backup, two after it,
 * then the restore. Its answer function gives the outcome of a fetch since a given time.
 */
import { codeOf, type ExampleAccount, exampleAccount, ibuprofen } from '@/testing/server/exampleAccount';

const hour = 3_600_000;

/** Times that a phone may hold: from before the backup, at it, lost with the data, and from after the restore. */
async function story({ call, server, time }: ExampleAccount, clockAfter: number) {
  const early = await time();
  const last = await time();
  const restore = server.backUp();
  server.clockOffset += hour;
  const lost = [await time(), await time()];
  // The clock moves before the restore: -2 hours on top of the +1 above puts the restored server
  // an hour before the backup.
  server.clockOffset += clockAfter;
  restore();
  const answer = (last_updated: number) => codeOf(call('syncGetAllRecordsPost', { last_updated }));
  return { restore, known: [early, last], lost, answer };
}

test.each([
  ['right', hour],
  ['an hour behind', -hour],
  ['before the backup', -2 * hour],
])(
  'after a restore with a clock that is %s, only a fetch since a lost time is refused',
  async (_clock, clockAfter) => {
    const account = await exampleAccount();
    const { known, lost, answer } = await story(account, clockAfter);
    // The lost times come first and are refused; the times from before the backup and 0 still
    // work.
    expect(await Promise.all([...lost, ...known, 0].map(answer))).toEqual([204, 204, 'ok', 'ok', 'ok']);
    // A new time is handed out first, and the lost ones must stay refused even if the clock was
    // set back to before them.
    expect(await Promise.all([await account.time(), ...lost].map(answer))).toEqual(['ok', 204, 204]);
    account.server.close();
  },
);

test('times of every life are known to be lost, also after a restart without a loss', async () => {
  const account = await exampleAccount();
  const { server, time } = account;
  const first = await story(account, hour);
  // Taken after the first restore and before the second backup, so the second restore keeps it.
  const later = await time();
  const second = await story(account, hour);
  expect(await Promise.all([...first.lost, ...second.lost].map(second.answer))).toEqual([204, 204, 204, 204]);
  expect(await second.answer(later)).toBe('ok');
  server.clockOffset += hour;
  // Going back to the first backup loses the second life too, so later is now refused as well.
  first.restore();
  expect(await Promise.all([...first.lost, later, ...second.lost].map(second.answer))).toEqual([
    204, 204, 204, 204, 204,
  ]);
  const latest = await time();
  server.clockOffset += hour;
  // A restart alone loses nothing: latest stays good, and later stays refused.
  server.restart();
  expect(await Promise.all([latest, later].map(second.answer))).toEqual(['ok', 204]);
  server.close();
});

test('a medication that the backup lacks comes back under its id', async () => {
  const { server, call, profile } = await exampleAccount();
  const restore = server.backUp();
  // Added after the backup, so the restored data lacks it and the edit below has to bring it back
  // under the same nid.
  const { nid } = await call('syncAddMedicationPost', ibuprofen);
  server.clockOffset += hour;
  restore();
  expect(await call('syncEditMedicationPost', { ...ibuprofen, nid })).toMatchObject({ nid });
  expect(await profile()).toMatchObject({ medications: [{ nid }] });
  server.close();
});
