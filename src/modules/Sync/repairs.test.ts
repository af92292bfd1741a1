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
  await offline(one, () => one.dispatch(deleteRecord(entryOn(one, 'Deleted'))));
  await user.syncFully(one);
  await user.syncFully(other);
  expect(user.viewOf(other).entries).toMatchObject([{ note: 'Edited' }, { note: 'Kept' }]);
});

test('an edit that is made while the repair waits for the server is kept', async () => {
  const { server, one } = await twoPhones();
  user.writeRecord(one, { note: 'First' });
  await user.syncFully(one);
  server.db.run('DELETE FROM entries');
  const repair = one.dispatch(FindRecordsWithMissingID());
  user.writeEntry(one, { note: 'Second' }, entryOn(one, 'First'));
  await repair;
  expect(one.state.records.list).toMatchObject([{ note: 'Second', idOnServer: 0, flag_updated: true }]);
});

test('of a day’s reflections the one saved last stays, in the afternoon', async () => {
  const at = (id: number, time: string, localUpdated: number) =>
    dailyReflection({
      id,
      createDate: id,
      recordTime: Date.parse(`2024-03-${time}Z`),
      timeOffset: 0,
      localUpdated,
      updateDate: -localUpdated,
    });
  const record = painRecord({ id: 9, recordTime: Date.parse('2024-03-01T08:00Z'), timeOffset: 0 });
  const list = [
    at(1, '01T09:00', 1),
    at(2, '01T11:59', 3),
    at(3, '01T20:00', 2),
    at(4, '02T12:00', 1),
    record,
  ];
  const { dispatch, diary } = exampleDevice(list);
  await dispatch(FixDailyReflections());
  expect(diary().list).toEqual([{ ...at(2, '01T23:59', 3), flag_updated: true }, list[3], record]);
  expect(diary().deleted).toMatchObject([list[0]!, list[2]!]);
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
    user.writeReflection(one, { note: 'Moved', recordTime: user.evening(1) }, entryOn(one, 'Old') as never);
    one.network.refuse('syncUpdateRecordsPost', 180);
    await agree();
    expect(one.state.records.list).toMatchObject([{ note: 'Moved', recordTime }]);
  });

  test.each([
    ['a live one', false, 'Old'],
    ['no deleted one', true, 'New'],
  ])('a new one gives way to %s', async (_case, isDeleted, note) => {
    const { one, agree } = await story();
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
  await settle();
  expect(one.network.calls.map(({ body }) => body)).toEqual(['{"last_updated":0}']);
});
