import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useThemeContext } from '../theme';

/** A drawn arrow from a hint, at its right, to the control below at its left. */
export function GuidingArrow({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const { colors } = useThemeContext();
  const line = {
    fill: 'none',
    stroke: colors.textPrimary,
    strokeWidth: 6,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  } as const;
  return (
    <View style={style}>
      <Svg width={84} height={41} viewBox="0 0 252 123" aria-hidden>
        <Path {...line} d="M244 46C196 8 66 0 20 108" />
        <Path {...line} d="M10 66L18 112L62 92" />
      </Svg>
    </View>
  );
}
