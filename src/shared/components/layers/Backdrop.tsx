import { useRef } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';

/** A key that the browser takes for a press has no place. It is near nothing, and so presses nothing. */
const placeOf = ({ nativeEvent }: Partial<GestureResponderEvent>) => ({
  pageX: nativeEvent?.pageX ?? NaN,
  pageY: nativeEvent?.pageY ?? NaN,
});

interface Props {
  readonly color?: string;
  readonly onPress?: () => void;
}

/**
 * What lies behind a layer's content. It is only for the thumb: keys and screen readers have the back button. Place it
 * after the content, which needs a `zIndex`, so that the browser focuses the content.
 */
export function Backdrop({ color, onPress }: Props) {
  const touched = useRef({ pageX: 0, pageY: 0 });
  // No finger slides off what fills the screen, so one that moves on takes the press back, as it does on a button.
  const press = (event: GestureResponderEvent) => {
    const { pageX, pageY } = placeOf(event);
    const distance = Math.hypot(pageX - touched.current.pageX, pageY - touched.current.pageY);
    if (distance < designConstants.heights.touchableMinHeight) onPress?.();
  };
  return (
    <Pressable
      aria-hidden
      focusable={false}
      tabIndex={-1}
      onPressIn={(event) => {
        touched.current = placeOf(event);
      }}
      onPress={press}
      style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
    />
  );
}
