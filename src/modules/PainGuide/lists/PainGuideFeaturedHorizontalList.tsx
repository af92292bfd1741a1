/*
 * Shows a heading above a row of featured items that scrolls sideways. It keeps no state: a tapped
 * item goes to the caller through `onItemClicked`, and the button's press through
 * `onViewAllPressed`. Ids are turned into strings because the list needs string keys.
 */
import { FlatList, View } from 'react-native';
import type { PainGuideItem } from '../model';
import { PainGuide } from '../texts';
import { FeaturedHorizontalListItem } from './items';
import { Heading } from './parts';

interface Props {
  readonly title: string;
  readonly items: readonly PainGuideItem[];
  readonly onItemClicked: (item: PainGuideItem) => void;
  /** With it, the heading has the button "View all". */
  readonly onViewAllPressed?: () => void;
}

export function PainGuideFeaturedHorizontalList({ title, items, onItemClicked, onViewAllPressed }: Props) {
  // Used only when there is a handler, since otherwise `button` is undefined.
  const text = PainGuide.text('pain_guide_card_featured_articles_view_all_button');
  return (
    <View>
      <Heading title={title} button={onViewAllPressed && { text, onPress: onViewAllPressed }} />
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        initialNumToRender={5}
        data={items}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <FeaturedHorizontalListItem item={item} onItemClicked={onItemClicked} />}
      />
    </View>
  );
}
