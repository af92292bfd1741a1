/*
 * Draws the still pictures of the preview: a phone showing the app, a sun and a moon. The phone
 * takes its palette as a prop, so one drawing serves both themes, while sun and moon keep fixed
 * colours.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { baseColors, getSeverityColor, type ThemeColors } from '@/shared/components';

/**
 * Each `top` is also the key of its row, so no two may be equal. Rows are 30 high and start 36
 * apart, and the last ends at 142, above the bar at 150.
 */
const days = [
  { top: 40, severity: 2 },
  { top: 76, severity: 5 },
  { top: 112, severity: 8 },
];

/** The app on a phone. */
export function AppPicture({ colors }: { readonly colors: ThemeColors }) {
  // The frame is drawn last and unfilled, so it covers the edges of what lies inside. Half its
  // stroke of 3 falls outside the rectangle, which is why that starts at 1.5.
  return (
    <Svg width={112} height={190} viewBox="0 0 112 190">
      <Rect x={1.5} y={1.5} width={109} height={187} rx={14} fill={colors.defaultWindowBg} />
      <Path d="M1.5 30V15.5a14 14 0 0 1 14-14h81a14 14 0 0 1 14 14V30z" fill={colors.statusBarBackground} />
      <Rect x={14} y={15} width={46} height={6} rx={3} fill={colors.white} />
      <Circle cx={95} cy={18} r={4} fill={colors.white} />
      {days.map(({ top, severity }) => (
        <G key={top}>
          <Rect x={10} y={top} width={92} height={30} rx={4} fill={colors.defaultBackground} />
          <Circle cx={25} cy={top + 15} r={9} fill={getSeverityColor(severity)} />
          <Rect x={42} y={top + 8} width={50} height={5} rx={2.5} fill={colors.textPrimary} opacity={0.8} />
          <Rect x={42} y={top + 18} width={34} height={4} rx={2} fill={colors.textSecondary} opacity={0.5} />
        </G>
      ))}
      <Rect x={10} y={150} width={92} height={18} rx={4} fill={colors.lightGreen} />
      <Path d="M56 154.5v9M51.5 159h9" stroke={colors.white} strokeWidth={2} strokeLinecap="round" />
      <Rect x={40} y={177} width={32} height={3} rx={1.5} fill={colors.cardBorder} />
      <Rect
        x={1.5}
        y={1.5}
        width={109}
        height={187}
        rx={14}
        fill="none"
        stroke={colors.cardBorder}
        strokeWidth={3}
      />
    </Svg>
  );
}

/**
 * Angles in degrees, from 0 to 330.
 */
const rays = Array.from({ length: 12 }, (_, index) => index * 30);

/** Lies behind the phone, large and pale. */
export function SunPicture() {
  // The viewBox puts the origin in the middle, so one upright ray can simply be rotated about it.
  // Its round end reaches 108 + 5 = 113, within the 115 available.
  return (
    <Svg width={230} height={230} viewBox="-115 -115 230 230">
      <Circle r={72} fill={baseColors.orange} />
      {rays.map((angle) => (
        <Path
          key={angle}
          d="M0 -86V-108"
          transform={`rotate(${angle})`}
          stroke={baseColors.orange}
          strokeWidth={10}
          strokeLinecap="round"
        />
      ))}
    </Svg>
  );
}

/** Grows behind the phone as it turns dark. */
export function MoonPicture() {
  // The first arc goes the long way round the disc, and the second comes back through it to cut
  // the crescent.
  return (
    <Svg width={230} height={230} viewBox="-115 -115 230 230">
      <Path d="M-20 -88A90 90 0 1 0 88 20A72 72 0 0 1 -20 -88Z" fill={baseColors.lightBlue} />
      <Circle cx={62} cy={-70} r={5} fill={baseColors.lightBlue} />
      <Circle cx={96} cy={-36} r={3.5} fill={baseColors.lightBlue} />
      <Circle cx={28} cy={-100} r={3.5} fill={baseColors.lightBlue} />
    </Svg>
  );
}
