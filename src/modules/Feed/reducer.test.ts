/*
 * Runs the feed reducer over short lists of actions and checks the cards that come out. The lists
 * are cast, so a payload needs only the fields that the reducer reads. Each list begins again at
 * the initial state, so no case depends on another.
 */
import type { AppAction } from '@/core/store/types';
import { delayAppRate, reOrderCards, setAppRated, toggleCardCollapse } from './actions';
import type { CardType, FeedState } from './model';
import { FeedReducer } from './reducer';
import { introducesGuide } from './selectors';

/**
 * The reducer has no branch for this action, so it gives back the initial state.
 */
const start = FeedReducer(undefined, { type: 'APP_OPEN', shouldFilter: true, applyDateRange: true });
const after = (...actions: unknown[]) => (actions as AppAction[]).reduce(FeedReducer, start);
const card = (state: FeedState, type: CardType) => state.cards.find((each) => each.type === type);

const saved = (id: number) => ({ type: 'SAVE_RECORD_SUCCESS', payload: { id } });
const profile = (content?: object) => ({ type: 'GET_MY_PROFILE_SUCCESS', payload: { content } });
const user = { type: 'SET_USER', payload: { pain_guide_available: true } };
const synced = { type: 'SYNC_SUCCESS', payload: 1 };

test('only new records count towards the prompts, and putting off the rating counts from 0 again', () => {
  // Two of the four saves carry -1, the id that marks a new record; 0 and 4 don't count.
  const state = after(saved(-1), saved(-1), saved(0), saved(4));
  expect(card(state, 'RATE_CARD')?.recordsAdded).toBe(2);
  expect(card(state, 'SIGNUP_CARD')?.recordsAdded).toBe(2);

  const delayed = FeedReducer(state, delayAppRate());
  expect(card(delayed, 'RATE_CARD')).toMatchObject({ recordsAdded: 0, delayed: 1 });
  expect(card(delayed, 'SIGNUP_CARD')?.recordsAdded).toBe(2);
});

test.each([
  [{ android_rn_rated: '1' }, true],
  [{ android_rn_rated: 1 }, true],
  [{ android_rn_rated: 0 }, false],
  [{}, false],
  [undefined, false],
])('the rate card follows the server: %j', (content, hidden) => {
  // The first profile puts the card in the opposite state, so the second has to change it for the
  // test to pass.
  const state = after(profile({ android_rn_rated: hidden ? 0 : 1 }), profile(content));
  expect(card(state, 'RATE_CARD')?.hidden).toBe(hidden);
});

test('an answered rate card stays away until the server has shown that it knows', () => {
  // The empty profile comes from a server that doesn't show the answer yet, and `unsent` keeps the
  // card hidden. Once a profile with the mark has cleared that flag, the next empty one brings the
  // card back.
  const answered = [setAppRated(), profile({})];
  expect(card(after(...answered), 'RATE_CARD')?.hidden).toBe(true);
  const known = after(...answered, profile({ android_rn_rated: 1 }), profile({}));
  expect(card(known, 'RATE_CARD')?.hidden).toBe(false);
});

// The order of the two actions decides: a user with the guide who is set before the first sync
// counts as introduced, one set after it doesn't.
test.each([
  ['not before the first sync has told who knows it', [], false],
  ['not to those who have had it from the start', [user, synced], false],
  ['to those who get it later', [synced, user], true],
])('the guide is introduced %s', (_when, actions, expected) => {
  expect(introducesGuide({ feed: after(...actions) })).toBe(expected);
});

test('a new order moves the sortable cards only', () => {
  // The sign-up card can't be moved and gets no position, yet it takes up index 0, so the others
  // start at 1. The guide card isn't in the list and gets -1.
  const order: CardType[] = [
    'SIGNUP_CARD',
    'RECENT_RECORDS_CARD',
    'MEDICATIONS_CARD',
    'PAIN_CONDITIONS_CARD',
  ];
  const state = after(reOrderCards(order.map((type) => ({ type, priority: 0 }))));
  expect(state.cards.map(({ type, position }) => [type, position])).toEqual([
    ['PAIN_GUIDE_CARD', -1],
    ['RECENT_RECORDS_CARD', 1],
    ['PAIN_CONDITIONS_CARD', 3],
    ['MEDICATIONS_CARD', 2],
    ['QUESTIONNAIRES_CARD', undefined],
    ['SIGNUP_CARD', undefined],
    ['RATE_CARD', undefined],
  ]);
});

test('a card folds and unfolds', () => {
  const folded = after(toggleCardCollapse('MEDICATIONS_CARD'));
  expect(card(folded, 'MEDICATIONS_CARD')?.collapsed).toBe(true);
  // Compares the whole state, so folding twice must leave no other trace.
  expect(FeedReducer(folded, toggleCardCollapse('MEDICATIONS_CARD'))).toEqual(start);
});
