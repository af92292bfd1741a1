import { clockReading, dayOf } from '@/core/dates/clock';
import type { Fields, Migrations } from '@/core/persistence/partition';
import type { AuthUser } from '@/modules/Auth/model';
import type { CardType, FeedCard, FeedState } from '@/modules/Feed/model';
import { FieldNames } from '@/modules/Fields/fieldNames';
import type { FieldItem, FieldList } from '@/modules/Fields/model';

/** The version that the root partition, "fields" and "auth" are stored in; see the migrations below. */
export const DATABASE_VERSION = 8;

/** Older versions kept a partition in one text with its version, so texts that lost their head are no older. */
export const FIRST_VERSION_WITH_HEAD = 8;

/** A stored slice or one of its fields can be missing: it was damaged, or an older app did not have it yet. */
function changeFeed(stored: Fields, change: (feed: Partial<FeedState>) => Partial<FeedState>): Fields {
  const feed = stored.feed as Partial<FeedState> | undefined;
  return feed ? { ...stored, feed: { ...feed, ...change(feed) } } : stored;
}

function changeCards(stored: Fields, change: (cards: readonly FeedCard[]) => readonly FeedCard[]): Fields {
  return changeFeed(stored, ({ cards }) => (cards ? { cards: change(cards) } : {}));
}

function addCard(type: CardType, priority: number) {
  return (cards: readonly FeedCard[]): readonly FeedCard[] =>
    cards.some((card) => card.type === type) ? cards : [...cards, { type, priority, canHide: true }];
}

const sortableCards: readonly CardType[] = [
  'PAIN_GUIDE_CARD',
  'RECENT_RECORDS_CARD',
  'PAIN_CONDITIONS_CARD',
  'MEDICATIONS_CARD',
];

function makeSortable(card: FeedCard): FeedCard {
  const position = sortableCards.indexOf(card.type);
  return position < 0 ? card : { ...card, sortable: true, collapsed: false, position };
}

export const migrations: Migrations = {
  2: (stored) => changeCards(stored, addCard('SIGNUP_CARD', 11)),
  3: (stored) => changeCards(stored, addCard('QUESTIONNAIRES_CARD', 12)),
  4: (stored) => {
    const profile = stored.profile as { record_id?: unknown } | undefined;
    return changeFeed(stored, () => ({ pain_guide_already_synced: Boolean(profile?.record_id) }));
  },
  5: (stored) =>
    changeCards(stored, (cards) =>
      cards.some((card) => card.type === 'PAIN_GUIDE_CARD')
        ? cards
        : addCard('PAIN_GUIDE_CARD', 115)(cards.map((card) => ({ ...card, priority: card.priority * 10 }))),
    ),
  8: (stored) =>
    changeCards(stored, (cards) => (cards.some((card) => card.sortable) ? cards : cards.map(makeSortable))),
};

const reserved = { name: 'Nothing', icon_code: 'none', systemDefault: true, position: -1 };

/** Gives a list its reserved "Nothing", which older apps stored as a value like any other. */
function reserveNothing(type: FieldItem['type'], list: FieldList): FieldList {
  const names = ['Nothing', FieldNames.find('Nothing')];
  const items = list.filter((item) => item !== null);
  const known = items.find((item) => names.includes(item.name));
  if (known) return list.map((item) => (item?.id === known.id ? { ...item, ...reserved } : item));

  // Records name a value by its place in the list, so a place that was ever taken is not given again.
  const id = Math.max(1, list.length, ...items.map((item) => item.id + 1));
  const isSynced = items.length > 0 && items.every((item) => item.fid);
  const fid = isSynced ? { fid: Math.max(...items.map((item) => Number(item.fid))) + 1 } : {};
  const nothing: FieldItem = { ...reserved, ...fid, id, type, show: true };
  return Array.from({ length: id + 1 }, (_, place) => (place === id ? nothing : (list[place] ?? null)));
}

export const fieldsMigrations: Migrations = {
  6: (stored) => {
    const lists = (['alleviating_factor', 'aggravating_factor', 'symptom'] as const)
      .filter((type) => Array.isArray(stored[type]))
      .map((type) => [type, reserveNothing(type, stored[type] as FieldList)]);
    return { ...stored, ...Object.fromEntries(lists) };
  },
};

export const filterMigrations: Migrations = {
  // A custom range was kept as the instants at which the device's clock began and ended it.
  2: (stored) => {
    const { date, date_end, ...current } = (stored.current ?? {}) as Record<string, unknown>;
    if (typeof date !== 'number' || typeof date_end !== 'number') return stored;
    const days = { first: dayOf(clockReading(date)), last: dayOf(clockReading(date_end)) };
    return { ...stored, current: { ...current, days } };
  },
};

export const authMigrations: Migrations = {
  7: (stored) => {
    const user = stored.user as AuthUser | null | undefined;
    return user?.token_type === 'android' ? { ...stored, user: { ...user, password_set: 1 } } : stored;
  },
};
