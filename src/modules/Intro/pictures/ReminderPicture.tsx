/*
 * Draws a decorative picture of a fixed 160 points in the theme's colours, hidden from screen
 * readers.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';
import { useThemeContext } from '@/shared/components';

/** A ringing bell with a heart on it. */
export function ReminderPicture() {
  const { colors } = useThemeContext();
  // Later shapes cover earlier ones. The bell ends at y = 114 and the circle behind it spans 106
  // to 128, so only its lower part hangs out.
  return (
    <Svg width={160} height={160} viewBox="0 0 160 160" aria-hidden>
      <Circle cx={80} cy={80} r={80} fill={colors.navItemActive} />
      <Circle cx={80} cy={117} r={11} fill={colors.lightGreen} />
      <Path
        d="M80 32a7 7 0 0 1 7 7v2c14 3 23 15 23 30v17c0 7 3 12 8 17 3 4 1 9-4 9H46c-5 0-7-5-4-9 5-5 8-10 8-17V71c0-15 9-27 23-30v-2a7 7 0 0 1 7-7Z"
        fill={colors.buttonBlue}
      />
      <Path
        d="M80 95c-8-6-15-12-15-20a8.3 8.3 0 0 1 15-5 8.3 8.3 0 0 1 15 5c0 8-7 14-15 20Z"
        fill={colors.white}
      />
      <G fill="none" stroke={colors.lightGreen} strokeWidth={5} strokeLinecap="round">
        <Path d="M35 68c1-11 6-21 15-28" />
        <Path d="M125 68c-1-11-6-21-15-28" />
      </G>
    </Svg>
  );
}
