/*
 * Draws one row of the menu: an optional icon, the text and a badge with a number. It knows
 * nothing of routes; the caller decides what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';
import type { MenuRow } from './useMenuRows';

interface Props {
  /**
   * Only what is drawn, so rows without a route, such as the developer's switches, can use it too.
   */
  readonly row: Pick<MenuRow, 'text' | 'iconName' | 'value'>;
  readonly onPress: () => void;
}

/**
 * A missing value counts as 0, and the badge needs more than 0: 3 shows a badge, 0 or nothing
 * shows none.
 */
export function MenuItem({ row: { iconName, text, value = 0 }, onPress }: Props) {
  const { colors } = useThemeContext();
  return (
    <TouchableNative onPress={onPress} style={styles.row}>
      <View style={styles.icon}>
        {iconName && (
          <Icon
            type={iconName === 'settings' ? 'MaterialIcons' : 'MaterialCommunityIcons'}
            name={iconName}
            size={18}
            color={colors.textSecondary}
          />
        )}
      </View>
      <Text style={styles.text}>{text}</Text>
      {value > 0 && (
        <View style={[styles.badge, { backgroundColor: colors.red }]}>
          <Text medium white center maxFontSizeMultiplier={1.2}>
            {value}
          </Text>
        </View>
      )}
    </TouchableNative>
  );
}

/**
 * The icon's column keeps its 34 points even when empty, so that all texts start at the same
 * place. The badge is a fixed circle, 26 wide with a radius of 13, which is why its number may
 * grow only by 1.2 with the user's font size.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: designConstants.heights.touchableMinHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: designConstants.paddings.textFieldVerticalPadding,
    borderRadius: 7,
    overflow: 'hidden',
  },
  icon: { width: 34 },
  text: { flex: 1 },
  badge: { width: 26, height: 26, borderRadius: 13, justifyContent: 'center' },
});
