import { useEffect, useState } from 'react';
import Svg, { Path } from 'react-native-svg';
import { useThemeContext } from '../theme';
import { useMovingValue } from './useMovingValue';

/** Points down to what can be opened, and up once it is open. */
export function Chevron({ expanded }: { readonly expanded: boolean }) {
  const { colors } = useThemeContext();
  const target = expanded ? 1 : 11;
  const position = useMovingValue(target, 300);
  const [tip, setTip] = useState(target);
  useEffect(() => {
    const listener = position.addListener(({ value }) => setTip(value));
    return () => position.removeListener(listener);
  }, [position]);
  return (
    // The view follows the tip, so that the arrow is centred in both directions.
    <Svg width={14} height={14} viewBox={`-1 ${(tip - 6) / 2 - 1} 14 14`} aria-hidden>
      <Path
        d={`M0 6L6 ${tip}L12 6`}
        fill="none"
        stroke={colors.textSecondary}
        strokeWidth={2}
        strokeLinejoin="miter"
        strokeLinecap="round"
      />
    </Svg>
  );
}
