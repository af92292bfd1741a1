/*
 * Plays whole stories of one account on two simulated phones that share a test server, and checks
 * what is left of the diary when both have synced. A story writes entries through the store's own
 * actions, disturbs the network by losing, holding or refusing calls, and lets the runs go on from
 * there. Most stories then call `agree` or `agreedNotes` and compare the entries; some also look
 * at the uploads that one phone made, or at the flags in its store. The clock is stopped, so
 * stamps differ only where a test moves the time or a phone's offset.
 */
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { ApiEntryRecord } from '@/core/server/operations/records';
import { sync } from '@/core/server/sync';
import { addField, deleteField, editField } from '@/modules/Fields/actions';
import { deleteRecord, setRecordToEdit } from '@/modules/Records/actions';
import type { DailyReflection, PainRecord } from '@/modules/Records/model';
import { painRecord } from '@/testing/exampleRecords';
import * as user from '@/testing/server/diaryUser';
import { anyCall } from '@/testing/server/Network';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  entryOn,
  idOf,
  offline,
  settle,
  stopTheClock,
  syncAround,
  twoPhones,
  uploadsOf,
} from '@/testing/server/twoPhones';

// Without a moving clock two saves can share a stamp, which is why tests that depend on their
// order advance the timers between them.
beforeEach(stopTheClock);

/**
 * Entries are looked up by the note they have now, so after a rewrite the next step has to name
 * the new note.
 */
const rewrite = (phone: TestPhone, old: string, note: string) =>
  user.writeEntry(phone, { note }, entryOn(phone, old));
const remove = (phone: TestPhone, note: string) => phone.dispatch(deleteRecord(entryOn(phone, note)));
/**
 * Reflections written with the same `day` compete for one day, and 0 is the default: two plain
 * calls on two phones are meant to collide.
 */
const reflect = (phone: TestPhone, note: string, day = 0) =>
  user.writeReflection(phone, { note, recordTime: user.evening(day) });

/** Both sync at once. The bits tell whose call reaches the server next. */
async function syncTogether(phones: readonly TestPhone[], bits: number) {
  // The holds are in place before any run starts, so that the very first call of each phone waits
  // too.
  const runs = phones.map((phone) => ({ phone, held: phone.network.hold(anyCall), isOver: false }));
  for (const run of runs) void run.phone.dispatch(sync()).finally(() => (run.isOver = true));
  // The lowest bit is used first. With 5, binary 101, the second phone's call goes first, then the
  // first phone's, then the second's; after that the bits are all 0. The index counts only runs
  // still going, so once one has ended, a 1 finds nothing and falls back to the run that is left.
  for (let rest = bits; runs.some(({ isOver }) => !isOver); rest >>= 1) {
    const running = runs.filter(({ isOver }) => !isOver);
    const next = running[rest % 2] ?? running[0]!;
    next.held.release();
    // A new hold has to be there before the run goes on, or the phone's next call would slip
    // through out of turn.
    next.held = next.phone.network.hold(anyCall);
    await settle();
  }
  // Each phone still has the hold that was set after its last release, and it would stop the calls
  // of later syncs.
  phones.forEach((phone) => phone.network.mend());
}

/**
 * The notes come in the order in which `agree` lists the entries, and the tests compare that order
 * as well.
 */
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
    // The server has taken the creation, but the phone sees a failed call. It must find out from
    // the next fetch that its record is already there.
    one.network.loseAnswer('syncCreateRecordsPost');
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    await offline(one, () => change(one));
    await user.syncFully(one);
    // The uploads after the lost answer are what counts: an untouched record needs none, and a
    // changed one needs an update or a deletion, not a second creation.
    expect(uploadsOf(one)).toEqual(uploads);
    expect(await agreedNotes()).toEqual(notes);
  });
});

// Severity goes from 3 to 8, the 8 reaches the server without an answer, and then 3 is chosen
// again. Compared with the last confirmed version nothing has changed, so the phone has to compare
// with what it sent, or the 8 would stay.
test.each(['syncCreateRecordsPost', 'syncUpdateRecordsPost'] as const)(
  'what is taken back after %s lost its answer stays so, whatever another phone has made of it',
  async (call) => {
    const { one, other, agree } = await story();
    const change = (phone: TestPhone, changes: Partial<PainRecord>) =>
      user.writeRecord(phone, changes, phone.state.records.list[0] as PainRecord);
    user.writeRecord(one, { note: 'Here', severity: 3 });
    // An update needs a record that the server already has. For the creation this step is left
    // out, so that the 8 goes up with the new record.
    if (call === 'syncUpdateRecordsPost') await agree();
    change(one, { severity: 8 });
    one.network.loseAnswer(call);
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    await offline(one, () => change(one, { severity: 3, note: 'Here, corrected' }));
    await user.syncFully(other);
    change(other, { note: 'Here\n\nThere' });
    await user.syncFully(other);
    expect((await agree()).entries).toMatchObject([{ note: 'Here, corrected\n\nThere', level: 3 }]);
  },
);

test.each([
  ['lost its answer', 0],
  ['was sent days later', 3],
])('an edit that %s outlasts another one that was on its way at the time', async (_case, days) => {
  const { one, other, agreedNotes } = await story();
  user.writeRecord(one, { note: 'Record' });
  await agreedNotes();
  rewrite(one, 'Record', 'Record\n\nHere');
  jest.advanceTimersByTime(1000);
  rewrite(other, 'Record', 'Record\n\nThere');
  jest.advanceTimersByTime(days * MILLISECONDS_IN_DAY);
  const held = other.network.hold('syncUpdateRecordsPost');
  void other.dispatch(sync());
  // The held update comes after the other phone's fetch, so it rests on a copy without the edit
  // "Here". That makes it a late write which overwrites what the server gets meanwhile.
  await held.reached;
  if (days === 0) one.network.loseAnswer('syncUpdateRecordsPost');
  // This run fails in the row that loses the answer and succeeds in the other one, so both
  // outcomes are let through.
  await Promise.allSettled([one.dispatch(sync())]);
  await settle(2000);
  await user.syncFully(one);
  held.release();
  await settle();
  expect(await agreedNotes()).toEqual(['Record\n\nHere\n\nThere']);
});

// Deleting a record that exists on this phone alone leaves neither a creation nor a deletion to
// send.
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
  // With a clock one day behind, the edits get earlier stamps than the texts they replace. Going
  // by stamps alone would bring back the old notes.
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
  // This phone deletes "First" without having seen "Second". The edit holds words that its user
  // never decided to delete, so it has to survive.
  await remove(one, 'First');
  expect(await agreedNotes()).toEqual(['Second']);
  // The losing deletion may not stay in the list of deletions, where it could strike the record
  // again in a later run.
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
  // The stamp is kept from before the upload: losing a value through its field is no edit of the
  // entry, yet the record has to go up once more.
  const { localUpdated } = entryOn(one, 'Itchy');
  // With the name in use again the server deletes nothing itself.
  await syncAround(one, 'syncCreateRecordsPost', async () => {
    await one.dispatch(deleteField('symptom', itch));
    await one.dispatch(addField('symptom', 'Itch'));
  });
  // The new "Itch" is another field with the same name, so the entry doesn't get its value back
  // through it.
  expect((await agree()).entries).toMatchObject([{ values: [] }]);
  expect(entryOn(one, 'Itchy').localUpdated).toBe(localUpdated);
});

test('the results follow a record that the server changed without a new stamp, but not the echo of an upload', async () => {
  const { account, one, agree } = await story();
  user.writeRecord(one, { note: 'First' });
  jest.advanceTimersByTime(100);
  const { parsedRecords } = one.state.filter;
  await agree();
  // `toBe` compares identity. Results that were built again would fail here even with equal
  // content, so this shows that the echo of the upload caused no new filter run.
  expect(one.state.filter.parsedRecords).toBe(parsedRecords);

  const fetched = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  const record = fetched.find((each) => each.record_type === 'pain_record')!;
  // The fetched record goes back with its own `updated_local` and other notes, so the stamp can't
  // tell the phone that something changed.
  await account.call('syncUpdateRecordPost', {
    ...record,
    content: { ...record.content, notes: 'Rewritten' },
  });
  await user.syncFully(one);
  expect(one.state.filter.filteredRecords).toMatchObject([{ note: 'Rewritten' }]);
});

// The upload under way knows neither the new value nor the entry "Second". When its answer
// arrives, both have to be kept, and the later rename has to reach the entry too.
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
  // Each call whose body contains "Bad" is refused, up to 99 times. In a batch this fails the
  // whole run; once the entries go up one by one, just that entry fails.
  one.network.refuse(({ body }) => body.includes('Bad'), 999, 99);
  for (let run = 0; run < 4; run += 1) await expect(user.syncFully(one)).rejects.toBeDefined();

  await user.syncFully(one);
  // The refused entry has still taken in the server's "Shared, there" and keeps its flag for a
  // later run, while "Good" is sent and "There" has arrived.
  expect(one.state.records.list.map(({ note, flag_updated }) => [note, Boolean(flag_updated)])).toEqual([
    ['Shared, there\n\nBad', true],
    ['Good', false],
    ['There', false],
  ]);
  one.network.mend();
  expect(await agreedNotes()).toEqual(['Good', 'Shared, there\n\nBad', 'There']);
});

// The older change set severity 8 and the newer one, three days later, a note and "Fever". Since
// they touch different answers, a later save mustn't replace the whole entry; the chosen symptoms
// of both are put together.
test('what was changed on two phones days apart is all there, answer by answer', async () => {
  const { one, other, agree } = await story();
  for (const name of ['Itch', 'Fever']) await one.dispatch(addField('symptom', name));
  user.writeRecord(one, { note: 'Morning', severity: 3 });
  await agree();
  await offline(one, () =>
    user.writeRecord(
      one,
      { severity: 8, fields: { symptom: [idOf(one, 'symptom', 'Itch')] } },
      entryOn(one, 'Morning') as PainRecord,
    ),
  );
  jest.advanceTimersByTime(3 * MILLISECONDS_IN_DAY);
  user.writeRecord(
    other,
    { note: 'Allergic', fields: { symptom: [idOf(other, 'symptom', 'Fever')] } },
    entryOn(other, 'Morning') as PainRecord,
  );
  await user.syncFully(other);
  expect((await agree()).entries).toMatchObject([
    { note: 'Allergic', level: 8, values: ['symptom: Fever', 'symptom: Itch'] },
  ]);
});

// `saves` is how often the other phone saves, a day apart, before both sync. `changesAgain` adds
// one more change while the first phone's update is on its way.
test.each([
  ['whichever call is first', 1, false],
  ['also when one was without a network for weeks', 30, false],
  ['also when one changes it again meanwhile', 1, true],
])(
  'an entry that two phones send at the same time has the changes of both, %s',
  async (_case, saves, changesAgain) => {
    // Eight orders stand for all choices of the first three calls.
    for (let order = 0; order < 8; order += 1) {
      const { server, one, other, agree } = await story();
      const change = (phone: TestPhone, changes: Partial<PainRecord>) =>
        user.writeRecord(phone, changes, phone.state.records.list[0] as PainRecord);
      user.writeRecord(one, { severity: 1 });
      await agree();
      change(one, { severity: 7 });
      for (let save = 1; save <= saves; save += 1) {
        jest.advanceTimersByTime(MILLISECONDS_IN_DAY);
        change(other, { note: `Version ${save}` });
      }
      one.network.onArrival = ({ name }) => {
        if (!changesAgain || name !== 'syncUpdateRecordsPost') return;
        // The handler removes itself before it changes the entry, so that the change happens once
        // and not again with the upload that it causes.
        one.network.onArrival = undefined;
        change(one, { durationType: 'all_day' });
      };
      await syncTogether([one, other], order);
      await settle(2000);
      const { entries } = await agree();
      // The order is part of the compared value, so that a failure shows which one broke.
      expect([order, entries]).toMatchObject([order, [{ level: 7, note: `Version ${saves}` }]]);
      server.close();
    }
  },
);

// The phone's 9 was agreed before it went off, and the other phone then corrected it to 5. On its
// return it may add what it hadn't sent, but must not take the old 9 for a change of its own.
test.each([
  ['brings back no answer that was corrected since', {}],
  ['adds only what it had not sent', { durationType: 'all_day' }],
] as const)('a phone that was off while an entry was saved a hundred times %s', async (_case, unsent) => {
  const { one, other, agree } = await story();
  const change = (phone: TestPhone, changes: Partial<PainRecord>) =>
    user.writeRecord(phone, changes, phone.state.records.list[0] as PainRecord);
  user.writeRecord(other, { severity: 5 });
  await user.syncFully(other);
  change(other, { severity: 9 });
  await agree();
  await offline(other, () => change(other, unsent));
  change(one, { severity: 5 });
  for (let save = 1; save <= 101; save += 1) {
    jest.advanceTimersByTime(MILLISECONDS_IN_DAY);
    change(one, { note: `Version ${save}` });
  }
  await agree();
  expect(one.state.records.list).toMatchObject([{ severity: 5, note: 'Version 101', ...unsent }]);
});

// The note has 2000 characters. Twenty saves that each kept it would need 40,000, but the stored
// entry has to stay below 12,000 and the one being edited below 6000. A new severity at each save
// makes each a real change.
test('an entry that is gone on with every day is not stored with all that it was', async () => {
  const { one } = await story();
  const note = 'The same dull ache. '.repeat(100);
  const entry = () => one.state.records.list[0] as PainRecord;
  user.writeRecord(one, { note });
  for (let save = 1; save <= 20; save += 1) {
    await user.syncFully(one);
    jest.advanceTimersByTime(MILLISECONDS_IN_DAY / 2);
    user.writeRecord(one, { severity: save % 10 }, entry());
  }
  expect(JSON.stringify(entry()).length).toBeLessThan(6 * note.length);
  await one.dispatch(setRecordToEdit(entry()));
  expect(JSON.stringify(one.state.records.current.record).length).toBeLessThan(3 * note.length);
});

// The correction passes nothing but a note. The missing severity has to stay `null` and not become
// a number on its way through the local format.
test('an entry without a severity stays without one when its note is corrected', async () => {
  const { account, one, agree } = await story();
  const content = { pain_record_type: 'PainRecord', notes: 'Wrong', severity: null } as const;
  await account.call('syncCreateRecordPost', {
    params: { record_type: 'pain_record', record_id: 0, created: 1, updated_local: 1, content },
  });
  await agree();
  rewrite(one, 'Wrong', 'Right');
  expect((await agree()).entries).toMatchObject([{ note: 'Right', level: null }]);
});

test('an older app that corrects a note, or deletes a value, keeps what a newer one wrote', async () => {
  const { account, one, agree } = await story();
  await one.dispatch(addField('symptom', 'Itch'));
  await agree();
  // `mood` stands for an answer that this app doesn't know. It has to come back from the phone
  // unchanged, although the app rewrites the note and the symptoms around it.
  const content = {
    pain_record_type: 'PainRecord',
    notes: 'Wrong',
    mood: 'calm',
    symptom: ['Itch'],
  } as const;
  await account.call('syncCreateRecordPost', {
    params: { record_type: 'pain_record', record_id: 0, created: 1, updated_local: 1, content },
  });
  await agree();
  rewrite(one, 'Wrong', 'Right');
  await one.dispatch(deleteField('symptom', idOf(one, 'symptom', 'Itch')));
  await agree();
  const fetched = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  expect(fetched.find(({ record_type }) => record_type === 'pain_record')).toMatchObject({
    content: { notes: 'Right', mood: 'calm', symptom: [] },
  });
});

test('a day’s two reflections become one with all that a newer app wrote, though the one that stays is just being changed', async () => {
  const { account, one, agree } = await story();
  // Writing again with the same `created` but a later `updated_local` plays an edit from a newer
  // app: the third call turns "calm" into "glad" with stamp 3.
  const write = (created: number, answers: object, updated_local = created) =>
    account.call('syncCreateRecordPost', {
      params: {
        record_type: 'pain_record',
        created,
        updated_local,
        content: {
          pain_record_type: 'DailyReflection',
          timing: user.evening(created),
          time_offset: 0,
          ...answers,
        },
      },
    });
  await write(1, { mood: 'calm', steps: 1 });
  await write(2, { weather: 'rain', steps: 2 });
  await agree();
  // The reflection of day 2 is moved onto day 1, where the other one is being changed on the
  // server. What remains is the one created first, with `weather` from the moved one and its
  // `steps` of 2.
  const moved = one.state.records.list.find(({ createDate }) => createDate === 2) as DailyReflection;
  await offline(one, () => user.writeReflection(one, { recordTime: user.evening(1) }, moved));
  await write(1, { mood: 'glad', steps: 1 }, 3);
  await agree();
  const fetched = await account.call('syncGetAllRecordsPost', { last_updated: 0 });
  // The fetch also returns entries marked as deleted, so these are left out before counting.
  expect(
    fetched.filter((record) => record.record_type === 'pain_record' && !record.content.deleted),
  ).toMatchObject([{ created: 1, content: { mood: 'glad', weather: 'rain', steps: 2 } }]);
});

test('a long diary arrives over a weak line at the first try, and a deleted value sends none of it again', async () => {
  const { one, agree } = await story();
  await one.dispatch(addField('symptom', 'Itch'));
  const symptom = [idOf(one, 'symptom', 'Itch')];
  // Each note takes 3300 times 3 bytes, so 2000 records make almost 20 MB. With at most 500,000
  // bytes a call, no more than 50 of them fit into one.
  const records = Array.from({ length: 2000 }, (_, place) => ({
    ...painRecord({
      createDate: place,
      localUpdated: place + 1,
      note: '痛'.repeat(3300),
      fields: { symptom },
    }),
    ...{ flag_created: true, flag_updated: true },
  }));
  // The records go straight into the store with their flags set, which makes them unsent without
  // 2000 separate saves.
  one.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records } });
  one.network.speed = 250_000;
  let isOver = false;
  const run = one.dispatch(sync()).finally(() => (isOver = true));
  // The clock doesn't move by itself, so the slow transfer is carried on second by second until
  // the run ends.
  while (!isOver) await settle(1000);
  await run;
  const sizes = one.network.calls.map(({ body }) => Buffer.byteLength(body));
  expect(Math.max(...sizes)).toBeLessThanOrEqual(500_000);
  expect(one.state.records.list.some(({ flag_updated }) => flag_updated)).toBe(false);

  one.network.speed = Infinity;
  await agree();
  await one.dispatch(deleteField('symptom', symptom[0]!));
  await user.syncFully(one);
  // Though all 2000 entries used the value, the deleted field is the sole upload.
  expect(uploadsOf(one)).toEqual(['syncDeleteSectionFieldsPost']);
});

describe('a day has one reflection', () => {
  // The offset of ten seconds decides which text comes first: the reflection with the earlier
  // stamp leads.
  test.each([
    ['newer', 10_000, 'There\n\nHere'],
    ['older', -10_000, 'Here\n\nThere'],
  ])('a %s one joins the server’s', async (_case, clockOffset, note) => {
    const { one, other, agreedNotes } = await story();
    reflect(other, 'There');
    await user.syncFully(other);
    one.clockOffset = clockOffset;
    reflect(one, 'Here');
    await user.syncFully(one);
    // The fetched reflection takes in the unsent one before anything is planned, so no creation
    // for the same day goes up.
    expect(uploadsOf(one)).toEqual(['syncUpdateRecordsPost']);
    expect(await agreedNotes()).toEqual([note]);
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
    // "New" takes the day while the next fetch still shows "Old" on it. Joining them would bring
    // back the deleted text or undo the move.
    reflect(one, 'New');
    expect(await agreedNotes()).toEqual(notes);
  });

  test('one that moves onto the day of an unsent one is never deleted there', async () => {
    const { one, other, agreedNotes } = await story();
    reflect(one, 'Unsent', 1);
    // Here the request itself is lost, so the server has no "Unsent". To the phone this looks the
    // same as a lost answer.
    one.network.loseRequest('syncCreateRecordsPost');
    reflect(other, 'Moved');
    await user.syncFully(other);
    // The run fails at its upload, but has merged the fetch by then. That is how "Moved" is on
    // this phone for the next step.
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    user.writeReflection(one, { recordTime: user.evening(1) }, entryOn(one, 'Moved') as never);
    await user.syncFully(one);
    expect(uploadsOf(one).slice(1)).toEqual(['syncUpdateRecordsPost']);
    expect(await agreedNotes()).toEqual(['Unsent\n\nMoved']);
  });

  const moveOn = (phone: TestPhone) =>
    user.writeReflection(phone, { recordTime: user.evening(2) }, entryOn(phone, 'Second') as never);

  test.each<[string, (phone: TestPhone) => unknown, boolean]>([
    ['deleted', (phone) => remove(phone, 'Second'), false],
    ['moved on', moveOn, false],
    ['moved on and then corrected', moveOn, true],
  ])(
    'one that takes over another’s day goes up after that one was %s',
    async (_case, freeDay, isCorrected) => {
      const { one, agree } = await story();
      reflect(one, 'First', 0);
      // One millisecond gives the two different creation dates, by which the calls are told apart
      // below.
      jest.advanceTimersByTime(1);
      reflect(one, 'Second', 1);
      await agree();
      const [first, second] = one.state.records.list;
      await offline(one, () => freeDay(one));
      jest.advanceTimersByTime(1);
      user.writeReflection(one, { recordTime: user.evening(1) }, first as never);
      jest.advanceTimersByTime(1);
      // The correction makes "Second" the entry changed last. It still has to go first, since it
      // frees the day.
      if (isCorrected) rewrite(one, 'Second', 'Corrected');
      await user.syncFully(one);
      // The creation dates are read from the bodies in the order of the calls, which shows which
      // entry went up first.
      const sent = one.network.calls.flatMap(({ body }) => body.match(/(?<="created":)\d+/g) ?? []);
      expect(sent.map(Number)).toEqual([second!.createDate, first!.createDate]);
    },
  );

  test("one that was deleted while another phone went on with it joins the day's new one", async () => {
    const { one, other, agreedNotes } = await story();
    reflect(one, 'Old');
    await agreedNotes();
    // The date is read before the deletion, because the entry can't be found by its note
    // afterwards.
    const { createDate } = entryOn(one, 'Old');
    await offline(other, () => rewrite(other, 'Old', 'Old\n\nGone on with'));
    await remove(one, 'Old');
    reflect(one, 'New');
    await user.syncFully(one);
    // Some servers take no second one on a day.
    other.network.refuse(
      ({ name, body }) => name !== 'syncDeleteRecordsPost' && body.includes(`"created":${createDate}`),
      180,
      Infinity,
    );
    expect(await agreedNotes()).toEqual(['Old\n\nGone on with\n\nNew']);
  });

  test('of several the one created first takes in the others, and the score is the one saved last', async () => {
    const { account, one, other, agree } = await story();
    const content = { pain_record_type: 'DailyReflection', timing: user.evening(0) } as const;
    // "B" is there twice and appears once in the joined note. The score 7 comes from stamp 30, the
    // highest, while the entry that stays is the one with `created` 1.
    const params = [
      ['C', 3, 30, 7],
      ['B', 2, 20, 5],
      ['B', 1, 10, 3],
    ].map(([notes, created, updated_local, severity]) => ({
      ...{ record_type: 'pain_record', created, updated_local },
      content: { ...content, notes, severity },
    }));
    await account.call('syncCreateRecordsPost', { params: params as ApiEntryRecord[] });
    expect((await agree()).entries).toMatchObject([{ note: 'B\n\nC', level: 7 }]);
    for (const { state } of [one, other]) expect(state.records.list).toMatchObject([{ createDate: 1 }]);
  });

  test('also when two phones send theirs at the same time, in whatever order the server gets the calls', async () => {
    // Sixty-four orders cover each choice of the first six calls, as creating, joining and
    // clearing up take more calls than a single update.
    for (let order = 0; order < 64; order += 1) {
      const { one, other, agreedNotes } = await story();
      reflect(one, 'One');
      reflect(other, 'Other');
      await syncTogether([one, other], order);
      expect([order, await agreedNotes()]).toEqual([order, ['One\n\nOther']]);
    }
  });
});
