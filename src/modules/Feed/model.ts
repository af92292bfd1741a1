export type CardType =
  | 'RECENT_RECORDS_CARD'
  | 'PAIN_CONDITIONS_CARD'
  | 'MEDICATIONS_CARD'
  | 'RATE_CARD'
  | 'SIGNUP_CARD'
  | 'QUESTIONNAIRES_CARD'
  | 'PAIN_GUIDE_CARD';

export interface FeedCard {
  readonly type: CardType;
  /** The higher, the nearer the top; only for cards that the user can't move. */
  readonly priority: number;
  /** Stored and never read. */
  readonly canHide?: boolean;
  readonly hidden?: boolean;
  readonly sortable?: boolean;
  /** Place among the sortable cards, lowest first. */
  readonly position?: number;
  readonly collapsed?: boolean;
  /** How many items the card lists; absent counts as 2. */
  readonly count?: number;
  /** New records and reflections since the prompt was last put off. */
  readonly recordsAdded?: number;
  /** The user has put the prompt off once. */
  readonly delayed?: 1;
  /** The user has answered the prompt, and the server hasn't confirmed that it knows. */
  readonly unsent?: boolean;
  /** The card stays away until then, in milliseconds since the epoch. */
  readonly delayTime?: number;
}

export interface FeedState {
  /** One card of each type; the order means nothing. */
  readonly cards: readonly FeedCard[];
  readonly pain_guide_introduced: boolean;
  /** A sync of this installation has succeeded, whoever was signed in. */
  readonly pain_guide_already_synced: boolean;
  readonly pain_guide_hide?: boolean;
  readonly pain_guide_ignore?: boolean;
}

export type FeedAction =
  | {
      readonly type: 'CARD_HIDE' | 'RATE_ME_RATED' | 'FEED_CARD_TOGGLE_CARD_COLLAPSE';
      readonly payload: CardType;
    }
  | { readonly type: 'RATE_ME_DELAY' | 'PAIN_GUIDE_INTRODUCED' }
  | { readonly type: 'QUESTIONNAIRES_DELAY'; readonly payload: number }
  /** All cards, in their new order. */
  | { readonly type: 'RE_0RDER_CARDS'; readonly payload: readonly Pick<FeedCard, 'type'>[] };
