import { type PropsWithChildren, useContext, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ContentPauseContext, useTouchPause } from '../layers/TouchShield';

const duration = 300;

interface Props extends PropsWithChildren {
  readonly collapsed: boolean;
  /** Called when the content has unfolded to its full height. */
  readonly onOpened?: () => void;
}

/** Collapses its content, which stays mounted but is hidden from touch, keyboard and screen readers. */
export function Collapsible({ collapsed, onOpened, children }: Props) {
  const [wanted, setWanted] = useState(collapsed);
  const [moving, setMoving] = useState(false);
  const [contentHeight, setContentHeight] = useState(0);
  const [openness] = useState(() => new Animated.Value(collapsed ? 0 : 1));
  if (wanted !== collapsed) {
    setWanted(collapsed);
    setMoving(true);
  }

  useTouchPause(collapsed, useContext(ContentPauseContext));

  const finish = useEffectEvent(() => {
    setMoving(false);
    if (!collapsed) onOpened?.();
  });
  useEffect(() => {
    if (!moving) return;
    const motion = Animated.timing(openness, {
      toValue: collapsed ? 0 : 1,
      duration,
      useNativeDriver: false,
    });
    motion.start(({ finished }) => finished && finish());
    return () => motion.stop();
  }, [moving, collapsed, openness]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) setContentHeight(layout.height);
  };
  const height = openness.interpolate({ inputRange: [0, 1], outputRange: [0, contentHeight] });
  return (
    <Animated.View style={moving ? [styles.moving, { height }] : collapsed && styles.collapsed}>
      <View onLayout={measure} style={moving && styles.unbound}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  moving: { overflow: 'hidden' },
  // Yoga measures a child of a view without height as 0, unless it is placed absolutely.
  unbound: { position: 'absolute', top: 0, right: 0, left: 0 },
  collapsed: { display: 'none' },
});
