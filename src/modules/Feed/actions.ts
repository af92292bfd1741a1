import type { CardType, FeedAction, FeedCard } from './model';

export function toggleCardCollapse(type: CardType): FeedAction {
  return { type: 'FEED_CARD_TOGGLE_CARD_COLLAPSE', payload: type };
}

export function reOrderCards(cards: readonly FeedCard[]): FeedAction {
  return { type: 'RE_0RDER_CARDS', payload: cards };
}

/** Asks again for a rating after as many new records as the first time. */
export function delayAppRate(): FeedAction {
  return { type: 'RATE_ME_DELAY' };
}

export function setAppRated(): FeedAction {
  return { type: 'RATE_ME_RATED', payload: 'RATE_CARD' };
}

export function setSignUpHidden(): FeedAction {
  return { type: 'CARD_HIDE', payload: 'SIGNUP_CARD' };
}

/** `time` is in milliseconds since the epoch. */
export function delayQuestionnaires(time: number): FeedAction {
  return { type: 'QUESTIONNAIRES_DELAY', payload: time };
}

export function painGuideIntroduced(): FeedAction {
  return { type: 'PAIN_GUIDE_INTRODUCED' };
}
