/*
 * Times two kinds of sync against a server: one new record in a diary that is already uploaded,
 * and a whole diary sent up and then fetched. A phone is a store with its own storage and a client
 * that counts traffic. It signs up, opens the mailed link, logs in and syncs, in that order. The
 * page must offer `openMailedLink` and give the server in its `api` parameter.
 */
import { pause } from '../../src/core/pause';
import { createClient } from '../../src/core/server/client';
import { hashPassword } from '../../src/core/server/hashPassword';
import { request } from '../../src/core/server/request';
import { sync } from '../../src/core/server/sync';
import { login, saveToken } from '../../src/modules/Auth/login';
import { emptyPainRecord, saveRecord } from '../../src/modules/Records/actions';
import type { DiaryRecord } from '../../src/modules/Records/model';
import { openStorage } from '../../src/platform/storage';
import { storeParts } from '../../src/start/store';
import { diaryOf, sizes } from './diary';
import { kb, median, ms, type Section, timeOf, times } from './measure';
import { counted, start, startWith } from './storage';

declare function openMailedLink(): Promise<boolean>;

const password = 'correct horse battery';
/** Until then a further sync would only join the last one. */
const RUN_CLOSED = 2100;
/**
 * Phones and accounts draw from one counter, so no two share a storage or an account. The first
 * phone takes 1, and its account 2.
 */
let names = 0;

/** A phone that reaches the local server over HTTP, and counts what it sends, receives and stores. */
async function startPhone(diary: readonly DiaryRecord[]) {
  const name = `sync-${(names += 1)}`;
  // The diary is written through a storage of its own, so this doesn't count in `written`.
  await startWith(name, diary);
  const wire = { bytes: 0 };
  const client = createClient(new URLSearchParams(location.search).get('api')!, async (url, init) => {
    const response = await fetch(url, init);
    const body = await response.arrayBuffer();
    // Counts the bodies of request and response, without headers; the request counts in
    // characters.
    wire.bytes += String(init.body).length + body.byteLength;
    // A body can be read once, and counting has used it up. The client therefore gets a new
    // response with the same bytes, status and headers.
    return new Response(body, response);
  });
  const { storage, written } = counted(openStorage(name));
  const phone = await start(storage, { ...storeParts, services: { ...storeParts.services, client } });
  await phone.flush();
  return { ...phone, wire, written };
}

type Phone = Awaited<ReturnType<typeof startPhone>>;

async function signUp({ store }: Phone): Promise<string> {
  const email = `bench-${(names += 1)}@example.org`;
  await store.dispatch(
    request('coreRegisterUserPost', { email, username: email, password: hashPassword(password) }),
  );
  await openMailedLink();
  return email;
}

/** Logs in, and times the sync that follows. */
async function timeFirstSync({ store }: Phone, email: string, size: number): Promise<number> {
  await store.dispatch(saveToken(await store.dispatch(login(email, password))));
  const time = await timeOf(() => store.dispatch(sync()));
  // A record counts as synced once it has a server id other than 0. This holds both for records
  // sent up and for those fetched, and a partial sync throws instead of giving a time that is too
  // good.
  const synced = store.getState().records.list.filter(({ idOnServer }) => idOnServer).length;
  if (synced !== size) throw new Error(`${synced} of ${size} records were synced`);
  await pause(RUN_CLOSED);
  return time;
}

async function upload(size: number) {
  // Makes the whole diary look new to the server. Without the 0, ids already in the diary would
  // pass the count after the sync even if nothing was sent.
  const phone = await startPhone(
    diaryOf(size).map((entry) => ({ ...entry, idOnServer: 0, flag_updated: true })),
  );
  const email = await signUp(phone);
  return { phone, email, time: await timeFirstSync(phone, email, size) };
}

async function measureOneChange(size: number) {
  const { store, flush, wire, written } = (await upload(size)).phone;
  const most = { wire: 0, written: 0 };
  const time = await median(9, async () => {
    await store.dispatch(emptyPainRecord());
    await store.dispatch(saveRecord());
    await flush();
    await pause(RUN_CLOSED);
    // Saving the record has written to storage too. Resetting after the flush and the pause leaves
    // the sync's own traffic and writes.
    wire.bytes = written.bytes = 0;
    const taken = await timeOf(() => store.dispatch(sync()));
    most.wire = Math.max(most.wire, wire.bytes);
    most.written = Math.max(most.written, written.bytes);
    return taken;
  });
  return { time, ...most };
}

export const syncOfOneChange: Section = {
  title: 'Syncing one change',
  columns: [...sizes.map((size) => `${size} records`), 'ratio'],
  async run() {
    const [small, large] = [await measureOneChange(sizes[0]!), await measureOneChange(sizes[1]!)];
    return [
      ['time', ms(small.time), ms(large.time), times(small.time, large.time)],
      [
        'on the wire, at most',
        `${small.wire} B`,
        `${large.wire} B`,
        `× ${(large.wire / small.wire).toFixed(2)}`,
      ],
      ['written, at most', kb(small.written), kb(large.written), times(small.written, large.written)],
    ];
  },
};

async function measureFirstSync(size: number) {
  const { email, time } = await upload(size);
  // The upload must be complete before an empty phone logs in to the same account, because that
  // phone has to end up with all `size` records.
  return { up: time, down: await timeFirstSync(await startPhone([]), email, size) };
}

export const firstSync: Section = {
  title: 'The first sync',
  columns: ['2000 records', '20000 records', 'ratio'],
  async run() {
    const [small, large] = [await measureFirstSync(2000), await measureFirstSync(20_000)];
    return [
      ['upload', ms(small.up), ms(large.up), times(small.up, large.up)],
      ['download', ms(small.down), ms(large.down), times(small.down, large.down)],
    ];
  },
};
