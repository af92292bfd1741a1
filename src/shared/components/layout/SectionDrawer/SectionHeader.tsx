/*
 * Draws a section's title row as one touchable that holds the pictures of the check box and the
 * chevron as well as the texts and the counter. Where box or chevron has another action than the
 * row, an empty touchable of the same size lies over its picture; coming later in the outer view,
 * it takes the touch first. Whether actions differ is found by comparing functions by identity, so
 * a caller that means the same action has to pass the same function.
 */
import type { ReactElement, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../../buttons/TouchableNative';
import { Icon } from '../../Icon';
import { CheckBoxIcon } from '../../inputs/CheckBoxIcon';
import type { SeverityMode } from '../../status/severityColors';
import { Text } from '../../text/Text';
import { useThemeContext } from '../../theme';
import { Chevron } from '../Chevron';
import { useMovingValue } from '../useMovingValue';

export interface SectionHeading {
  readonly header: string | ReactElement;
  /** A second line under the title. */
  readonly secondary?: string | null;
  readonly secondaryTextBlue?: boolean;
  /** Gives the header a check box. */
  readonly onCheckPressed?: () => void;
  /** Checked when 1. */
  readonly checked?: number;
  /** On tablets: its body is the one that is shown. */
  readonly selected?: boolean;
  readonly severityMode?: SeverityMode;
}

interface Props extends SectionHeading {
  readonly expanded: boolean;
  readonly onPress?: () => void;
  readonly onExpandPressed?: () => void;
  readonly counter?: ReactNode;
}

/** One row to press. A check box or chevron that does something else than the row is a control of its own. */
export function SectionHeader(props: Props) {
  const { header, secondary, onCheckPressed, selected, expanded, onPress, onExpandPressed } = props;
  // Anything but 1, such as 0, 2 or undefined, counts as unchecked.
  const checked = props.checked === 1;
  // A plain section passes its toggle twice and has one control. With a check box the row checks
  // and the chevron is separate; in the tablet's list the row selects and the box is separate.
  const checksOnPress = onCheckPressed !== undefined && onPress === onCheckPressed;
  // In the tablet's list there is nothing to unfold, so being selected is what screen readers hear
  // as expanded.
  const opens = onExpandPressed ? expanded : selected;
  // The controls laid over the row hold no text, so they take the title as their label; a title
  // that is an element gives none.
  const label = typeof header === 'string' ? header : undefined;
  return (
    <View>
      <TouchableNative
        {...(checksOnPress ? { role: 'checkbox', 'aria-checked': checked } : { 'aria-expanded': opens })}
        disabled={!onPress}
        onPress={onPress}
        style={styles.row}
      >
        {onCheckPressed && (
          <View style={[styles.target, styles.inRow]}>
            <CheckBoxIcon checked={checked} />
          </View>
        )}
        {isTablet && <SelectionBar selected={selected ?? false} />}
        <View style={styles.texts}>
          {label === undefined ? header : <Text android_hyphenationFrequency="normal">{label}</Text>}
          {secondary ? (
            <Text small textSecondary={!props.secondaryTextBlue} blue={props.secondaryTextBlue}>
              {secondary}
            </Text>
          ) : null}
        </View>
        {props.counter}
        {isTablet && <SelectionMark selected={selected} severityMode={props.severityMode} />}
        {onExpandPressed && (
          <View style={[styles.target, styles.inRow]}>
            <Chevron expanded={expanded} />
          </View>
        )}
      </TouchableNative>
      {onCheckPressed && !checksOnPress && (
        <TouchableNative
          role="checkbox"
          aria-checked={checked}
          aria-label={label}
          onPress={onCheckPressed}
          style={[styles.target, styles.ownControl, styles.left]}
        />
      )}
      {onExpandPressed && onPress !== onExpandPressed && (
        <TouchableNative
          aria-expanded={expanded}
          aria-label={label}
          onPress={onExpandPressed}
          style={[styles.target, styles.ownControl, styles.right]}
        />
      )}
    </View>
  );
}

/** Grows at the row's left edge and pushes the texts aside. */
function SelectionBar({ selected }: { readonly selected: boolean }) {
  const { colors } = useThemeContext();
  // One animated width serves both views: the coloured bar is positioned absolutely and takes no
  // room, so the empty one beside it moves the texts.
  const width = useMovingValue(selected ? 6 : 0, 500);
  return (
    <>
      <Animated.View style={[styles.bar, { width, backgroundColor: colors.buttonBlue }]} />
      <Animated.View style={{ width }} />
    </>
  );
}

/** Points from the selected header to its body. Severities have their circle at this place. */
function SelectionMark({ selected, severityMode }: Pick<SectionHeading, 'selected' | 'severityMode'>) {
  const { colors } = useThemeContext();
  if (selected) {
    return <Icon type="Entypo" name="chevron-right" color={colors.textSecondary} style={styles.mark} />;
  }
  // The empty view is as wide as the arrow, so the counter before it doesn't shift when the row
  // gets selected.
  return severityMode ? null : <View style={styles.mark} />;
}

const { heights, paddings } = designConstants;
const isTablet = designConstants.isTablet();
/**
 * The targets in the row take this off again as a negative margin. With a target height of 48,
 * say, the row would otherwise need 48 + 28 = 76 and outgrow its minimum of 70.
 */
const paddingVertical = 14;

/**
 * `left` repeats the row's padding, and `ownControl` centres itself by half its height; if the
 * row's layout changes without them, the touch areas leave their pictures.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical,
    paddingLeft: paddings.edgePadding,
  },
  texts: { flex: 5, marginRight: paddings.paddingBetweenElementsSmall },
  target: {
    width: heights.touchableMinHeight,
    height: heights.touchableMinHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  inRow: { marginVertical: -paddingVertical },
  ownControl: { position: 'absolute', top: '50%', marginTop: -heights.touchableMinHeight / 2 },
  left: { left: paddings.edgePadding },
  right: { right: 0 },
  mark: { width: 26 },
  bar: {
    position: 'absolute',
    top: -2,
    bottom: -1,
    left: -2,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
  },
});
