import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { sync } from '@/core/server/sync';
import { addField, deleteField, editField } from '@/modules/Fields/actions';
import { deleteRecord } from '@/modules/Records/actions';
import * as user from '@/testing/server/diaryUser';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  entryOn,
  idOf,
  offline,
  stopTheClock,
  syncAround,
  twoPhones,
  uploadsOf,
} from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

const rewrite = (phone: TestPhone, old: string, note: string) =>
  user.writeEntry(phone, { note }, entryOn(phone, old));
const remove = (phone: TestPhone, note: string) => phone.dispatch(deleteRecord(entryOn(phone, note)));
const reflect = (phone: TestPhone, note: string, day = 0) =>
  user.writeReflection(phone, { note, recordTime: user.evening(day) });

async function story() {
  const phones = await twoPhones();
  return { ...phones, agreedNotes: async () => (await phones.agree()).entries.map(({ note }) => note) };
}

describe('a record whose creation lost its answer', () => {
  test.each<[string, (phone: TestPhone) => unknown, string[], string[]]>([
    ['is not sent again', () => {}, [], ['First']],
    [
      'is updated when it was edited',
      (phone) => rewrite(phone, 'First', 'Second'),
      ['syncUpdateRecordsPost'],
      ['Second'],
    ],
    ['is deleted there as well', (phone) => remove(phone, 'First'), ['syncDeleteRecordsPost'], []],
  ])('%s', async (_case, change, uploads, notes) => {
    const { one, agreedNotes } = await story();
    user.writeRecord(one, { note: 'First' });
    one.network.loseAnswer('syncCreateRecordsPost');
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    await offline(one, () => change(one));
    await user.syncFully(one);
    expect(uploadsOf(one)).toEqual(uploads);
    expect(await agreedNotes()).toEqual(notes);
  });
});

test('a record that is deleted before the server knew it is never sent', async () => {
  const { one } = await story();
  user.writeRecord(one, { note: 'Mistake' });
  await remove(one, 'Mistake');
  await user.syncFully(one);
  expect(uploadsOf(one)).toEqual([]);
});

test('an edit wins over what it replaced, also on a phone whose clock is behind', async () => {
  const { one, other, agreedNotes } = await story();
  user.writeRecord(one, { note: 'Record' });
  reflect(one, 'Reflection');
  await agreedNotes();
  other.clockOffset = -MILLISECONDS_IN_DAY;
  rewrite(other, 'Record', 'Record, edited');
  rewrite(other, 'Reflection', 'Reflection, edited');
  expect(await agreedNotes()).toEqual(['Record, edited', 'Reflection, edited']);
});

test('a deletion loses to an edit that it didn’t know of, and the record can be deleted again', async () => {
  const { one, other, agreedNotes } = await story();
  user.writeRecord(one, { note: 'First' });
  await agreedNotes();
  rewrite(other, 'First', 'Second');
  await user.syncFully(other);
  await remove(one, 'First');
  expect(await agreedNotes()).toEqual(['Second']);
  expect(one.state.records.deleted).toEqual([]);
  await remove(one, 'Second');
  expect(await agreedNotes()).toEqual([]);
});

test('a record that lost a value during its upload is sent again with the same stamp', async () => {
  const { one, agree } = await story();
  await one.dispatch(addField('symptom', 'Itch'));
  await agree();
  const itch = idOf(one, 'symptom', 'Itch');
  user.writeRecord(one, { note: 'Itchy', fields: { symptom: [itch] } });
  const { localUpdated } = entryOn(one, 'Itchy');
  // With the name in use again the server deletes nothing itself.
  await syncAround(one, 'syncCreateRecordsPost', async () => {
    await one.dispatch(deleteField('symptom', itch));
    await one.dispatch(addField('symptom', 'Itch'));
  });
  expect((await agree()).entries).toMatchObject([{ values: [] }]);
  expect(entryOn(one, 'Itchy').localUpdated).toBe(localUpdated);
});

test('the results follow a record that the server changed without a new stamp, but not the echo of an upload', async () => {
  const { account, one, agree } = await story();
  user.writeRecord(one, { note: 'First' });
  jest.advanceTimersByTime(100);
  const { parsedRecords } = one.state.filter;
  await agree();
  expect(one.state.filter.parsedRecords).toBe(parsedRecords);

  const fetched = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  const record = fetched.find((each) => each.record_type === 'pain_record')!;
  await account.call('syncUpdateRecordPost', {
    ...record,
    content: { ...record.content, notes: 'Rewritten' },
  });
  await user.syncFully(one);
  expect(one.state.filter.filteredRecords).toMatchObject([{ note: 'Rewritten' }]);
});

test('a value that is added, chosen and renamed during a run stays in its record', async () => {
  const { one, agree } = await story();
  user.writeRecord(one, { note: 'First' });
  await syncAround(one, 'syncCreateRecordsPost', async () => {
    await one.dispatch(addField('symptom', 'Itch'));
    user.writeRecord(one, { note: 'Second', fields: { symptom: [idOf(one, 'symptom', 'Itch')] } });
  });
  await one.dispatch(editField('symptom', idOf(one, 'symptom', 'Itch'), 'Tickle'));
  expect((await agree()).entries[1]?.values).toEqual(['symptom: Tickle']);
});

test('after four failed runs one bad record holds back neither the others nor what the server has', async () => {
  const { one, other, agreedNotes } = await story();
  user.writeRecord(other, { note: 'Shared' });
  await agreedNotes();
  rewrite(other, 'Shared', 'Shared, there');
  user.writeRecord(other, { note: 'There' });
  await user.syncFully(other);
  rewrite(one, 'Shared', 'Bad');
  user.writeRecord(one, { note: 'Good' });
  one.network.refuse(({ body }) => body.includes('Bad'), 999, 99);
  for (let run = 0; run < 4; run += 1) await expect(user.syncFully(one)).rejects.toBeDefined();

  await user.syncFully(one);
  expect(one.state.records.list.map(({ note, flag_updated }) => [note, Boolean(flag_updated)])).toEqual([
    ['Bad', true],
    ['Good', false],
    ['There', false],
  ]);
  one.network.mend();
  expect(await agreedNotes()).toEqual(['Bad', 'Good', 'There']);
});

describe('a day has one reflection', () => {
  test.each([
    ['newer', 10_000, 'Here'],
    ['older', -10_000, 'There'],
  ])('a %s one becomes the server’s', async (_case, clockOffset, note) => {
    const { one, other, agreedNotes } = await story();
    reflect(other, 'There');
    await user.syncFully(other);
    one.clockOffset = clockOffset;
    reflect(one, 'Here');
    await user.syncFully(one);
    expect(uploadsOf(one)).toEqual(note === 'Here' ? ['syncUpdateRecordsPost'] : []);
    expect(await agreedNotes()).toEqual([note]);
  });

  test('also when the diary holds the server’s already', async () => {
    const { one, other, agreedNotes } = await story();
    reflect(other, 'There');
    await agreedNotes();
    rewrite(other, 'There', 'There, edited');
    await user.syncFully(other);
    reflect(one, 'Here');
    expect(await agreedNotes()).toEqual(['Here']);
  });

  test.each<[string, (phone: TestPhone) => unknown, string[]]>([
    ['deletes', (phone) => remove(phone, 'Old'), ['New']],
    [
      'moves to another day',
      (phone) => user.writeReflection(phone, { recordTime: user.evening(1) }, entryOn(phone, 'Old') as never),
      ['New', 'Old'],
    ],
  ])('but not one that the same pass %s', async (_case, change, notes) => {
    const { one, agreedNotes } = await story();
    reflect(one, 'Old');
    // The answer arrives, the fetch after it doesn't: the next run still finds the reflection in its fetch.
    const run = syncAround(one, 'syncCreateRecordsPost', () =>
      one.network.loseRequest('syncGetAllRecordsPost'),
    );
    await expect(run).rejects.toBeDefined();
    await offline(one, () => change(one));
    reflect(one, 'New');
    expect(await agreedNotes()).toEqual(notes);
  });

  test('of several unsent ones the last goes up', async () => {
    const { one, other } = await story();
    ['First', 'Second', 'Third'].forEach((note) => reflect(one, note));
    user.writeRecord(one, { note: 'Record' });
    await user.syncFully(one);
    await user.syncFully(other);
    expect(other.state.records.list.map(({ note }) => note)).toEqual(['Third', 'Record']);
    expect(one.state.records.list.filter((entry) => entry.flag_updated)).toEqual([]);
  });

  test('two on the server keep their identities, and a third takes one of them for good', async () => {
    const { account, one, agreedNotes } = await story();
    const content = { pain_record_type: 'DailyReflection', timing: user.evening(0) } as const;
    const params = ['A', 'B'].map((notes, place) => ({
      ...({ record_type: 'pain_record', created: place + 1, updated_local: 1 } as const),
      content: { ...content, notes },
    }));
    await account.call('syncCreateRecordsPost', { params });
    reflect(one, 'C');
    expect(await agreedNotes()).toEqual(['B', 'C']);
    rewrite(one, 'B', 'B, edited');
    expect(await agreedNotes()).toEqual(['B, edited', 'C']);
  });
});
