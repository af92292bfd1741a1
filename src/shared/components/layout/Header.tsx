import { type PropsWithChildren, useLayoutEffect } from 'react';
import { StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { useThemeContext } from '../theme';

const { headerHeight, paddings } = designConstants;

interface Props extends PropsWithChildren {
  readonly transparent?: boolean;
  readonly transparencyColor?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** The bar at the top of a screen. It lies under the phone's status bar and colours that as well. */
export function Header({ transparent = false, transparencyColor = '#ffffff', style, children }: Props) {
  const { colors } = useThemeContext();
  const { top: statusBarHeight } = useSafeAreaInsets();
  // The status bar is global and the header rendered last sets it, so this runs on every render.
  useLayoutEffect(() => {
    StatusBar.setHidden(false);
    StatusBar.setBarStyle(transparent ? 'dark-content' : 'light-content');
  });

  const spacerColor = transparent ? transparencyColor : colors.statusBarBackgroundAndroid;
  const barLook = transparent
    ? { backgroundColor: transparencyColor, elevation: 0 }
    : { backgroundColor: colors.statusBarBackground, elevation: 2 };
  return (
    <>
      <View style={{ height: statusBarHeight, backgroundColor: spacerColor }} />
      <View style={[styles.bar, barLook, style, !children && styles.empty]}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: headerHeight,
    flexDirection: 'row',
    // Only a tablet's header holds more than icons.
    flexWrap: designConstants.isTablet() ? 'wrap' : 'nowrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingLeft: paddings.headerHorizontalPadding,
    paddingRight: paddings.paddingBetweenElementsLarge - 2,
  },
  empty: { paddingVertical: 0, paddingTop: 0, paddingBottom: 0 },
});
