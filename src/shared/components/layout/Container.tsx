import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useMemo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useThemeContext } from '../theme';

interface Props extends ViewProps {
  /** Pins the content to the edges, unless a bottom bar needs its room. */
  readonly fullHeight?: boolean;
  readonly bottomBar?: boolean;
  readonly containsIframe?: boolean;
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The root of every screen. The app is drawn under the phone's navigation bar too, so the content ends above
 * it, unless a tab bar or an outer container has made that room already.
 */
export function Container({ fullHeight, bottomBar, style, children, ...rest }: Props) {
  const { colors } = useThemeContext();
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets;
  const aboveTabBar = useContext(BottomTabBarHeightContext) !== undefined;
  // A tab bar can be hidden, and its room is then the content's.
  const innerInsets = useMemo(
    () => ({ ...insets, bottom: aboveTabBar ? insets.bottom : 0 }),
    [insets, aboveTabBar],
  );
  return (
    <View {...rest} style={[styles.screen, { backgroundColor: colors.defaultWindowBg }, style]}>
      <View
        style={[
          fullHeight && !bottomBar ? StyleSheet.absoluteFill : styles.content,
          { paddingBottom: aboveTabBar ? 0 : insets.bottom },
        ]}
      >
        <SafeAreaInsetsContext value={innerInsets}>{children}</SafeAreaInsetsContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  content: { flex: 1 },
});
