/*
 * Draws a small fixed picture in the theme's white alone, so it needs a darker background.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { useThemeContext } from '@/shared/components';

/** A shield with a lock: what the diary holds stays with its owner. */
export function SecurityBadge() {
  const { colors } = useThemeContext();
  // The shackle ends at y = 17, under the body that starts at 16, so no gap shows between them.
  return (
    <Svg width={32} height={36} viewBox="0 0 32 36" aria-hidden>
      <Path
        d="M16 2L29 6.5V17C29 25 23.5 31 16 34C8.5 31 3 25 3 17V6.5Z"
        fill="none"
        stroke={colors.white}
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
      <Path d="M12 17V13.5a4 4 0 0 1 8 0V17" fill="none" stroke={colors.white} strokeWidth={2.5} />
      <Rect x={9.5} y={16} width={13} height={9.5} rx={2} fill={colors.white} />
    </Svg>
  );
}
