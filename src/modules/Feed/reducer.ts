/*
 * Keeps what the feed remembers about its cards: which are hidden, folded or put off, how many
 * records were added, and where the sortable ones stand. It also listens to actions of sync,
 * sign-in, profile and saving, so a card can change without being touched. Changes to chosen cards
 * go through one helper, which copies them and leaves the old state as it was.
 */
import type { SliceReducer } from '@/core/store/types';
import type { CardType, FeedCard, FeedState } from './model';

/**
 * The sortable cards are ordered by `position`. The other three are ordered by `priority`:
 * questionnaires 120, sign-up 110, rating 100.
 */
const initialState: FeedState = {
  cards: [
    { type: 'PAIN_GUIDE_CARD', priority: 115, sortable: true, position: 0, collapsed: false, canHide: true },
    { type: 'RECENT_RECORDS_CARD', priority: 90, sortable: true, position: 1, collapsed: false, count: 2 },
    {
      type: 'PAIN_CONDITIONS_CARD',
      priority: 60,
      sortable: true,
      position: 2,
      collapsed: false,
      count: 2,
      canHide: true,
    },
    {
      type: 'MEDICATIONS_CARD',
      priority: 50,
      sortable: true,
      position: 3,
      collapsed: false,
      count: 2,
      canHide: true,
    },
    { type: 'QUESTIONNAIRES_CARD', priority: 120, canHide: true },
    { type: 'SIGNUP_CARD', priority: 110, canHide: true },
    { type: 'RATE_CARD', priority: 100, canHide: true },
  ],
  pain_guide_introduced: false,
  pain_guide_already_synced: false,
};

export const FeedReducer: SliceReducer<FeedState> = (state = initialState, action) => {
  switch (action.type) {
    case 'SYNC_SUCCESS':
      // Set once and not cleared by any branch here. Later syncs give back the same object, so
      // nothing seems to have changed.
      return state.pain_guide_already_synced ? state : { ...state, pain_guide_already_synced: true };
    case 'SET_USER':
      // A user who had the guide before the first sync has seen it on another device.
      return !state.pain_guide_already_synced && action.payload.pain_guide_available
        ? { ...state, pain_guide_introduced: true }
        : state;
    case 'PAIN_GUIDE_INTRODUCED':
      return { ...state, pain_guide_introduced: true };
    case 'CARD_HIDE':
      // The flag is turned over, not set: a card without it becomes hidden, and the same action
      // again shows it.
      return changeCards(state, [action.payload], ({ hidden }) => ({ hidden: !hidden }));
    case 'RATE_ME_RATED':
      // `unsent` holds the answer until a profile with the server's mark arrives.
      return changeCards(state, [action.payload], ({ hidden }) => ({ hidden: !hidden, unsent: true }));
    case 'REGISTER_SUCCESS':
      return changeCards(state, ['SIGNUP_CARD'], () => ({ hidden: true }));
    case 'GET_MY_PROFILE_SUCCESS': {
      // The mark may be a number, a numeric string or missing: 1 and '1' count as marked, 0 and a
      // missing one don't.
      const isMarked = Number(action.payload.content?.android_rn_rated ?? 0) > 0;
      // An answer given here outlasts profiles without the mark. The first profile with it clears
      // `unsent`, and from then on the server alone decides.
      return changeCards(state, ['RATE_CARD'], ({ unsent = false }) => ({
        hidden: isMarked || unsent,
        unsent: unsent && !isMarked,
      }));
    }
    case 'SAVE_RECORD_SUCCESS':
    case 'SAVE_DAILY_REFLECTION_SUCCESS':
      // Only a new record comes without an id of its own.
      return action.payload.id === -1
        ? changeCards(state, ['RATE_CARD', 'SIGNUP_CARD'], ({ recordsAdded = 0 }) => ({
            recordsAdded: recordsAdded + 1,
          }))
        : state;
    case 'RATE_ME_DELAY':
      return changeCards(state, ['RATE_CARD'], () => ({ recordsAdded: 0, delayed: 1 }));
    case 'QUESTIONNAIRES_DELAY':
      return changeCards(state, ['QUESTIONNAIRES_CARD'], () => ({ delayTime: action.payload }));
    case 'FEED_CARD_TOGGLE_CARD_COLLAPSE':
      return changeCards(state, [action.payload], ({ collapsed }) => ({ collapsed: !collapsed }));
    case 'RE_0RDER_CARDS': {
      // The index counts all cards in the payload, also those that can't move, so positions may
      // have holes. A sortable card missing from it gets -1 and comes first.
      const positionOf = (card: FeedCard) => action.payload.findIndex(({ type }) => type === card.type);
      return {
        ...state,
        cards: state.cards.map((card) => (card.sortable ? { ...card, position: positionOf(card) } : card)),
      };
    }
    default:
      return state;
  }
};

/**
 * `change` sees each chosen card as it was and returns only the fields to replace.
 */
function changeCards(
  state: FeedState,
  types: readonly CardType[],
  change: (card: FeedCard) => Partial<FeedCard>,
): FeedState {
  // All or nothing: if one of the types has no card, none is changed.
  if (!types.every((type) => state.cards.some((card) => card.type === type))) return state;
  const cards = state.cards.map((card) => (types.includes(card.type) ? { ...card, ...change(card) } : card));
  return { ...state, cards };
}
