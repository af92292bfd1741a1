import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';

interface Props {
  readonly text?: string;
  readonly raised: boolean;
  readonly color: string;
  readonly left: number;
  /** The room that an icon beside the resting label needs. A raised one stands above the icon. */
  readonly right: number;
  /** Set where the input itself tells screen readers its name. */
  readonly silent: boolean;
  readonly style?: StyleProp<TextStyle>;
}

/** The label: sits inside the field and floats up to make room for the text. */
export function FloatingLabel({ text, raised, color, left, right, silent, style }: Props) {
  const [rise] = useState(() => new Animated.Value(raised ? 1 : 0));
  useEffect(() => {
    const move = Animated.timing(rise, {
      toValue: raised ? 1 : 0,
      duration: 200,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [rise, raised]);

  const between = (resting: number, top: number) =>
    rise.interpolate({ inputRange: [0, 1], outputRange: [resting, top] });
  return (
    <Animated.View
      aria-hidden={silent}
      style={[
        styles.place,
        { left, right: raised ? 8 : right, transform: [{ translateY: between(0, -12) }] },
      ]}
    >
      <Animated.Text
        numberOfLines={raised ? 1 : 2}
        style={[styles.text, { color, fontSize: between(fontSizes.default, fontSizes.small) }, style]}
      >
        {text}
      </Animated.Text>
    </Animated.View>
  );
}

const { fontFamily, fontSizes } = designConstants;

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, height: 51, justifyContent: 'center', pointerEvents: 'none' },
  text: { fontFamily },
});
