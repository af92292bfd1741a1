/*
 * Draws the body of a diary card from ready-made blocks, each a title with its items. CardDetails
 * picks the blocks and sets them in columns, Block picks the items within one and counts those it
 * leaves out, and Item draws an icon with a name, adding an Effect when the item carries an
 * intake. The collapsed flag comes from the card, so blocks, items and names are cut while
 * rendering and no state is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { BRVIcon, Text, useThemeContext } from '@/shared/components';
import { Records } from '../texts';
import { type CardBlock, type CardItem, type Intake, isLongName, itemsWhenCollapsed } from './cardBlocks';

const { onePixel, paddings } = designConstants;

interface Props {
  readonly blocks: readonly CardBlock[];
  readonly collapsed: boolean;
  /** How many stand side by side, which is what a collapsed card shows. */
  readonly blocksInRow: number;
}

export function CardDetails({ blocks, collapsed, blocksInRow }: Props) {
  const { colors } = useThemeContext();
  // With two in a row and three blocks, a collapsed card keeps the first two, so it is never more
  // than one row of blocks high.
  const shown = collapsed ? blocks.slice(0, blocksInRow) : blocks;
  // The title is the React key, so no two blocks of a card may share one. A block that is not the
  // first in its row gets a left border: in two columns, index 3 gives 3 % 2 = 1 and has it, index
  // 2 gives 0 and has not.
  return (
    <View style={styles.blocks}>
      {shown.map((block, index) => (
        <View
          key={block.title}
          style={[
            styles.block,
            { width: `${100 / blocksInRow}%`, borderColor: colors.cardLightBorder },
            index % blocksInRow > 0 && styles.besideAnother,
          ]}
        >
          <Block {...block} collapsed={collapsed} />
        </View>
      ))}
    </View>
  );
}

function Block({ title, items, collapsed }: CardBlock & { readonly collapsed: boolean }) {
  const shown = collapsed ? items.slice(0, itemsWhenCollapsed) : items;
  // Five items on a collapsed card leave three shown and two hidden. On an expanded card this is
  // 0, which drops the line below the items.
  const hidden = items.length - shown.length;
  return (
    <>
      <Text small textSecondary>
        {title}
      </Text>
      <View style={styles.items}>
        {shown.map((item) => (
          <Item key={item.id} {...item} cut={collapsed && isLongName(item)} />
        ))}
      </View>
      {hidden > 0 && (
        <Text small textSecondary style={styles.more}>
          {Records.formatString(Records.text('record_card_show_more'), hidden)}
        </Text>
      )}
    </>
  );
}

/**
 * An item with an intake takes a full row, so that the effect can be pushed to its right edge.
 * Other items flow side by side.
 */
function Item({ name, glyph, intake, cut }: CardItem & { readonly cut: boolean }) {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.item, intake && styles.medication]}>
      <BRVIcon name={glyph} label={name} size={24} color={colors.textPrimary} />
      <View style={styles.names}>
        <Text medium numberOfLines={cut ? 2 : undefined}>
          {name}
        </Text>
        {intake && (
          <Text small textSecondary>
            {intake.kind}
          </Text>
        )}
      </View>
      {intake && <Effect {...intake} />}
    </View>
  );
}

function Effect({ effect, effectColor, dosage }: Intake) {
  return (
    <View style={styles.effect}>
      {/* The colours are too light to be read on white, so they lie under the word. */}
      <View style={[styles.effectWord, { backgroundColor: effectColor }]}>
        <Text small black>
          {effect}
        </Text>
      </View>
      {dosage && (
        <Text small textSecondary>
          {dosage}
        </Text>
      )}
    </View>
  );
}

const { paddingBetweenElementsSmall: small, paddingBetweenElementsMedium: medium } = paddings;

/**
 * flexGrow lets a block that is alone in the last row widen from 50% to the full width.
 */
const styles = StyleSheet.create({
  blocks: { flexDirection: 'row', flexWrap: 'wrap' },
  block: {
    flexGrow: 1,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
    paddingVertical: medium,
    borderTopWidth: onePixel,
  },
  besideAnother: { borderLeftWidth: onePixel },
  items: { flexDirection: 'row', flexWrap: 'wrap', columnGap: paddings.edgePadding },
  item: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', marginTop: medium },
  medication: { width: '100%' },
  names: { flexShrink: 1, marginLeft: 8 },
  effect: { marginLeft: 'auto', paddingLeft: medium, alignItems: 'flex-end' },
  effectWord: { paddingHorizontal: 8, borderRadius: 8, marginBottom: 2 },
  more: { marginTop: small },
});
