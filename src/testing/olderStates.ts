/*
 * Rebuilds what versions 1 to 7 of the app had stored, so that tests can open it with the present
 * code. The cards of the feed grow with the version, and `olderState` puts them among partitions
 * that are mostly the same for each version, then turns each partition into JSON text.
 */
import type { FeedCard } from '@/modules/Feed/model';
import type { FieldItem } from '@/modules/Fields/model';
import { painRecord } from './exampleRecords';

const signUp: FeedCard = { type: 'SIGNUP_CARD', priority: 11, canHide: true, recordsAdded: 3 };
const questionnaires: FeedCard = { type: 'QUESTIONNAIRES_CARD', priority: 12, canHide: true };
const guide: FeedCard = { type: 'PAIN_GUIDE_CARD', priority: 115, canHide: true };
const firstCards: FeedCard[] = [
  { type: 'RECENT_RECORDS_CARD', priority: 9, count: 4 },
  { type: 'PAIN_CONDITIONS_CARD', priority: 6, canHide: true, hidden: true },
  { type: 'MEDICATIONS_CARD', priority: 5, canHide: true },
  { type: 'RATE_CARD', priority: 10, canHide: true },
];
/**
 * From version 5 on, priorities are ten times as large, so 9 becomes 90. The guide's 115 is
 * already on that scale and falls between the sign-up card (110) and the questionnaires (120).
 */
const timesTen = (cards: FeedCard[]) => cards.map((card) => ({ ...card, priority: card.priority * 10 }));
const sixCards = [...firstCards, signUp, questionnaires];

/**
 * Versions 3 and 4 hold the same cards; they differ in `pain_guide_already_synced`, which is true
 * from 4 on.
 */
const cards: Record<number, FeedCard[]> = {
  1: firstCards,
  2: [...firstCards, signUp],
  3: sixCards,
  4: sixCards,
  5: [...timesTen(sixCards), guide],
  6: [...timesTen(sixCards), guide],
  7: [...timesTen(sixCards), guide],
};

const item = (id: number, name: string): FieldItem => ({
  id,
  name,
  type: 'symptom',
  show: true,
  position: 50 - id,
  systemDefault: false,
  fid: 100 + id,
});

/** The texts that an app of an older version left in the storage, by their keys. */
export function olderState(version: number): Map<string, string> {
  const feed = {
    cards: cards[version],
    pain_guide_introduced: true,
    pain_guide_already_synced: version >= 4,
  };
  // Not each partition follows `version`: the filter stays at 1, and the records carry none. The
  // filter's dates are made in local time, from the start of 1 March to the last millisecond of 1
  // April, so their numbers depend on the time zone of the test.
  const partitions = {
    'unencrypted:': { version, state: { feed, profile: { record_id: 12, content: { name: 'Ada' } } } },
    fields: { version, state: { symptom: [item(0, 'Nausea'), item(1, 'Nothing'), item(2, 'Fever')] } },
    filter: {
      version: 1,
      state: {
        current: {
          dateRange: 'custom',
          date: new Date(2024, 2, 1).getTime(),
          date_end: new Date(2024, 3, 1, 23, 59, 59, 999).getTime(),
        },
      },
    },
    auth: { version, state: { user: { user_id: 7, token: 'secret', token_type: 'android' } } },
    records: {
      state: {
        list: [painRecord({ note: 'First' }), painRecord({ id: 1, createDate: 2, note: 'Second' })],
        deleted: [],
      },
    },
  };
  return new Map(Object.entries(partitions).map(([key, partition]) => [key, JSON.stringify(partition)]));
}
