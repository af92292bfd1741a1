/*
 * Lets three simulated devices write, delete and sync one diary in random order through a server
 * in memory, then expects all of them to hold the same entries. A sync is a generator that pauses
 * where a real one would wait, so steps of other devices, or of its own writer, fall between a
 * request and its answer. The test keeps its own account of the last text of each entry in
 * `written` and of deletions in `removed`, and compares each store with it after the final syncs.
 * The seed fixes the random choices, so that a failing diary can be run again.
 */
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { setDateRange } from '@/modules/Filter/actions';
import { filterRecordsMiddleware } from '@/modules/Filter/middleware';
import { exampleDevice } from '@/testing/exampleDevice';
import { exampleDiary, seededRandom } from '@/testing/exampleDiary';
import * as records from './actions';
import { setCurrentNote, setReflectionNote, setReflectionTime } from './editing';
import type { DiaryRecord, ServerRecord } from './model';

const start = Date.parse('2024-03-14T12:00Z');

beforeEach(() => jest.useFakeTimers({ now: start }));

/** What an entry has on a device only. */
const noLocals = { id: undefined, flag_created: undefined, flag_updated: undefined, flag_deleted: undefined };

/** Knows an entry by its creation time and keeps the version written last. */
function exampleServer() {
  // `changed` numbers the accepted writes and serves as the cursor for fetching. An entry accepted
  // as change 3 and again as change 7 keeps only the 7, so a device that knows 5 gets it once, in
  // its last version.
  const entries = new Map<number, { readonly entry: ServerRecord; readonly changed: number }>();
  let changes = 0;
  return {
    changes: () => changes,
    changedSince: (since: number): ServerRecord[] =>
      [...entries.values()].filter(({ changed }) => changed > since).map(({ entry }) => entry),
    /** Answers with the entry as it was sent and its server id. */
    store(sent: DiaryRecord): DiaryRecord {
      const known = entries.get(sent.createDate)?.entry;
      // Deleted entries stay in the map, so the size never shrinks and no server id is given
      // twice.
      const idOnServer = known?.idOnServer ?? entries.size + 1;
      const isNewer = !known || sent.localUpdated > known.localUpdated;
      // With equal times a deletion wins over what is stored; any other equal or older version is
      // dropped.
      if (isNewer || (sent.deleted && sent.localUpdated === known.localUpdated)) {
        changes += 1;
        entries.set(sent.createDate, { entry: { ...sent, ...noLocals, idOnServer }, changed: changes });
      }
      // A version that lost gets the same answer as one that won. The device learns of the winner
      // from its next fetch.
      return { ...sent, idOnServer };
    },
  };
}

type Server = ReturnType<typeof exampleServer>;

/** A device with somebody who writes on it while it syncs. */
function writer(server: Server, list: readonly DiaryRecord[]) {
  const device = exampleDevice(list, undefined, filterRecordsMiddleware);
  const { clock, dispatch, diary } = device;
  let open: (Pick<DiaryRecord, 'type'> & { readonly createDate?: number }) | undefined;
  let known = 0;
  let running: Generator<void> | undefined;

  /** Stops wherever a sync waits for the network. */
  function* sync(): Generator<void> {
    for (;;) {
      // Taken together with the news, before the pause: what others store meanwhile has a higher
      // number and is left for the next fetch.
      const changes = server.changes();
      const news = server.changedSince(known);
      yield;
      // Read after the pause, so entries saved during it are sent too.
      const { list, deleted } = diary();
      const sendable = [...list, ...deleted.filter(({ idOnServer }) => idOnServer)];
      const sent = sendable.filter((entry) => entry.flag_updated);
      // News goes into the diary only when nothing is left to send. Otherwise the loop fetches
      // again after sending, and `known` stays where it was.
      if (sent.length === 0) {
        dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: news }, shouldFilter: true });
        known = changes;
        return;
      }
      // The server has the entries before the pause. If the connection is lost there, the device
      // never hears that they arrived.
      const changed = sent.map(server.store);
      yield;
      // `sent` holds the entries as they were before the pause; the writer may have changed them
      // since.
      dispatch({ type: 'SYNC_RECORDS_CLEAR_FLAGS', payload: { changed, flagsToClear: sent } });
    }
  }

  return {
    ...device,
    isWriting: () => open !== undefined,
    hasOpen: ({ createDate }: DiaryRecord) => open?.createDate === createDate,
    openEntry(entry: DiaryRecord) {
      open = entry;
      void dispatch(records.setRecordToEdit(entry, true));
    },
    openNew(type: DiaryRecord['type']) {
      open = { type };
      void dispatch(type === 'PainRecord' ? records.emptyPainRecord() : records.clearDailyReflection());
      // A day has one reflection, so each gets a day of its own.
      const day = (clock.time - start) / 60_000;
      // The clock stands at the step's minute, so step 5 gives a day 1005 days before `start`, and
      // no two steps share one.
      if (type === 'DailyReflection') dispatch(setReflectionTime(start - (1000 + day) * MILLISECONDS_IN_DAY));
    },
    save(note: string) {
      const isPain = open?.type === 'PainRecord';
      dispatch(isPain ? setCurrentNote(note) : setReflectionNote(note));
      void dispatch(isPain ? records.saveRecord() : records.saveDailyReflection());
      open = undefined;
    },
    goOnSyncing() {
      // Each call moves the sync on to its next pause, or begins a new one if none is under way.
      running ??= sync();
      if (running.next().done) running = undefined;
    },
    loseConnection() {
      // Drops the paused sync with the news or answer it waited for. `known` is unchanged, so the
      // next sync asks for the same news again.
      running = undefined;
    },
    syncAll: () => [...sync()],
  };
}

function expectUnique(ids: readonly (number | undefined)[]) {
  expect(new Set(ids).size).toBe(ids.length);
}

test.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'written on three devices that sync at any time, diary %i loses and doubles nothing',
  (seed) => {
    const random = seededRandom(seed);
    const pick = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)];
    const diary = exampleDiary({ size: 60, fields: getDefaultFields(), end: start, seed });
    const server = exampleServer();
    // Only the first device starts with the diary; the others can get it through the server alone.
    const writers = [diary, [], []].map((list) => writer(server, list));
    /** What was written last, by creation time. */
    const written = new Map(diary.map(({ createDate, note }) => [createDate, note]));
    const removed = new Map<number, string>();

    for (const { dispatch } of writers) dispatch(setDateRange('alltime'));
    for (let step = 1; step <= 400; step += 1) {
      const device = pick(writers)!;
      device.clock.time = start + step * 60_000;
      // Nobody goes on writing what they deleted on another device.
      const entry = pick(device.diary().list.filter(({ createDate }) => written.has(createDate)));
      const chance = random();
      if (chance < 0.5) device.goOnSyncing();
      else if (chance < 0.55) device.loseConnection();
      else if (chance < 0.65) {
        // Only a device that has the latest text may delete, so `removed` holds the text that the
        // deletion knew of.
        if (!entry || entry.note !== written.get(entry.createDate)) continue;
        // An entry open on any device is spared, as its save would follow the deletion.
        if (writers.some(({ hasOpen }) => hasOpen(entry))) continue;
        void device.dispatch(records.deleteRecord(entry));
        written.delete(entry.createDate);
        removed.set(entry.createDate, entry.note);
      } else if (device.isWriting()) {
        const note = `Written in step ${step}`;
        device.save(note);
        // The entry is found by its note, as a new one has no known creation time before it is
        // saved. `endsWith` allows for other text in front and keeps step 1 from matching step 12.
        const saved = device.diary().list.filter((candidate) => candidate.note.endsWith(note));
        expect(saved).toHaveLength(1);
        written.set(saved[0]!.createDate, saved[0]!.note);
      } else if (entry && chance < 0.85) device.openEntry(entry);
      else device.openNew(chance < 0.95 ? 'PainRecord' : 'DailyReflection');

      const { list, deleted } = device.diary();
      // Local ids have to be unique across the list and the deleted entries together.
      expectUnique([...list, ...deleted].map(({ id }) => id));
      expectUnique(list.map(({ createDate }) => createDate));
    }
    // In the first round the first device syncs before the third has sent its changes, so one
    // round can't be enough.
    for (let round = 0; round < 3; round += 1) writers.forEach(({ syncAll }) => syncAll());
    jest.runAllTimers();

    for (const { store } of writers) {
      const { records, filter } = store.getState();
      const notes = new Map(records.list.map(({ createDate, note }) => [createDate, note]));
      // A note that was changed on two devices at once keeps both texts.
      const textsOf = (note = '') => note.split('\n\n');
      for (const [createDate, note] of written)
        expect(textsOf(notes.get(createDate))).toContain(textsOf(note).at(-1));
      // A deletion loses to a text that it didn't know of.
      for (const [createDate, note] of notes) expect(removed.get(createDate)).not.toBe(note);
      expectUnique(records.list.map(({ idOnServer }) => idOnServer));
      expect(new Set(filter.filteredRecords)).toEqual(new Set(records.list));
      if (!('processedData' in filter.parsedRecords)) throw new Error('The insights are missing');
      expect(filter.filteredWithoutDateRange).toHaveLength(notes.size);
      const { painRecords, dailyReflections, calendarsData } = filter.parsedRecords.processedData;
      expect(painRecords.length + dailyReflections.length).toBe(notes.size);
      // The calendar's events are expected to count pain records only, so reflections must not add
      // to the sum.
      const counted = calendarsData.flatMap(({ events }) => events).map(({ num = 0 }) => num);
      expect(counted.reduce((one, other) => one + other, 0)).toBe(painRecords.length);
    }
  },
);
