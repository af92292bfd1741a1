import { appOpen } from '@/core/store/actions';
import { createPersistedStore, type Device } from '@/core/store/createPersistedStore';
import type { RootState } from '@/core/store/types';
import { FIELDS_ALL } from '@/modules/Fields/model';
import { nextOfflineIds } from '@/modules/MedsEditor/offlineIds';
import { setRecordToEdit } from '@/modules/Records/actions';
import { cardBlocks } from '@/modules/Records/RecordList/cardBlocks';
import { memoryStorage } from '@/platform/fakes/storage';
import { exampleDiary } from '@/testing/exampleDiary';
import { medication } from '@/testing/exampleMeds';
import { painRecord } from '@/testing/exampleRecords';
import { olderState } from '@/testing/olderStates';
import { storeParts } from './store';

type Disk = Map<string, string>;

const now = Date.UTC(2024, 2, 14);
const nothing = { getItem: async () => null };

async function settled<Result>(promise: Promise<Result>): Promise<Result> {
  await jest.advanceTimersByTimeAsync(4000);
  return promise;
}

/** Starts the app on a disk whose `unreadable` keys fail, for as long as they are in that set. */
async function start(disk: Disk, unreadable = new Set<string>(), replaced: Partial<Device> = {}) {
  const storage = memoryStorage(disk);
  const app = await settled(
    createPersistedStore(storeParts, {
      storage: {
        ...storage,
        getMany: async (keys) => {
          if (keys.some((key) => unreadable.has(key))) throw new Error('disk I/O error');
          return storage.getMany(keys);
        },
      },
      fileStorage: nothing,
      deviceItems: nothing,
      services: { now: () => now, random: () => 0 },
      report: () => {},
      onUnreadable: async () => 'continue',
      ...replaced,
    }),
  );
  return {
    ...app,
    state: app.store.getState,
    dispatch: app.store.dispatch,
    flush: () => settled(app.flush()),
  };
}

type App = Awaited<ReturnType<typeof start>>;

function addToEveryList({ dispatch }: App, name: string) {
  for (const fieldType of FIELDS_ALL.filter((type) => type !== 'ineffective_factor')) {
    dispatch({ type: 'ADD_FIELD', payload: { fieldType, fieldName: `${name} ${fieldType}` } });
  }
}

function saveRecord({ dispatch }: App, note: string) {
  dispatch({ type: 'SAVE_RECORD_SUCCESS', payload: painRecord({ id: -1, note }), now });
}

/** What the cards of the diary say, one text for each chosen value. */
function statements({ records, fields }: RootState): string[] {
  return records.list.flatMap((record) =>
    cardBlocks(record, fields, []).flatMap(({ title, items }) =>
      items.map(({ name }) => `${record.createDate} ${title}: ${name}`),
    ),
  );
}

const asides = (disk: Disk) => [...disk].filter(([key]) => key.startsWith('aside/')).map(([, text]) => text);
const asStored = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

let healthy: Disk;
let before: RootState;

/** The healthy disk with some texts replaced; null removes one. */
function diskWith(changes: Record<string, string | null>): Disk {
  const texts = Object.entries({ ...Object.fromEntries(healthy), ...changes });
  return new Map(texts.filter((text): text is [string, string] => text[1] !== null));
}

beforeAll(async () => {
  jest.useFakeTimers({ now });
  jest.spyOn(console, 'log').mockImplementation();
  healthy = new Map();
  const app = await start(healthy);
  const { dispatch, state } = app;
  addToEveryList(app, 'Own');
  const { fields } = state();
  const own = Object.fromEntries(FIELDS_ALL.map((type) => [type, [fields[type].length - 1]]));
  const records = [...exampleDiary({ size: 170, fields, end: now }), painRecord({ fields: own })].map(
    (record, index) => ({ ...record, idOnServer: index + 1 }),
  );
  dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records } });
  dispatch({ type: 'DELETE_RECORD', payload: state().records.list[0]! });
  dispatch({ type: 'ADD_OFFLINE_MEDICATION_TO_PROFILE', payload: medication() });
  dispatch({ type: 'CHECK_OVERLAY', payload: { field: 'location', fieldId: 9, name: 'Head' } });
  dispatch({ type: 'FILTER_SET_DATE_RANGE', payload: 'alltime' });
  dispatch({ type: 'SETTINGS_SWITCH_REPORT_USAGE' });
  dispatch({ type: 'SET_USER', payload: { token: 'secret', token_type: 'android', password_set: 0 } });
  dispatch({ type: 'SYNC_SUCCESS', payload: now });
  await dispatch(setRecordToEdit(state().records.list.at(-1)!));
  dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'record' });
  dispatch({ type: 'SET_NOTE', payload: 'Begun' });
  await app.flush();
  before = (await start(healthy)).state();
});

afterAll(() => jest.useRealTimers());

describe('with any one stored key', () => {
  const damages: Record<string, (text: string) => string | null> = {
    cut: (text) => text.slice(0, Math.floor(text.length * 0.6)),
    emptied: () => '',
    removed: () => null,
    'made null': () => 'null',
    'made an empty object': () => '{}',
    'made an empty list': () => '[]',
    'made a text': () => '"text"',
    'made a list of strangers': () => '[7,{"what":1},[]]',
    'given members of the wrong type': (text) => text.replace(/"(\w+)":\[[^[\]{}]*\]/g, '"$1":"7"'),
    'failing to read': (text) => text,
  };

  async function expectSoundStart(key: string, damage: string) {
    const original = healthy.get(key)!;
    const text = damages[damage]!(original);
    const disk = diskWith({ [key]: text });
    const isUnreadable = damage === 'failing to read';
    const app = await start(disk, new Set(isUnreadable ? [key] : []));
    const { records, profile, fields, auth, settings, sync } = app.state();

    // Only what lay under the key is gone, and a loss is told and fetched again.
    const isRecordKey = key.startsWith('records/list/');
    const atStake = isRecordKey ? JSON.parse(original).length : 0;
    expect(records.list.length).toBeGreaterThanOrEqual(before.records.list.length - atStake);
    if (key !== 'records/begun') expect(records.current).toEqual(before.records.current);
    if (key !== 'unencrypted:/profile') expect(profile).toEqual(before.profile);
    for (const type of FIELDS_ALL.filter((each) => !key.startsWith(`fields/${each}/`))) {
      expect(fields[type]).toEqual(before.fields[type]);
    }
    if (key !== 'auth/user') expect(auth.user).toEqual(before.auth.user);
    expect(settings.report_usage).toBe(false);
    if (statements(app.state()).length < statements(before).length) {
      expect([app.hasUntoldLoss(), sync.last_updated]).toEqual([true, 0]);
    }
    if (/^(auth|sync|settings)/.test(key)) expect(app.hasUntoldLoss()).toBe(false);

    // The app works, and old entries say nothing new, also once new values were added.
    app.dispatch(appOpen());
    addToEveryList(app, 'New');
    saveRecord(app, 'New');
    await app.flush();
    expect(app.state().filter.filtering).toBe(false);
    app.markLossTold();
    await app.flush();
    const truth = new Set(statements(before));
    const next = await start(disk);
    for (const state of [app.state(), next.state()]) {
      expect(statements(state).filter((statement) => !truth.has(statement))).toEqual([]);
      expect(state.records.list.filter(({ note }) => note === 'New')).toHaveLength(1);
    }

    // What was still there is still there.
    if (isUnreadable && isRecordKey)
      expect(next.state().records.list).toHaveLength(before.records.list.length + 1);
    if (isUnreadable && key.startsWith('fields/')) expect(new Set(statements(next.state()))).toEqual(truth);
    if (damage === 'cut' && key !== 'auth' && /^[[{]/.test(original)) expect(asides(disk)).toContain(text);
    if (isUnreadable) expect(next.state().profile).toEqual(before.profile);
    else expect(next.hasUntoldLoss()).toBe(false);
  }

  it.each(Object.keys(damages))(
    '%s, the app starts, shows nothing false and destroys nothing',
    async (damage) => {
      expect([...healthy.keys()]).toEqual(
        expect.arrayContaining(['records/list/3', 'records/begun', 'auth/user']),
      );
      for (const key of healthy.keys()) {
        await expectSoundStart(key, damage).catch((error: Error) => {
          throw new Error(`"${key}": ${error.message}`, { cause: error });
        });
      }
    },
  );
});

it('a healthy diary is restored without a report or a write', async () => {
  const disk = diskWith({});
  const report = jest.fn();
  const app = await start(disk, undefined, { report });
  await app.flush();
  expect([report.mock.calls, app.hasUntoldLoss(), app.state().sync.last_updated]).toEqual([[], false, now]);
  expect(disk).toEqual(healthy);
});

describe('a diary that can not be read', () => {
  it.each(['records/list/1', 'fields/location/1', 'unencrypted:/profile'])(
    '(%s) is left alone until a retry reads it',
    async (key) => {
      const disk = diskWith({});
      const unreadable = new Set([key]);
      const onUnreadable = jest.fn(async (attempts: number) => {
        expect(disk).toEqual(healthy);
        if (attempts === 2) unreadable.clear();
        return 'retry' as const;
      });
      const app = await start(disk, unreadable, { onUnreadable });
      expect(onUnreadable).toHaveBeenCalledTimes(2);
      expect(app.state()).toEqual(before);
      expect(app.hasUntoldLoss()).toBe(false);
    },
  );

  it('is not there twice once a sync has fetched it again', async () => {
    const disk = diskWith({});
    const app = await start(disk, new Set(['records/list/3']));
    saveRecord(app, 'New');
    app.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: before.records.list } });
    await app.flush();
    const { list } = (await start(disk)).state().records;
    expect(list).toHaveLength(before.records.list.length + 1);
    expect(new Set(list.map(({ id }) => id)).size).toBe(list.length);
  });

  it('does not bring back an entry that was deleted meanwhile', async () => {
    const disk = diskWith({});
    const app = await start(disk, new Set(['records/list/3']));
    app.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: before.records.list } });
    app.dispatch({ type: 'DELETE_RECORD', payload: before.records.list.at(-1)! });
    await app.flush();
    expect((await start(disk)).state().records.list).toHaveLength(before.records.list.length - 1);
  });

  it('at all says nothing false when it comes back beside new values and medications', async () => {
    const disk = diskWith({});
    const unreadable = new Set(disk.keys());
    const app = await start(disk, unreadable);
    unreadable.clear();
    addToEveryList(app, 'New');
    await app.flush();
    expect(nextOfflineIds(app.state()).nid).toBeLessThan(-100);
    expect(app.state().intro.wizardSecondStepViewed).toBe(true);
    const next = (await start(disk)).state();
    expect(next.records.list).toHaveLength(before.records.list.length);
    expect(statements(next).filter((statement) => statement.includes('New'))).toEqual([]);
  });

  it('for a second time does not hand out the ids of the first time again', async () => {
    const disk = diskWith({});
    for (const [name, chance] of [
      ['First', 0.7],
      ['Second', 0.2],
    ] as const) {
      const unreadable = new Set(disk.keys());
      const app = await start(disk, unreadable, {
        services: { now: () => now, random: () => chance },
      });
      unreadable.clear();
      addToEveryList(app, name);
      const fields = { location: [app.state().fields.location.length - 1] };
      app.dispatch({
        type: 'SAVE_RECORD_SUCCESS',
        payload: painRecord({ id: -1, fields }),
        now: now + chance * 10,
      });
      await app.flush();
    }
    const next = (await start(disk)).state();
    expect(next.records.list).toHaveLength(before.records.list.length + 2);
    expect(statements(next).filter((statement) => statement.includes('Second'))).toHaveLength(1);
  });

  it('in the older form comes back beside what was written meanwhile', async () => {
    const disk = olderState(7);
    const app = await start(disk, new Set(['records']));
    saveRecord(app, 'New');
    await app.flush();
    await (await start(disk)).flush();
    const { list } = (await start(disk)).state().records;
    expect(list.map(({ note }) => note)).toEqual(['First', 'Second', 'New']);
  });
});

it('one missing character costs one entry, and is told until the user has seen it', async () => {
  const disk = diskWith({ 'records/list/2': healthy.get('records/list/2')!.replace('"note":"', '"note":') });
  await (await start(disk)).flush();
  const app = await start(disk);
  expect(app.state().records.list).toHaveLength(before.records.list.length - 1);
  expect([app.hasUntoldLoss(), app.state().sync.last_updated]).toEqual([true, 0]);
});

it('a value list keeps its ids when an item in the middle is lost', async () => {
  const damaged = healthy.get('fields/location/1')!.replace('"name":"Back"', '"name":Back"');
  const app = await start(diskWith({ 'fields/location/1': damaged }));
  expect(asStored(app.state().fields)).toEqual(before.fields);
});

it('no new value takes an id that only the filter still holds', async () => {
  const current = { fields: [{ field: 'location', id: 50 }], factors: { 60: { id: 60, type: [] } } };
  const { fields } = (await start(diskWith({ 'filter/current': JSON.stringify(current) }))).state();
  expect(
    [fields.location, fields.alleviating_factor, fields.ineffective_factor].map((list) => list.length),
  ).toEqual([51, 61, 61]);
});

it('entries need only their type and time', async () => {
  const bare = { type: 'PainRecord', recordTime: 5, severity: null };
  const list = [bare, { ...bare, type: undefined }, { ...bare, recordTime: 'noon' }];
  const deleted = [{ id: 3, createDate: 4, deleted: true }];
  const disk = new Map([['records', JSON.stringify({ state: { list, deleted } })]]);
  const { records } = (await start(disk)).state();
  expect(records.list).toMatchObject([
    { ...bare, id: 4, createDate: 5, fields: {}, medications: {}, note: '' },
  ]);
  expect(records.deleted).toMatchObject(deleted);
  expect(asides(disk).join()).toContain('noon');
});

it('an emptied slice repeats neither the wizard nor the upgrade steps', async () => {
  const app = await start(diskWith({ 'unencrypted:/intro': '{}', 'unencrypted:/upgrade': '{}' }));
  expect(app.state()).toMatchObject({ intro: { wizardSecondStepViewed: true }, upgrade: before.upgrade });
});

it('privacy settings that can not be read count as off', async () => {
  const app = await start(diskWith({ 'unencrypted:/settings': '{', 'settings/report_crash': 'tr' }));
  expect(app.state().settings).toMatchObject({ report_usage: false, report_crash: false });
});

it('a sign-in that can not be decrypted means signed out, and no more', async () => {
  const foreign = [...healthy.keys()]
    .filter((key) => key.startsWith('auth/'))
    .map((key) => [key, 'sealed:AAAA']);
  const app = await start(diskWith(Object.fromEntries(foreign)));
  expect(app.state()).toMatchObject({
    auth: { user: null },
    records: before.records,
    profile: before.profile,
  });
  expect(app.hasUntoldLoss()).toBe(false);
});

it.each(['LOGOUT', 'ACCOUNT_DELETED'] as const)('%s removes what was set aside or unread', async (type) => {
  const disk = diskWith({ 'records/list/1': healthy.get('records/list/1')!.slice(0, -9) });
  const app = await start(disk, new Set(['records/list/2', 'unencrypted:/profile']));
  await app.flush();
  expect(asides(disk)).toHaveLength(1);
  app.dispatch({ type });
  await app.flush();
  expect([...disk.values()].join()).not.toMatch(/recordTime|"nid":500/);
  const next = await start(disk);
  expect([next.state().records.list, next.hasUntoldLoss()]).toEqual([[], false]);
  expect(next.state().settings).toEqual(before.settings);
});

it('slices that are set aside start anew, and nothing else does', async () => {
  const disk = diskWith({});
  const app = await start(disk);
  await app.setAside(['filter', 'feed']);
  await app.flush();
  const { filter, feed, records } = (await start(disk)).state();
  expect([filter.current.dateRange, feed.pain_guide_already_synced]).toEqual(['30days', false]);
  expect(records).toEqual(before.records);
  expect(asides(disk)).toEqual([healthy.get('unencrypted:/feed'), healthy.get('filter/current')]);
});

it('slices start anew also while nothing can be written', async () => {
  const disk = diskWith({});
  const write = () => Promise.reject(new Error('disk full'));
  const app = await start(disk, undefined, { storage: { ...memoryStorage(disk), write } });
  saveRecord(app, 'New');
  await app.setAside(['feed']);
  expect(app.state().feed.pain_guide_already_synced).toBe(false);
  expect(app.state().records.list.at(-1)?.note).toBe('New');
});
