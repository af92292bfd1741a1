/*
 * Draws a card whose header stays in sight while its content and bottom button fold away together
 * inside `Collapsible`. The fold state belongs to the owner: a press only calls `onToggle`, and
 * nothing moves until a new `collapsed` comes in.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TextButton } from '../../buttons/TextButton';
import { TouchableNative } from '../../buttons/TouchableNative';
import { Icon } from '../../Icon';
import { Text } from '../../text/Text';
import { useThemeContext } from '../../theme';
import { Collapsible } from '../Collapsible';
import type { CollapsibleCardProps } from './props';

/** A header band over a body that folds away. */
export function CollapsibleCardContainer(props: CollapsibleCardProps) {
  // Without `collapsed` the card is open. `title` still names the fold button for screen readers
  // when `renderHeaderLeft` takes its visible place, so it is worth passing in both cases.
  const { collapsed = false, onToggle, title, renderHeaderLeft, renderHeaderRight, bottomButton } = props;
  const { colors } = useThemeContext();
  return (
    <View style={styles.card}>
      <View style={[styles.header, { backgroundColor: colors.cardHeader }]}>
        <View style={styles.headerContent}>
          {renderHeaderLeft ? (
            renderHeaderLeft()
          ) : (
            <Text medium fontWeight="700" style={styles.title}>
              {title}
            </Text>
          )}
          {renderHeaderRight?.()}
        </View>
        <TouchableNative
          aria-expanded={!collapsed}
          aria-label={title}
          onPress={onToggle}
          style={styles.expandButton}
        >
          <Icon
            type="MaterialIcons"
            name={collapsed ? 'expand-more' : 'expand-less'}
            color={colors.textSecondary}
          />
        </TouchableNative>
      </View>
      <Collapsible collapsed={collapsed}>
        <View style={[{ backgroundColor: colors.cardContainer }, props.style]}>
          <View onLayout={props.onLayout} style={!props.noPadding && styles.padded}>
            {props.children}
          </View>
          {bottomButton ? (
            <TextButton
              text={bottomButton}
              icon={props.bottomButtonIcon}
              ignoreSentenceCase
              onPress={props.onBottomButtonPress}
              style={styles.bottomButton}
            />
          ) : null}
        </View>
      </Collapsible>
    </View>
  );
}

/**
 * Used for the sides of the header and around the content, so that both start at the same distance
 * from the card's edge.
 */
const { edgePadding } = designConstants.paddings;

/**
 * The negative top margin of `bottomButton` pulls it 8 up into the padding below the content, and
 * `minHeight: 0` lets its height follow from text and padding. With `noPadding` there is no such
 * padding, and the button moves up over the last 8 of the content itself.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 5 },
  header: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: edgePadding,
  },
  // What doesn't fit beside the title stands below it.
  headerContent: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    rowGap: 4,
    paddingVertical: 4,
  },
  title: { flexShrink: 1 },
  expandButton: { paddingLeft: 10 },
  padded: { padding: edgePadding },
  bottomButton: {
    alignSelf: 'flex-start',
    minHeight: 0,
    marginTop: -8,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 0,
  },
});
