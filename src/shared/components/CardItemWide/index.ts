export { CardItemWide } from './CardItemWide';
export {
  CARD_MARGIN,
  CARD_MIN_WIDTH,
  CARD_PADDING,
  getCardContainerWidth,
  getCardContentWidth,
} from './cardLayout';
