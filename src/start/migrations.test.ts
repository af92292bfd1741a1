/*
 * Takes stored states of older versions through the migrations, partly by a full start of the
 * store from an in-memory disk and partly by calling single migrations with small inputs. The full
 * starts check the result of all steps together, and that a second start from what was written
 * gives the same state. The single calls cover missing slices, data that already has its new form,
 * another language and a change of the clocks.
 */
import { createPersistedStore } from '@/core/store/createPersistedStore';
import type { FeedCard } from '@/modules/Feed/model';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { memoryStorage } from '@/platform/fakes/storage';
import { inTimeZone } from '@/testing/inTimeZone';
import { olderState } from '@/testing/olderStates';
import {
  authMigrations,
  DATABASE_VERSION,
  fieldsMigrations,
  filterMigrations,
  migrations,
} from './migrations';
import { storeParts } from './store';

/**
 * Starts from the given disk and writes the migrated state back to it, so passing the same map
 * again acts as a restart. A reported error fails the test here.
 */
async function start(disk: Map<string, string>) {
  const report = jest.fn();
  const nothing = { getItem: async () => null };
  const { store, flush } = await createPersistedStore(storeParts, {
    storage: memoryStorage(disk),
    fileStorage: nothing,
    deviceItems: nothing,
    services: { now: Date.now, random: Math.random },
    report,
  });
  await flush();
  expect(report).not.toHaveBeenCalled();
  return { store, flush };
}

/**
 * Days counted from 1 January 1970: 19783 and 19814.
 */
const storedRange = { first: Date.UTC(2024, 2, 1) / 86_400_000, last: Date.UTC(2024, 3, 1) / 86_400_000 };

it.each([1, 2, 3, 4, 5, 6, 7])('a state of version %i loses nothing and works today', async (version) => {
  const disk = olderState(version);
  const { store, flush } = await start(disk);
  const { feed, profile, fields, filter, auth, records } = store.getState();

  // Before version 5 priorities were a tenth of these: SIGNUP_CARD is added with 11 and later
  // becomes 110, while PAIN_GUIDE_CARD gets its 115 after the multiplication.
  const priorities = feed.cards.map(({ type, priority }) => [type, priority]);
  expect(Object.fromEntries(priorities)).toEqual({
    RECENT_RECORDS_CARD: 90,
    PAIN_CONDITIONS_CARD: 60,
    MEDICATIONS_CARD: 50,
    RATE_CARD: 100,
    SIGNUP_CARD: 110,
    QUESTIONNAIRES_CARD: 120,
    PAIN_GUIDE_CARD: 115,
  });
  const inOrder = feed.cards
    .filter((card) => card.sortable)
    .sort((one, other) => one.position! - other.position!);
  expect(inOrder).toMatchObject([
    { type: 'PAIN_GUIDE_CARD' },
    { type: 'RECENT_RECORDS_CARD', count: 4, collapsed: false },
    { type: 'PAIN_CONDITIONS_CARD', hidden: true },
    { type: 'MEDICATIONS_CARD' },
  ]);
  expect(feed).toMatchObject({ pain_guide_introduced: true, pain_guide_already_synced: true });
  expect(profile.content?.name).toBe('Ada');
  expect(fields.symptom.map((item) => item?.name)).toEqual(['Nausea', 'Nothing', 'Fever']);
  // Migration 6 finds the item by its name and gives it -1; a state of version 6 or 7 is past that
  // step and keeps its stored 49.
  expect(fields.symptom[1]?.position).toBe(version < 6 ? -1 : 49);
  expect(auth.user).toMatchObject({ token: 'secret', ...(version < 7 && { password_set: 1 }) });
  expect(records.list.map((record) => record.note)).toEqual(['First', 'Second']);
  expect(filter.current).toMatchObject({ dateRange: 'custom', days: storedRange });

  // The next start has to bring back these two changes, and not undo them by migrating again.
  store.dispatch({ type: 'DELETE_RECORD', payload: records.list[0]! });
  store.dispatch({ type: 'CARD_HIDE', payload: 'SIGNUP_CARD' });
  await flush();
  const next = await start(disk);
  expect(next.store.getState().feed).toEqual(store.getState().feed);
  expect(next.store.getState().records.list).toEqual(records.list.slice(1));
  expect(JSON.parse(disk.get('unencrypted:')!)).toMatchObject({ version: DATABASE_VERSION });
});

const card = (members: Partial<FeedCard>) => ({ type: 'RATE_CARD', priority: 10, ...members });

// A 7 that stays 7 and not 70 shows that the multiplication was skipped; in the second row one
// sortable card is enough to leave the other without a position.
it.each([
  [5, [card({}), card({ type: 'PAIN_GUIDE_CARD', priority: 7 })]],
  [8, [card({ type: 'MEDICATIONS_CARD' }), card({ type: 'PAIN_GUIDE_CARD', sortable: true })]],
])('migration %i leaves cards alone that have gone through it', (version, cards) => {
  expect(migrations[version]!({ feed: { cards } })).toEqual({ feed: { cards } });
});

it.each([2, 3, 4, 5, 8])('migration %i takes a state without a feed', (version) => {
  expect(migrations[version]!({ profile: {} })).toEqual({ profile: {} });
});

describe('the reserved "Nothing"', () => {
  const reserved = { name: 'Nothing', icon_code: 'none', systemDefault: true, position: -1 };
  const add = (symptom: unknown[]) => fieldsMigrations[6]!({ symptom }).symptom;
  // The language is shared by the whole file and would otherwise reach the next test.
  afterEach(() => FieldNames.setLanguage('en'));

  it('is found under its name in the language of the app', () => {
    FieldNames.setLanguage('de');
    expect(add([{ id: 0, name: 'Nichts', fid: 4, show: false }])).toEqual([
      { ...reserved, id: 0, fid: 4, show: false },
    ]);
  });

  // The new id is the larger of the list's length and the highest id plus one, but at least 1. The
  // synced list gets 3, with fid 9 + 1 = 10; the empty one gets 1, which leaves place 0 null;
  // after a removed last item the length 2 decides, not the remaining id 0. A single item without
  // a fid means that none is given.
  it.each([
    ['a synced list', [{ id: 0, fid: 5 }, null, { id: 2, fid: 9 }], { id: 3, fid: 10 }],
    ['a list with an unsynced item', [{ id: 0, fid: 5 }, { id: 1 }], { id: 2 }],
    ['an empty list', [], { id: 1 }],
    ['a list whose last item is gone', [{ id: 0, fid: 5 }, null], { id: 2, fid: 6 }],
  ])('is added to %s at the place that its id names', (_, list, expected) => {
    const items = add(list) as unknown[];
    expect(items[expected.id]).toEqual({ ...reserved, type: 'symptom', show: true, ...expected });
    expect(items.slice(0, list.length)).toEqual(list);
  });
});

it.each([
  ['android', { password_set: 1 }],
  ['google', {}],
])('a log-in of type %s tells whether there is a password', (token_type, added) => {
  expect(authMigrations[7]!({ user: { token_type } })).toEqual({ user: { token_type, ...added } });
});

it('a custom range keeps its days, also when the clocks changed between them', () => {
  // The range begins in winter time and ends in summer time, so it is an hour short of full days;
  // reading each end on Berlin's clock still gives 1 March and 1 April.
  const current = {
    dateRange: 'custom',
    date: Date.parse('2024-03-01T00:00+01:00'),
    date_end: Date.parse('2024-04-01T23:59:59.999+02:00'),
  };
  const migrated = inTimeZone('Europe/Berlin', () => filterMigrations[2]!({ current }));
  expect(migrated).toEqual({ current: { dateRange: 'custom', days: storedRange } });
  // The days have replaced both instants, so a second run finds no numbers and returns its input.
  expect(filterMigrations[2]!(migrated)).toEqual(migrated);
});
