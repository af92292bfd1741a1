import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Animated, Dimensions, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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

/** The filter's panel. It slides up over its parent, which is all but the screen's header. */
export function FilterBottomBar({ filterOpened, onFilterPress }: Props) {
  const { colors } = useThemeContext();
  // The panel reaches under the phone's navigation bar, where the tab bar was.
  const { bottom: paddingBottom } = useSafeAreaInsets();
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
    <View style={[StyleSheet.absoluteFill, styles.layer, filterOpened ? styles.veil : styles.closed]}>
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
  layer: { overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  closed: { pointerEvents: 'none' },
  panel: { flex: 1 },
});
