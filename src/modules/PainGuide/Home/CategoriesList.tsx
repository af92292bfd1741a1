/*
 * Draws the guide's categories as tiles under a heading, and reports the id of a pressed one to
 * its owner. It neither loads nor navigates: the categories come in as they are, and an empty list
 * leaves just the heading.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Text } from '@/shared/components';
import { categoryTitle } from '../categoryTitle';
import { Chevron, Heading, Picture, Tile } from '../lists/parts';
import type { GuideId, PainGuideCategory } from '../model';
import { PainGuide } from '../texts';

interface Props {
  readonly categories: readonly PainGuideCategory[];
  readonly onCategoryClicked: (id: GuideId) => void;
}

export function CategoriesList({ categories, onCategoryClicked }: Props) {
  // Two tiles of 49.5% take 99% of a tablet's row, and `space-between` turns the remaining 1% into
  // the gap between them. On other devices each tile fills a row of its own.
  const width = designConstants.useIsTablet() ? '49.5%' : '100%';
  return (
    <View>
      <Heading title={PainGuide.text('pain_guide_home_content_by_category_title')} />
      <View style={styles.rows}>
        {categories.map((category) => (
          <Tile
            key={category.id}
            onPress={() => onCategoryClicked(category.id)}
            style={[styles.row, { width }]}
            innerStyle={styles.rowContent}
          >
            <Picture address={category.thumbnail} width={40} height={30} />
            <Text style={styles.title}>{categoryTitle(category)}</Text>
            <Chevron />
          </Tile>
        ))}
      </View>
    </View>
  );
}

/**
 * `flex: 1` gives the title the room between picture and chevron, so a long one wraps and the
 * chevron stays at the right edge.
 */
const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  row: { minHeight: 76, marginTop: 10 },
  rowContent: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 9 },
  title: { flex: 1 },
});
