/*
 * Draws a fixed picture in theme colours: a disc, on it a sheet with two lines and an unhappy
 * face, and an orange badge with an exclamation mark. Later shapes cover earlier ones, so their
 * order matters.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useThemeContext } from '../theme';

/** An illustration of a sheet of paper, for problem screens. */
export function ProblemImage() {
  const { colors } = useThemeContext();
  // Shared by the open strokes. SVG fills paths with black by default, so without `none` the curve
  // of the mouth would become a solid shape.
  const line = { stroke: colors.gray, strokeWidth: 4, strokeLinecap: 'round', fill: 'none' } as const;
  return (
    <Svg width={180} height={160} viewBox="0 0 180 160" aria-hidden>
      <Circle cx={90} cy={80} r={76} fill={colors.navItemActive} />
      <Rect
        x={48}
        y={24}
        width={84}
        height={112}
        rx={10}
        fill={colors.defaultBackground}
        stroke={colors.gray}
        strokeWidth={4}
      />
      <Path d="M64 48h52M64 62h34" {...line} />
      <Circle cx={76} cy={86} r={4} fill={colors.gray} />
      <Circle cx={104} cy={86} r={4} fill={colors.gray} />
      <Path d="M76 108q14 -10 28 0" {...line} />
      <Circle
        cx={134}
        cy={124}
        r={21}
        fill={colors.orange}
        stroke={colors.defaultBackground}
        strokeWidth={4}
      />
      <Path d="M134 113v13M134 134v0.5" stroke={colors.white} strokeWidth={5} strokeLinecap="round" />
    </Svg>
  );
}
