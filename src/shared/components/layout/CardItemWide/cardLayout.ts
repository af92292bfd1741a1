import { Dimensions } from 'react-native';

const CARD_MARGIN = 8;
export const CARD_PADDING = 20;
/** The narrowest card; screens put as many in a row as fit. */
export const CARD_MIN_WIDTH = 300;

export function getCardContainerWidth(): number {
  return Dimensions.get('window').width - 2 * CARD_MARGIN;
}

export function getCardContentWidth(): number {
  return getCardContainerWidth() - 2 * CARD_PADDING;
}
