/*
 * Draws a square of `size` points with rounded corners from a fixed 72-unit box, so shapes and
 * stroke widths grow with `size`.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { useThemeContext } from '@/shared/components';

/** The app's icon: a heart with a pulse. */
export function Logo({ size }: { readonly size: number }) {
  const { colors } = useThemeContext();
  // Both lines would be filled black by default in SVG; `fill: 'none'` leaves only their strokes.
  const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={size} height={size} viewBox="0 0 72 72" aria-hidden>
      <Rect width={72} height={72} rx={18} fill={colors.buttonBlue} />
      <Path
        {...line}
        d="M36 57C26 49.5 15 42 15 30.5C15 24 19.7 19 25.6 19C30 19 34 21.4 36 25C38 21.4 42 19 46.4 19C52.3 19 57 24 57 30.5C57 42 46 49.5 36 57Z"
        stroke={colors.white}
        strokeWidth={5}
      />
      <Path {...line} d="M25 38H30.5L34 31L38.5 43L42 38H47" stroke={colors.lightGreen} strokeWidth={3.6} />
    </Svg>
  );
}
