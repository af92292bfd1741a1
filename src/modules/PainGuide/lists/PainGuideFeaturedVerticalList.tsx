/*
 * Lays out featured items in a scrolling page, choosing the kind of card and the container style
 * by device. All items are rendered at once.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Content } from '@/shared/components';
import type { PainGuideItem } from '../model';
import { CARD_GAP, CARD_WIDTH, FeaturedHorizontalListItem, FeaturedVerticalListItem } from './items';

interface Props {
  readonly items: readonly PainGuideItem[];
  readonly onItemClicked: (item: PainGuideItem) => void;
}

/** Rows on a phone. On a tablet, a centred grid as wide as whole cards fit, so that a last row starts at the left. */
export function PainGuideFeaturedVerticalList({ items, onItemClicked }: Props) {
  const isTablet = designConstants.useIsTablet();
  const room = Math.min(useWindowDimensions().width, designConstants.webMaxWidth) - CARD_GAP;
  // One gap was taken off for the left padding; the rest is cut down to whole cards, each with its
  // gap. If cards were 200 wide with gaps of 10, a room of 700 would leave 70 over, giving 630 +
  // 10 = 640 for three cards.
  const width = room - (room % (CARD_WIDTH + CARD_GAP)) + CARD_GAP;
  const Item = isTablet ? FeaturedHorizontalListItem : FeaturedVerticalListItem;
  return (
    <Content contentContainerStyle={isTablet ? [styles.grid, { width }] : styles.column}>
      {items.map((item) => (
        <Item key={item.id} item={item} onItemClicked={onItemClicked} />
      ))}
    </Content>
  );
}

const styles = StyleSheet.create({
  column: { padding: designConstants.paddings.edgePadding, paddingTop: 6 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    paddingLeft: CARD_GAP,
    paddingBottom: 16,
  },
});
