/*
 * Draws a check box row whose label stays visible and whose children unfold beneath it while
 * `checked` is true. The state belongs to the owner: a press is reported to tracking and then
 * passed on, and colours, icon and folding follow the next `checked`. The children lie outside the
 * touchable, so pressing them does not toggle the row.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { trackButtonPress } from '@/core/reporting/tracking';
import { setTestID } from '../buttons/setTestID';
import { TouchableNative } from '../buttons/TouchableNative';
import { Icon } from '../Icon';
import { SimpleCollapsible } from '../layout/SimpleCollapsible';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

interface Props extends PropsWithChildren {
  readonly label: string;
  readonly checked: boolean;
  /** Draws a check box before the label. */
  readonly checkbox?: boolean;
  readonly onPress: () => void;
  /**
   * Names the button for tracking and for its test id. Without it the label serves for both, so
   * they change with its wording.
   */
  readonly tag?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** A row that fills with colour while it is checked, and then shows its children. */
export function SquareCheckButton({ label, checked, checkbox, onPress, tag, style, children }: Props) {
  const { colors } = useThemeContext();
  // With the tag 'sleep' the report reads 'CheckButton sleep'. It does not tell the state, so
  // checking and unchecking look the same there.
  const press = () => {
    trackButtonPress(`CheckButton ${tag ?? label}`);
    onPress();
  };
  // The caller's `style` comes last and can override the border and the fill. The white patch is
  // placed absolutely and drawn before the icon, so it lies beneath it without shifting it, and
  // sets the blue icon off from the blue row.
  return (
    <View
      style={[
        styles.box,
        { borderColor: colors.buttonBlue },
        checked && { backgroundColor: colors.buttonBlue },
        style,
      ]}
    >
      <TouchableNative
        {...setTestID(tag ?? label)}
        role="checkbox"
        aria-checked={checked}
        onPress={press}
        style={styles.row}
      >
        {checkbox && (
          <View style={styles.icon}>
            {checked && <View style={[styles.iconBackground, { backgroundColor: colors.white }]} />}
            <Icon
              type="Ionicons"
              name={checked ? 'checkbox-outline' : 'square-outline'}
              size={22}
              color={checked ? colors.buttonBlue : colors.textSecondary}
            />
          </View>
        )}
        <Text
          white={checked}
          android_hyphenationFrequency="normal"
          style={[styles.label, !checkbox && styles.alone]}
        >
          {label}
        </Text>
      </TouchableNative>
      <SimpleCollapsible collapsed={!checked}>{children}</SimpleCollapsible>
    </View>
  );
}

const { touchableMinHeight } = designConstants.heights;

/**
 * Without a check box the label brings its own left margin of 12, equal to the padding on the
 * right; with one, the icon's margin of 18 does the spacing.
 */
const styles = StyleSheet.create({
  box: { minHeight: touchableMinHeight, marginBottom: 5, borderWidth: 1, borderRadius: 5 },
  row: {
    minHeight: touchableMinHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingRight: 12,
  },
  icon: { marginHorizontal: 18 },
  iconBackground: { position: 'absolute', top: 4, bottom: 3, left: 3, right: 3 },
  label: { flex: 1 },
  alone: { marginLeft: 12 },
});
