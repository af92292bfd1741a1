/*
 * Draws a box and its label as one touchable row. It keeps no state: `checked` comes from the
 * caller, and a press is tracked and then reported through `onPress`, so the box changes only when
 * the caller passes a new value.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { trackButtonPress } from '@/core/reporting/tracking';
import { setTestID } from '../buttons/setTestID';
import { TouchableNative } from '../buttons/TouchableNative';
import { Text } from '../text/Text';
import { CheckBoxIcon } from './CheckBoxIcon';

interface Props {
  readonly onPress: () => void;
  /**
   * Handed straight to the touchable, so a long press is not tracked here.
   */
  readonly onLongPress?: () => void;
  /** An empty label draws the box alone. */
  readonly label: string;
  /** Shown under the label when that stands at the left. */
  readonly secondaryLabel?: string;
  readonly checked: boolean;
  /**
   * Puts the label before the box and adds padding at the screen edges.
   */
  readonly textLeft?: boolean;
  readonly tag?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export function CheckBox(props: Props) {
  const { onPress, onLongPress, label, secondaryLabel, checked, textLeft, tag, style } = props;
  // Without a tag, the label "Milk" is tracked as "Checkbox Milk". An empty tag still counts as a
  // tag, because `??` falls back only on null and undefined.
  const press = () => {
    trackButtonPress(`Checkbox ${tag ?? label}`);
    onPress();
  };
  return (
    <TouchableNative
      {...setTestID(tag ?? label)}
      role="checkbox"
      aria-checked={checked}
      onPress={press}
      onLongPress={onLongPress}
      style={[styles.row, textLeft && styles.padded, style]}
    >
      {textLeft && (
        <View style={styles.leftLabels}>
          <Text>{label}</Text>
          {secondaryLabel ? (
            <Text small textSecondary>
              {secondaryLabel}
            </Text>
          ) : null}
        </View>
      )}
      <CheckBoxIcon checked={checked} />
      {!textLeft && label !== '' && <Text style={styles.label}>{label}</Text>}
    </TouchableNative>
  );
}

const { heights, paddings } = designConstants;

/**
 * The labels take the free width and so push the box to the far side; a box drawn alone is centred
 * in the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: heights.touchableMinHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  padded: { paddingHorizontal: paddings.edgePadding },
  leftLabels: { flex: 1, marginLeft: 5 },
  label: { flex: 1, marginLeft: paddings.paddingBetweenElementsMedium },
});
