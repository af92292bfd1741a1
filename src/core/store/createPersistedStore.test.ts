/*
 * Checks how the store is saved and restored, as a series of app starts over the same in-memory
 * storage. Before each test a first start fills it with 400 records, a feed and a signed-in user.
 * A test then tampers with the raw texts or makes a call fail, starts again, and looks at the
 * state, the texts and the reports. What passes from one start to the next lies in the
 * module-level variables, so a second start() acts as a restart. The clock is faked, so time
 * passes only when a test advances it.
 */
import type { Cipher } from '@/platform/Cipher';
import { memoryStorage } from '@/platform/fakes/storage';
import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { deviceCipher } from '@/platform/secrets';
import type { Findings } from '../persistence/restoreState';
import { createPersistedStore, type Device, type StoreParts } from './createPersistedStore';

type Slice = Record<string, unknown>;
/**
 * The payload is keyed by slice name, so one action can change several slices at once.
 */
type Change = { type: string; payload: Record<string, Slice> };

/**
 * A minimal reducer that merges the payload's part for its slice one level deep. For other actions
 * it returns the same object, so an untouched slice keeps its identity.
 */
const slice =
  (name: string, initial: Slice) =>
  (state: Slice = initial, { type, payload }: Change) =>
    type === 'CHANGE' && payload[name] ? { ...state, ...payload[name] } : state;

/**
 * The auth partition looks this variable up when it needs a cipher, so a test can exchange it
 * although `parts` is built only once.
 */
let cipher: () => Promise<Cipher>;
const upgrade = jest.fn((stored: Slice) => stored);

/**
 * What reconcile was last told, kept for the one test that asks whether a start had gaps.
 */
let hadGap: boolean;

/**
 * The feed is stored in the root partition only, the settings both there and in a partition of
 * their own, and the routes nowhere. Of records and auth just the kept fields are written, so
 * `current` and `loading` start anew.
 */
const parts = {
  reconcile(state: unknown, { hasAnyGap }: Findings) {
    hadGap = hasAnyGap;
    return state;
  },
  reducers: {
    records: slice('records', { list: [], deleted: [], current: {} }),
    feed: slice('feed', { cards: ['first'] }),
    settings: slice('settings', { language: 'default' }),
    auth: slice('auth', { user: null, loading: false }),
    routes: slice('routes', { name: '' }),
  },
  middleware: [],
  rootPartition: {
    leavesOut: ['records', 'auth', 'routes'],
    version: 3,
    migrations: { 2: upgrade, 3: upgrade },
  },
  partitions: [
    { key: 'records', slice: 'records', keeps: ['list', 'deleted'] },
    { key: 'auth', slice: 'auth', keeps: ['user'], cipher: () => cipher() },
    { key: 'settings', slice: 'settings', version: 1, readTimeout: 5000 },
  ],
} as unknown as StoreParts;

/**
 * A note has 900 characters, so the diary spreads over many stored texts. Tests below count on the
 * first holding records 0 to 34 and the second 35 to 69; another length would move these bounds.
 */
const record = (id: number) => ({ id, note: 'Headache '.repeat(100) });
const diary = Array.from({ length: 400 }, (_, id) => record(id));

let disk: Map<string, string>;
let storage: KeyValueStorage;
let files: Map<string, string>;
let items: Map<string, string>;
let report: jest.Mock;

/** Starts the app with the stored data. */
async function start(replaced: Partial<Device> = {}) {
  const starting = createPersistedStore(parts, {
    storage,
    fileStorage: { getItem: async (key) => files.get(key) ?? null },
    deviceItems: { getItem: async (key) => items.get(key) ?? null },
    services: { now: () => 1000, random: () => 0.5 },
    report,
    // Lets a start go on when data can't be read, so the tests can look at what is left.
    onUnreadable: async () => 'continue',
    ...replaced,
  });
  // Outlasts repeated reads and the 5000 ms read timeout of the settings. On the faked clock a
  // start that waits for a timer would otherwise never finish.
  await jest.advanceTimersByTimeAsync(9000);
  const { store, flush } = await starting;
  return {
    flush,
    state: () => store.getState() as unknown as Record<string, Slice>,
    change: (payload: Change['payload']) => store.dispatch({ type: 'CHANGE', payload } as never),
  };
}

/**
 * The texts put aside, without their keys.
 */
const aside = () => [...disk].filter(([key]) => key.startsWith('aside/')).map(([, text]) => text);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  disk = new Map();
  // A new storage for each test, so spies that a test leaves on the old one do no harm.
  storage = memoryStorage(disk);
  files = new Map();
  items = new Map();
  report = jest.fn();
  cipher = deviceCipher;
  const app = await start();
  app.change({
    records: { list: diary, current: { id: 7 } },
    feed: { cards: ['second'] },
    auth: { user: { token: 't0k3n' } },
  });
  await app.flush();
  // The mock outlives a test, so its calls are cleared and the throwing version that a migration
  // test installs is replaced.
  upgrade.mockReset().mockImplementation((stored) => stored);
});

afterEach(() => jest.useRealTimers());

it('restores what was stored and starts the rest anew', async () => {
  const { state } = await start();
  expect(state()).toEqual({
    records: { list: diary, deleted: [], current: {} },
    feed: { cards: ['second'] },
    settings: { language: 'default' },
    auth: { user: { token: 't0k3n' }, loading: false },
    routes: { name: '' },
  });
  expect(upgrade).not.toHaveBeenCalled();
  expect(report).not.toHaveBeenCalled();
});

it('writes a changed record and little else', async () => {
  const { state, change, flush } = await start();
  const write = jest.spyOn(storage, 'write');
  // Record 50 lies in the second text. The new id -1 has as many characters as 50, so the text
  // keeps its length. `current` changes too but isn't kept, so it must not cause a write.
  change({ records: { list: (state().records!.list as unknown[]).with(50, record(-1)), current: {} } });
  await flush();
  // With nothing changed since the first flush, this one must not write.
  await flush();
  expect(write).toHaveBeenCalledTimes(1);
  expect([...write.mock.calls[0]![0].keys()]).toEqual(['records/list/2']);
});

it('writes one change after the other', async () => {
  const { change, flush } = await start();
  const { write } = storage;
  // Only the first write is slow. It would end at 100 ms, and the second change comes at 50 ms:
  // were the two to overlap, "quick" would be written first and then overwritten by "slow".
  jest.spyOn(storage, 'write').mockImplementationOnce(async (changes) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    await write(changes);
  });
  change({ feed: { cards: ['slow'] } });
  const written = [flush()];
  await jest.advanceTimersByTimeAsync(50);
  change({ feed: { cards: ['quick'] } });
  written.push(flush());
  await jest.advanceTimersByTimeAsync(100);
  await Promise.all(written);
  expect(disk.get('unencrypted:/feed')).toBe('{"cards":["quick"]}');
});

it('writes in the background', async () => {
  const { change } = await start();
  change({ feed: { cards: [] } });
  // No flush here: the change alone has to set off the write.
  await jest.advanceTimersByTimeAsync(1);
  expect(disk.get('unencrypted:/feed')).toBe('{"cards":[]}');
});

it('runs the migrations between the stored version and its own', async () => {
  // From version 2 to 3 only migration 3 is due, hence one call. The next start finds version 3
  // and runs none.
  disk.set('unencrypted:', '{"version":2}');
  await start();
  expect(upgrade).toHaveBeenCalledTimes(1);
  await start();
  expect(upgrade).toHaveBeenCalledTimes(1);
  // A version newer than the app's own runs no migration, keeps its data and isn't lowered to 3.
  disk.set('unencrypted:', '{"version":4}');
  expect((await start()).state().feed).toEqual({ cards: ['second'] });
  expect(upgrade).toHaveBeenCalledTimes(1);
  expect(JSON.parse(disk.get('unencrypted:')!)).toMatchObject({ version: 4 });
});

describe('an unreadable text', () => {
  it.each([
    ['unencrypted:/feed', 'feed', { cards: ['first'] }],
    ['records/list/2', 'records', { list: diary.toSpliced(69, 1) }],
    ['auth/user', 'auth', { user: null }],
  ])('%s is put aside and costs nothing else', async (key, name, rest) => {
    // Cutting 20 characters off the second diary text breaks into its last record, number 69, so
    // the 34 before it are still expected back.
    const damaged = disk.get(key)!.slice(0, -20);
    disk.set(key, damaged);
    const before = await start();
    expect(before.state()[name]).toMatchObject(rest);
    expect(before.state().records!.list).not.toHaveLength(0);
    // A change to another field makes the app write again, after which the restart must neither
    // bring the damage back nor put the same text aside twice.
    before.change({ records: { deleted: [record(1)] } });
    await before.flush();
    const [kept] = aside();
    expect(kept).toBe(damaged);
    expect(report.mock.calls).toEqual([[`Damaged: "${key}", ${damaged.length} characters`]]);
    expect((await start()).state()[name]).toMatchObject(rest);
    expect(aside()).toHaveLength(1);
  });

  it('is put aside when a migration fails on it', async () => {
    const feed = disk.get('unencrypted:/feed');
    disk.set('unencrypted:', '{"version":1}');
    upgrade.mockImplementation(() => {
      // The message holds what could be a user's data, and the report expected below names only
      // the error's class.
      throw new TypeError('cards of Jane Doe');
    });
    const { state, flush } = await start();
    expect(state().feed).toEqual({ cards: ['first'] });
    await flush();
    expect(aside()).toContain(feed);
    expect(report.mock.calls).toEqual([['Migration 2 of "unencrypted:" failed: TypeError']]);
  });
});

describe('the fall-back storages', () => {
  // The older form: a whole partition in one text, wrapped in `state`.
  const whole = JSON.stringify({ state: { list: [record(5)], deleted: [] } });
  // Leaves the keys in place with a text that can't be parsed, since absent keys are treated
  // differently, as a test below shows.
  const lose = () =>
    [...disk.keys()].filter((key) => key.startsWith('records')).forEach((key) => disk.set(key, '['));

  // Map.set returns the map, which is truthy, so the && in the second case fills both storages.
  it.each([
    ['the files', () => files.set('records', whole)],
    [
      'the device items when the files are damaged',
      () => files.set('records', '{') && items.set('records', whole),
    ],
  ])('are asked when nothing can be read: %s', async (_, prepare) => {
    prepare();
    lose();
    const { state, flush } = await start();
    expect(state().records!.list).toEqual([record(5)]);
    await flush();
    expect(aside().length).toBeGreaterThan(3);
    // With the fall-back storages emptied, the record can only come from the main storage, which
    // shows that it was copied there.
    files.clear();
    items.clear();
    expect((await start()).state().records!.list).toEqual([record(5)]);
  });

  it('are not asked for what is merely absent', async () => {
    [...disk.keys()].filter((key) => key.startsWith('records')).forEach((key) => disk.delete(key));
    files.set('records', whole);
    expect((await start()).state().records!.list).toEqual([]);
  });

  it('hold a form that the storage takes as well', async () => {
    [...disk.keys()].filter((key) => key.startsWith('records')).forEach((key) => disk.delete(key));
    disk.set('records', whole);
    await (await start()).flush();
    // The key must still exist, as toContain fails on undefined; only its old content has to be
    // gone.
    expect(disk.get('records')).not.toContain('state');
    expect((await start()).state().records!.list).toEqual([record(5)]);
  });
});

describe('a storage that fails to read', () => {
  const error = new Error('disk I/O error');

  it('is asked again', async () => {
    // Two failed reads and one failed listing are made good by asking again, without a report.
    jest.spyOn(storage, 'getMany').mockRejectedValueOnce(error).mockRejectedValueOnce(error);
    jest.spyOn(storage, 'keys').mockRejectedValueOnce(error);
    expect((await start()).state().records!.list).toEqual(diary);
    expect(report).not.toHaveBeenCalled();
  });

  it.each<['keys' | 'getMany']>([['keys'], ['getMany']])(
    'for good (%s) loses nothing that lies there',
    async (call) => {
      const broken = jest.spyOn(storage, call).mockRejectedValue(error);
      const { state, change, flush } = await start();
      expect(state().records!.list).toEqual([]);
      // The storage works again before the first write, so the app can find what it missed at the
      // start and has to reconcile it with the new state.
      broken.mockRestore();
      change({ records: { list: [record(200)] }, feed: { cards: ['third'] } });
      await flush();
      const next = await start();
      // Lists are joined, the unread records first. Record 200 is in the diary already and is
      // expected twice, so joining doesn't remove equal entries.
      expect(next.state().records!.list).toEqual([...diary, record(200)]);
      expect(next.state().feed).toEqual({ cards: ['third'] });
      expect(next.state().auth!.user).toEqual({ token: 't0k3n' });
      // A feed can't be joined like the diary: the new one wins and the unread one is put aside.
      expect(aside()).toEqual(['{"cards":["second"]}']);
    },
  );

  it('while a fall-back storage answers leaves one diary, not two', async () => {
    files.set('records', JSON.stringify({ state: { list: diary.slice(0, 50), deleted: [] } }));
    const broken = jest.spyOn(storage, 'getMany').mockRejectedValue(error);
    const { state, change, flush } = await start();
    broken.mockRestore();
    const list = [...(state().records!.list as unknown[]), record(500)];
    change({ records: { list } });
    await flush();
    // Joined with the unread diary, the first 50 records would appear twice. So the list that
    // began with the fall-back copy replaces the stored one, which is put aside.
    expect((await start()).state().records!.list).toEqual([...diary.slice(0, 50), record(500)]);
    expect(aside().join()).toContain(JSON.stringify(diary.at(-1)));
  });

  it('in one place costs only what lies there', async () => {
    const { getMany } = storage;
    jest.spyOn(storage, 'getMany').mockImplementation(async (keys) => {
      // Any batch with this key fails, so the other texts come through only if they are also asked
      // for without it.
      if (keys.includes('records/list/1')) throw error;
      return getMany(keys);
    });
    const { state, change, flush } = await start();
    const rest = state().records!.list as unknown[];
    expect(rest).toEqual(diary.slice(35));
    change({ records: { list: [...rest, record(200)] } });
    await flush();
    jest.mocked(storage.getMany).mockRestore();
    expect((await start()).state().records!.list).toEqual([...diary, record(200)]);
  });

  it('does not hold up the start for the second copy of the settings', async () => {
    const { change, flush } = await start();
    change({ settings: { language: 'de' } });
    await flush();
    const { getMany } = storage;
    // This read never settles, so only the partition's timeout lets the start go on. The root
    // partition has the settings too, hence no gap.
    jest
      .spyOn(storage, 'getMany')
      .mockImplementation((keys) => (keys.includes('settings') ? new Promise(() => {}) : getMany(keys)));
    expect((await start()).state().settings).toEqual({ language: 'de' });
    expect(hadGap).toBe(false);
  });
});

describe('a failed write', () => {
  const error = new Error('disk full');

  it('is tried once more', async () => {
    const { change, flush } = await start();
    jest.spyOn(storage, 'write').mockRejectedValueOnce(error);
    change({ feed: { cards: [] } });
    await flush();
    expect((await start()).state().feed).toEqual({ cards: [] });
    expect(report).not.toHaveBeenCalled();
  });

  it('is reported, rejects, and stays pending', async () => {
    const { change, flush } = await start();
    const write = jest.spyOn(storage, 'write').mockRejectedValue(error);
    change({ feed: { cards: [] } });
    // The clock isn't advanced here, so flush must give up without waiting for the next timed
    // attempt.
    await expect(flush()).rejects.toBe(error);
    expect(report.mock.calls).toEqual([['The state could not be written: Error']]);
    write.mockRestore();
    // Long enough for a timed attempt, which must write the pending change without a new one.
    await jest.advanceTimersByTimeAsync(20_000);
    expect(disk.get('unencrypted:/feed')).toBe('{"cards":[]}');
  });

  it('is told for as long as it lasts', async () => {
    const onWritesFailing = jest.fn();
    const { change } = await start({ onWritesFailing });
    const write = jest.spyOn(storage, 'write').mockRejectedValue(error);
    change({ feed: { cards: [] } });
    await jest.advanceTimersByTimeAsync(15_000);
    // Two rounds fail within the 15 seconds, the first at once and another about ten seconds
    // later, yet the callback hears of it once. It is called again only when a write succeeds.
    expect(onWritesFailing.mock.calls).toEqual([[true]]);
    write.mockRestore();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(onWritesFailing.mock.calls).toEqual([[true], [false]]);
  });

  it('is tried again every ten seconds, however many changes wait', async () => {
    const { change } = await start();
    const write = jest.spyOn(storage, 'write').mockRejectedValue(error);
    for (const card of ['one', 'two', 'three']) {
      change({ feed: { cards: [card] } });
      await jest.advanceTimersByTimeAsync(100);
    }
    write.mockClear();
    await jest.advanceTimersByTimeAsync(10_000);
    // One round in ten seconds, made of a write and its immediate repetition. A timer for each of
    // the three changes would give six calls.
    expect(write).toHaveBeenCalledTimes(2);
  });
});

describe('the signed-in user', () => {
  const clear = JSON.stringify({ token: 't0k3n' });
  // Searches every stored text, those put aside included.
  const isInClear = () => [...disk.values()].some((text) => text.includes('t0k3n'));
  const failing = () => Promise.reject(new Error('keystore locked'));

  it('found in clear text is encrypted right after the restore', async () => {
    expect(isInClear()).toBe(false);
    disk.set('auth/user', clear);
    const { state } = await start();
    expect(state().auth!.user).toEqual({ token: 't0k3n' });
    // The test neither changes nor flushes anything: the start itself has to replace the clear
    // text.
    expect(isInClear()).toBe(false);
    expect((await start()).state().auth!.user).toEqual({ token: 't0k3n' });
  });

  it('found damaged in clear text is put aside encrypted', async () => {
    disk.set('auth/user', clear.slice(0, -1));
    await start();
    expect(aside()).toHaveLength(1);
    expect(isInClear()).toBe(false);
  });

  it('stays in memory while there is no usable key', async () => {
    cipher = failing;
    const { state, change, flush } = await start();
    change({ auth: { user: { token: 't0k3n-2' } } });
    await flush();
    expect(state().auth!.user).toEqual({ token: 't0k3n-2' });
    expect(isInClear()).toBe(false);
    cipher = deviceCipher;
    // The changed user could not be stored, and the one stored earlier must not return in its
    // place. Without a change, as in the next test, the earlier one stays valid.
    expect((await start()).state().auth!.user).toBeNull();
  });

  it('is still signed in after a start without a usable key', async () => {
    cipher = failing;
    await (await start()).flush();
    cipher = deviceCipher;
    expect((await start()).state().auth!.user).toEqual({ token: 't0k3n' });
  });
});

describe('the device item "key"', () => {
  const failing = { getItem: () => Promise.reject(new Error('busy')) };

  it('selects the encrypted root partition', async () => {
    items.set('key', 'a secret');
    const { change, flush } = await start();
    change({ feed: { cards: ['hidden'] } });
    await flush();
    expect([...disk.values()].some((text) => text.includes('hidden'))).toBe(false);
    expect((await start()).state().feed).toEqual({ cards: ['hidden'] });
    items.clear();
    // Both root partitions lie side by side: without the key the app is back at the unencrypted
    // one, untouched by the change above.
    expect((await start()).state().feed).toEqual({ cards: ['second'] });
  });

  it('that can not be read keeps both root partitions as they are', async () => {
    items.set('key', 'a secret');
    await (await start()).flush();
    const before = new Map(disk);
    const { change, flush } = await start({ deviceItems: failing });
    change({ feed: { cards: ['lost'] }, records: { list: [] } });
    // Writing to either root partition might hit the wrong one, so flush rejects. The records
    // don't depend on that key and are written all the same, as the last line checks.
    await expect(flush()).rejects.toThrow('root partition');
    expect(report).toHaveBeenCalledWith("The key of the root partition can't be used: Error");
    // Matches both root partitions, as "unencrypted:" contains "encrypted:".
    const isRoot = ([key]: [string, string]) => key.includes('encrypted:');
    expect([...disk].filter(isRoot)).toEqual([...before].filter(isRoot));
    expect(disk.get('records/list/1')).toBe('[]');
  });

  it('that can not be read counts as absent when nothing is encrypted', async () => {
    // No encrypted root partition was ever written here, so the unreadable key leaves no doubt
    // which one to use, and flush resolves.
    const { state, flush } = await start({ deviceItems: failing });
    expect(state().feed).toEqual({ cards: ['second'] });
    await flush();
  });
});
