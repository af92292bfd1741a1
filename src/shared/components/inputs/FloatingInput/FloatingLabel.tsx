import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useLabelGrowth } from './fieldStyles';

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
  /** Told when a resting label has more lines than a field has room for. */
  readonly onTooHigh: (height: number) => void;
}

/** The label: sits inside the field and floats up to make room for the text. */
export function FloatingLabel({ text, raised, color, left, right, silent, style, onTooHigh }: Props) {
  const growth = useLabelGrowth();
  const minHeight = 51 + 1.5 * growth;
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
      onLayout={({ nativeEvent: { layout } }) => layout.height > minHeight + 1 && onTooHigh(layout.height)}
      style={[
        styles.place,
        {
          left,
          right: raised ? 8 : right,
          minHeight,
          transform: [{ translateY: between(0, -12 - growth / 4) }],
        },
      ]}
    >
      <Animated.Text
        numberOfLines={raised ? 1 : undefined}
        adjustsFontSizeToFit={raised}
        style={[styles.text, { color, fontSize: between(fontSizes.default, fontSizes.small) }, style]}
      >
        {text}
      </Animated.Text>
    </Animated.View>
  );
}

const { fontFamily, fontSizes } = designConstants;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    justifyContent: 'center',
    paddingVertical: 4,
    pointerEvents: 'none',
  },
  text: { fontFamily },
});
