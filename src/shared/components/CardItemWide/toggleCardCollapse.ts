/*
 * Builds the action that folds or unfolds the cards of one type.
 */
import type { CardType, FeedAction } from '../../../modules/Feed/model';

export function toggleCardCollapse(type: CardType): FeedAction {
  return { type: 'FEED_CARD_TOGGLE_CARD_COLLAPSE', payload: type };
}
