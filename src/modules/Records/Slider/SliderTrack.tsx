import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';
import { getSeverityColor, type SeverityMode, useThemeContext } from '@/shared/components';

const height = 15;
const radius = 5;
const lines = Array.from({ length: 10 }, (_, index) => index + 1);

/** The colour scale under the thumbs. */
export const SliderTrack = memo(function SliderTrack({ mode }: { readonly mode?: SeverityMode }) {
  const { colors } = useThemeContext();
  const gradient = useId().replace(/\W/g, '');
  return (
    <>
      <View aria-hidden style={styles.scale}>
        {/* The picture is stretched: Android would keep a shape's width in percent when a tablet is turned. */}
        <Svg width="100%" height={height} viewBox="0 0 100 100" preserveAspectRatio="none">
          <LinearGradient id={gradient}>
            {[0, 5, 10].map((value) => (
              <Stop key={value} offset={value / 10} stopColor={getSeverityColor(value, mode)} />
            ))}
          </LinearGradient>
          <Rect width={100} height={100} fill={`url(#${gradient})`} />
        </Svg>
      </View>
      {lines.map((line) => (
        <View
          key={line}
          style={[styles.line, { left: `${(line * 100) / 11}%`, backgroundColor: colors.black }]}
        />
      ))}
    </>
  );
});

interface MaskProps {
  readonly side: 'left' | 'right';
  readonly width: number;
}

/** Greys out the part of the scale that lies beside a chosen range. */
export function TrackMask({ side, width }: MaskProps) {
  const { colors } = useThemeContext();
  return <View style={[styles.mask, { [side]: 0, width, backgroundColor: colors.gray }]} />;
}

const styles = StyleSheet.create({
  scale: { borderRadius: radius, overflow: 'hidden' },
  line: { position: 'absolute', width: 1, height: 14, opacity: 0.05 },
  mask: { position: 'absolute', height, borderRadius: radius },
});
