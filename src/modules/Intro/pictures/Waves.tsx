import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useThemeContext } from '@/shared/components';

/** The sun coming up over a calm sea, as wide as the window. Below it the sea goes on in `darkBlue`. */
export function Waves() {
  const { colors } = useThemeContext();
  const { width, height, fontScale } = useWindowDimensions();
  // A low screen, or one with large letters, needs its room for what stands above the sea.
  const band = Math.round(height * (height / fontScale < 700 ? 0.12 : 0.2));
  return (
    <View aria-hidden style={[styles.band, { height: band }]}>
      <View style={styles.sun}>
        <Svg width={band * 1.5} height={band} viewBox="0 0 150 100">
          <Circle cx={75} cy={62} r={60} fill={colors.orange} opacity={0.07} />
          <Circle cx={75} cy={62} r={45} fill={colors.orange} opacity={0.12} />
          <Circle cx={75} cy={62} r={30} fill={colors.orange} opacity={0.85} />
        </Svg>
      </View>
      <View style={styles.sea}>
        <Svg width={width + 1} height={band} viewBox="0 0 400 100" preserveAspectRatio="none">
          <Path d="M0 58C50 44 100 44 160 56S290 72 400 50V100H0Z" fill={colors.navItemActive} />
          <Path d="M0 66C60 80 130 80 200 68S330 56 400 70V100H0Z" fill={colors.lightBlue} />
          <Path d="M0 84C60 70 120 70 190 80S320 92 400 78V100H0Z" fill={colors.buttonBlue} />
          <Path d="M0 92C70 98 130 98 210 91S340 86 400 93V100H0Z" fill={colors.darkBlue} />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { overflow: 'hidden', pointerEvents: 'none' },
  sun: { position: 'absolute', right: '6%', bottom: 0 },
  // One point lower, so that no line of the page shows between the waves and what follows.
  sea: { position: 'absolute', left: 0, bottom: -1 },
});
