/*
 * Lays out a text, led by an icon if there is one, with a themed switch or the caller's own
 * element at the end. It keeps no state: a press sends the opposite of `switchValue` to the owner,
 * which has to pass the new value back for the switch to move.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import { ThemedSwitch } from './ThemedSwitch';

interface Props {
  readonly text?: string;
  readonly icon?: { readonly name: string; readonly type?: string };
  /** Stands in place of the switch. */
  readonly customRightSide?: ReactNode;
  readonly switchValue?: boolean;
  /**
   * Without it the switch merely shows its value and takes no presses.
   */
  readonly onSwitchValueChange?: (value: boolean) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** A text with a switch at its end. */
export function SwitchSection(props: Props) {
  const { text, icon, customRightSide, switchValue = false, onSwitchValueChange, style } = props;
  const { colors } = useThemeContext();
  // Only null and undefined bring in the switch; a `customRightSide` of false leaves the end
  // empty.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.left}>
        {icon && <Icon {...icon} color={colors.textPrimary} />}
        <Text style={[styles.text, icon && styles.afterIcon]}>{text}</Text>
      </View>
      {customRightSide ?? (
        <View style={styles.right}>
          <ThemedSwitch value={switchValue} onValueChange={onSwitchValueChange} accessibilityLabel={text} />
        </View>
      )}
    </View>
  );
}

const { paddingBetweenElementsMedium, paddingBetweenElementsSmall } = designConstants.paddings;

/**
 * The text's side gets five shares of the width and the switch one, so a row 360 wide is split
 * into 300 and 60.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginVertical: paddingBetweenElementsMedium,
  },
  left: { flex: 5, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, marginRight: 5 },
  afterIcon: { marginLeft: paddingBetweenElementsSmall },
  right: { flex: 1, alignItems: 'flex-end' },
});
