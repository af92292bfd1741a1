import type { RootState } from '@/core/store/types';
import type { CardType, FeedCard } from './model';

export function selectCard({ feed }: Pick<RootState, 'feed'>, type: CardType): FeedCard | undefined {
  return feed.cards.find((card) => card.type === type);
}

/** The first sync tells whether the user knows the guide already. */
export function introducesGuide({ feed }: Pick<RootState, 'feed'>): boolean {
  return feed.pain_guide_already_synced && !feed.pain_guide_introduced;
}

/** The cards that the user can't move, from the top down. They stand above the others. */
export function fixedCards(cards: readonly FeedCard[]): FeedCard[] {
  return cards.filter((card) => !card.sortable).sort((one, other) => other.priority - one.priority);
}

/** In the user's order. */
export function movableCards(cards: readonly FeedCard[]): FeedCard[] {
  return cards
    .filter((card) => card.sortable)
    .sort((one, other) => (one.position ?? 0) - (other.position ?? 0));
}
