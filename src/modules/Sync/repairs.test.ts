/*
 * Runs the repairs of the diary against a test server with two phones, or against a single example
 * device where no server is needed. Data is damaged or a request is made to fail, the repair runs
 * directly or through a sync, and the resulting diary is compared. Most of the care goes into the
 * order of edits, syncs and refusals.
 */
import { deleteRecord } from '@/modules/Records/actions';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import * as user from '@/testing/server/diaryUser';
import { entryOn, offline, settle, stopTheClock, twoPhones } from '@/testing/server/twoPhones';
import { FindRecordsWithMissingID, FixBrokenFields, FixDailyReflections } from './repairs';

beforeEach(stopTheClock);

test('records that the server has lost are created again, and their deletions dropped', async () => {
  const { server, one, other } = await twoPhones();
  ['Edited', 'Kept', 'Deleted'].forEach((note) => user.writeRecord(one, { note }));
  await user.syncFully(one);
  server.db.run('DELETE FROM entries');
  // Deleted while offline, so the server learns nothing of it before the sync that finds the
  // entries gone.
  await offline(one, () => one.dispatch(deleteRecord(entryOn(one, 'Deleted'))));
  await user.syncFully(one);
  await user.syncFully(other);
  // The other phone first syncs after the loss, so what it shows was sent again by the first one.
  expect(user.viewOf(other).entries).toMatchObject([{ note: 'Edited' }, { note: 'Kept' }]);
});

test('an edit that is made while the repair waits for the server is kept', async () => {
  const { server, one } = await twoPhones();
  user.writeRecord(one, { note: 'First' });
  await user.syncFully(one);
  server.db.run('DELETE FROM entries');
  // Deliberately not awaited: the edit below falls into the time when the repair is waiting for
  // its fetch.
  const repair = one.dispatch(FindRecordsWithMissingID());
  user.writeEntry(one, { note: 'Second' }, entryOn(one, 'First'));
  await repair;
  // The lost id is gone, yet the new note and its unsent flag remain, so the repair can't have
  // written back the list from before its wait.
  expect(one.state.records.list).toMatchObject([{ note: 'Second', idOnServer: 0, flag_updated: true }]);
});

test('morning reflections move to the afternoon, and join the one that their day has', async () => {
  const at = (createDate: number, time: string) =>
    dailyReflection({
      ...{ id: createDate, createDate, note: String(createDate) },
      ...{ recordTime: Date.parse(`2024-03-${time}Z`), timeOffset: 0 },
    });
  const record = painRecord({ id: 9, recordTime: Date.parse('2024-03-01T08:00Z'), timeOffset: 0 });
  // Exactly noon is no longer morning, so this one must stay as it is.
  const evening = at(4, '02T12:00');
  // 11:59 moves to 23:59. On the 3rd, 09:00 moves to 21:00 and joins number 2, whose 20:00
  // remains. On the 4th, number 5 moves to 21:00 and number 6 joins it there. So the one created
  // first keeps its time and gives its note first. The pain record at 08:00 is left alone.
  const { dispatch, diary } = exampleDevice([
    at(1, '01T11:59'),
    at(2, '03T20:00'),
    at(3, '03T09:00'),
    evening,
    record,
    at(5, '04T09:00'),
    at(6, '04T20:00'),
  ]);
  await dispatch(FixDailyReflections());
  expect(diary().list).toEqual([
    expect.objectContaining({ note: '1', recordTime: Date.parse('2024-03-01T23:59Z'), flag_updated: true }),
    expect.objectContaining({ note: '2\n\n3', recordTime: Date.parse('2024-03-03T20:00Z') }),
    evening,
    record,
    expect.objectContaining({ note: '5\n\n6', recordTime: Date.parse('2024-03-04T21:00Z') }),
  ]);
});

describe('when the server refuses a second reflection of a day', () => {
  async function story() {
    const phones = await twoPhones();
    user.writeReflection(phones.one, { note: 'Old', recordTime: user.evening(0) });
    await phones.agree();
    return phones;
  }

  test('one that was moved goes back to its day', async () => {
    const { one, agree } = await story();
    const { recordTime } = entryOn(one, 'Old');
    // The server holds no other reflection, so the refusal leads to nothing that could be joined.
    // The time goes back, but the new note stays.
    user.writeReflection(one, { note: 'Moved', recordTime: user.evening(1) }, entryOn(one, 'Old') as never);
    one.network.refuse('syncUpdateRecordsPost', 180);
    await agree();
    expect(one.state.records.list).toMatchObject([{ note: 'Moved', recordTime }]);
  });

  test('two that have changed places go back, and stay two', async () => {
    const { one, agree } = await story();
    user.writeReflection(one, { note: 'Next', recordTime: user.evening(1) });
    const before = await agree();
    const move = (note: string, day: number) =>
      user.writeReflection(one, { recordTime: user.evening(day) }, entryOn(one, note) as never);
    // Goes by way of the free day 2, because two reflections that share a day on the phone would
    // be joined.
    move('Old', 2);
    move('Next', 0);
    move('Old', 1);
    one.network.refuse('syncUpdateRecordsPost', 180);
    expect(await agree()).toEqual(before);
  });

  test.each([
    ['a live one', false, 'Old\n\nNew'],
    ['no deleted one', true, 'New'],
  ])('a new one joins %s', async (_case, isDeleted, note) => {
    const { one, agree } = await story();
    // Deleted and agreed on before the new one is written, so that the deleted text must not turn
    // up in the new note.
    if (isDeleted) await one.dispatch(deleteRecord(entryOn(one, 'Old')));
    await agree();
    user.writeReflection(one, { note: 'New', recordTime: user.evening(0) });
    one.network.refuse('syncCreateRecordsPost', 180);
    expect((await agree()).entries).toMatchObject([{ note }]);
  });
});

test('lists with the built-in layout are fetched once more, with everything else', async () => {
  const { one } = await twoPhones();
  await one.dispatch(FixBrokenFields());
  // The repair doesn't wait for the sync that it starts, so the test has to let it finish.
  await settle();
  // A last_updated of 0 asks for everything; it comes from the SYNC_SUCCESS with payload 0 that
  // the repair dispatches first.
  expect(one.network.calls.at(-1)?.body).toBe('{"last_updated":0}');
});
