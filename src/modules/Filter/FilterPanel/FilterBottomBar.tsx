import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Animated, Dimensions, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { BottomTabBarContext } from '@/core/navigation/BottomTabBarContext';
import { useMovingValue, useThemeContext, useTouchPause } from '@/shared/components';
import { EditFilterContent } from './EditFilterContent';

const { width, height } = Dimensions.get('window');
/** The slide has the same speed on every screen. */
const ANIM_LEAVE_DURATION = (Math.max(width, height) - 69) / 2.5;

interface Props {
  readonly filterOpened: boolean;
  readonly onFilterPress: () => void;
}

/** The filter's panel. As the last child of a screen, it slides up over all but the header. */
export function FilterBottomBar({ filterOpened, onFilterPress }: Props) {
  const { colors } = useThemeContext();
  // The panel reaches under the phone's navigation bar, where the tab bar was.
  const { top, bottom: paddingBottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const openness = useMovingValue(filterOpened ? 1 : 0, ANIM_LEAVE_DURATION);
  const translateY = openness.interpolate({ inputRange: [0, 1], outputRange: [window.height, 0] });
  useTouchPause(filterOpened);

  const { setTabBarVisible } = useContext(BottomTabBarContext);
  // A link can lead to another tab while the panel is open.
  const hidesTabBar = useIsFocused() && filterOpened;
  useEffect(() => {
    if (!hidesTabBar) return;
    setTabBarVisible(false);
    return () => setTabBarVisible(true);
  }, [hidesTabBar, setTabBarVisible]);

  return (
    <View
      style={[
        styles.layer,
        { top: top + designConstants.headerHeight },
        filterOpened ? styles.veil : styles.closed,
      ]}
    >
      <Animated.View
        style={[
          styles.panel,
          { paddingBottom, backgroundColor: colors.defaultBackground, transform: [{ translateY }] },
        ]}
      >
        {filterOpened && <EditFilterContent onClose={onFilterPress} />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  closed: { pointerEvents: 'none' },
  panel: { flex: 1 },
});
