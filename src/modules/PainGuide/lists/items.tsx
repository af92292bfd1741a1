/*
 * Draws the guide's articles as list entries: a card of fixed width, and a row with or without
 * marks. Each of them wraps a Tile whose press hands the whole item to onItemClicked, so the
 * caller decides where it leads. Cards and rows share the pieces for marks and texts, so a change
 * to one of those shows in both.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Spacer, Text, useThemeContext } from '@/shared/components';
import type { PainGuideItem } from '../model';
import { Chip, Picture, RowPicture, Tile } from './parts';

/**
 * Read once, when the module loads. With CARD_GAP as its right margin a card takes 213 + 11 = 224
 * on a tablet and 230 + 11 = 241 elsewhere, so a list that reckons offsets needs both values.
 */
export const CARD_WIDTH = designConstants.isTablet() ? 213 : 230;
export const CARD_GAP = 11;

interface Props {
  readonly item: PainGuideItem;
  readonly onItemClicked: (item: PainGuideItem) => void;
}

/**
 * The reading info is chosen with "? :" because "&&" would put an empty text itself into the View,
 * and React Native takes texts only inside a Text.
 */
function Marks({ item }: Pick<Props, 'item'>) {
  const { colors } = useThemeContext();
  return (
    <View style={styles.marks}>
      {item.bookmarked && <Icon type="MaterialIcons" name="bookmark" color={colors.buttonBlue} />}
      <Spacer />
      {item.reading_info ? <Chip iconType="MaterialIcons" icon="article" text={item.reading_info} /> : null}
    </View>
  );
}

/**
 * Title and description each get this limit. It is rounded up: a font scale of 1 gives 3 lines,
 * 1.5 gives 5 (from 4.5).
 */
function Texts({ item }: Pick<Props, 'item'>) {
  // Three lines of large letters would hold only a few words.
  const numberOfLines = Math.ceil(3 * useWindowDimensions().fontScale);
  return (
    <>
      <Text bold numberOfLines={numberOfLines}>
        {item.title}
      </Text>
      <Text medium textSecondary numberOfLines={numberOfLines}>
        {item.description}
      </Text>
    </>
  );
}

export function FeaturedHorizontalListItem({ item, onItemClicked }: Props) {
  return (
    <Tile onPress={() => onItemClicked(item)} style={styles.card} innerStyle={styles.cardContent}>
      <Marks item={item} />
      <View style={styles.cardPicture}>
        <Picture address={item.thumbnail} width={116} height={110} />
      </View>
      <Texts item={item} />
    </Tile>
  );
}

function Row({ item, onItemClicked, withMarks }: Props & { readonly withMarks?: boolean }) {
  return (
    <Tile onPress={() => onItemClicked(item)} style={styles.row} innerStyle={styles.rowContent}>
      <RowPicture address={item.thumbnail} />
      <View style={styles.rowTexts}>
        {withMarks && <Marks item={item} />}
        <Texts item={item} />
      </View>
    </Tile>
  );
}

export function FeaturedVerticalListItem(props: Props) {
  return <Row {...props} withMarks />;
}

/**
 * Leaves withMarks unset, so neither the bookmark nor the reading info shows here.
 */
export function RelatedArticleListItem(props: Props) {
  return <Row {...props} />;
}

const styles = StyleSheet.create({
  marks: { minHeight: 24, flexDirection: 'row' },
  // The least height only: a larger text size needs more.
  card: { width: CARD_WIDTH, minHeight: 290, marginTop: 10, marginRight: CARD_GAP },
  cardContent: { padding: 12, gap: 4 },
  cardPicture: { alignSelf: 'center', marginBottom: 4 },
  row: { marginTop: 10 },
  rowContent: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  rowTexts: { flex: 1, gap: 2 },
});
