/*
 * Draws the pictures of the forms: a row with the logo and the app's name, and a glyph on a round
 * disc. The fixed layout sits in `styles`, while what depends on the props or the theme is
 * computed at each render.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon, Text, useThemeContext } from '@/shared/components';
import { Auth } from '../texts';

// eslint-disable-next-line @typescript-eslint/no-require-imports
const logo: ImageSourcePropType = require('../../../../assets/icon.png');

export function LogoHeader() {
  return (
    <View style={styles.logoRow}>
      <Image aria-hidden source={logo} style={styles.logo} />
      <Text headerMedium fontWeight="500">
        {Auth.text('login_header_app_name')}
      </Text>
    </View>
  );
}

/** The picture above a step: a glyph on a disc. */
export function Illustration({ glyph, size = 100 }: { readonly glyph: string; readonly size?: number }) {
  const { colors } = useThemeContext();
  // Half the side as the radius turns the square into a circle: size 120 gives a radius of 60 and
  // a glyph of 66.
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.navItemActive };
  return (
    <View style={[styles.disc, disc]}>
      <Icon name={glyph} size={Math.round(size * 0.55)} color={colors.buttonBlue} />
    </View>
  );
}

const styles = StyleSheet.create({
  logoRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginVertical: 12,
  },
  logo: { width: 48, height: 48, borderRadius: 10 },
  disc: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});
