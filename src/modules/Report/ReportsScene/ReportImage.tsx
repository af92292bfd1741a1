/*
 * Draws a decorative picture on a 160-unit square, shown at 140 and hidden from screen readers, in
 * which `blank` replaces the four bars of the chart with a plus sign.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useThemeContext } from '@/shared/components';

/** A sheet of paper with a chart on it, or with nothing yet. */
export function ReportImage({ blank }: { readonly blank?: boolean }) {
  const { colors } = useThemeContext();
  // Spread before the other props where one of them must win: the sheet puts its own `fill` over
  // 'none', and the bars widen the stroke from 4 to 9.
  const line = { strokeWidth: 4, strokeLinecap: 'round', fill: 'none' } as const;
  return (
    <Svg width={140} height={140} viewBox="0 0 160 160" aria-hidden>
      <Circle cx={80} cy={80} r={76} fill={colors.navItemActive} />
      <Rect
        x={38}
        y={24}
        width={84}
        height={112}
        rx={10}
        {...line}
        fill={colors.defaultBackground}
        stroke={colors.gray}
      />
      <Path d="M54 46h52M54 59h34" {...line} stroke={colors.gray} />
      {blank ? (
        <Path d="M80 84v28M66 98h28" {...line} strokeWidth={6} stroke={colors.lightGreen} />
      ) : (
        <>
          <Path d="M58 118V82M73 118V92" {...line} strokeWidth={9} stroke={colors.buttonBlue} />
          <Path d="M88 118v-18M103 118v-9" {...line} strokeWidth={9} stroke={colors.lightGreen} />
        </>
      )}
    </Svg>
  );
}
