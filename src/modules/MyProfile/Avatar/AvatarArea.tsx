/*
 * Draws the top of the profile: a banner, the round picture that overlaps it, an edit button with
 * its menu, and the name and address below. The user comes from the auth state, the name and the
 * picture from the profile state. The hook of the menu supplies the entries, handles the choice
 * and tells when a spinner has to take the place of the picture.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { Profile } from '@/modules/Profile/texts';
import { ApiImage, Icon, Menu, Spinner, Text, useThemeContext } from '@/shared/components';
import { useAvatarMenu } from './useAvatarMenu';

const bannerHeight = 140;
const size = 128;

/** The head of the profile: picture, name and address of whoever is signed in. */
export function AvatarArea() {
  const { colors } = useThemeContext();
  const user = useAppSelector(({ auth }) => auth.user);
  const { name, avatar } = useAppSelector(({ profile }) => profile.content);
  const { items, itemPress, isBusy } = useAvatarMenu();
  // This exit has to stay below the hooks, since React needs the same hooks in each render.
  // Without a user nothing is drawn.
  if (!user) return null;

  // The icon takes part in the layout while the image is positioned absolutely, so a loaded
  // picture covers the icon instead of pushing it aside.
  const picture = () => {
    if (isBusy) return <Spinner />;
    return (
      <>
        {/* It also stands in while the picture loads, and without a network. */}
        <Icon type="MaterialIcons" name="person-outline" size={42} color={colors.textSecondary} />
        {avatar?.url ? (
          <ApiImage source={{ uri: avatar.url }} resizeMode="cover" style={styles.image} />
        ) : null}
      </>
    );
  };
  // The ring has the colour of the area behind it, so it looks like a gap between the picture and
  // the banner.
  const ring = { borderColor: colors.defaultBackground };
  return (
    <View style={[styles.area, { backgroundColor: colors.defaultBackground }]}>
      <Banner />
      <View style={styles.avatar}>
        <View style={[styles.circle, ring, { backgroundColor: colors.disabledBackground }]}>{picture()}</View>
        <View style={styles.corner}>
          <Menu label={Profile.text('avatar_area_menu_label')} items={items} onItemPress={itemPress}>
            <View style={[styles.edit, ring, { backgroundColor: colors.buttonBlue }]}>
              <Icon type="MaterialIcons" name="edit" size={20} color={colors.white} />
            </View>
          </Menu>
        </View>
      </View>
      {name ? (
        <Text headerSmall center numberOfLines={1} style={styles.line}>
          {name}
        </Text>
      ) : null}
      {user.email ? (
        <Text textSecondary center numberOfLines={1} style={styles.line}>
          {user.email}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The drawing is stretched to the width it gets while its height stays at 140. At a width of 800
 * the waves are twice as long as in the view box of 400, but no higher.
 */
function Banner() {
  const { colors } = useThemeContext();
  return (
    <Svg width="100%" height={bannerHeight} viewBox="0 0 400 140" preserveAspectRatio="none" aria-hidden>
      <Rect width={400} height={140} fill={colors.navItemActive} />
      <Path d="M0 70C70 20 140 30 210 70S340 100 400 50V140H0Z" fill={colors.lightBlue} opacity={0.3} />
      <Path d="M0 105C80 130 150 70 240 85S350 125 400 100V140H0Z" fill={colors.blue} opacity={0.45} />
    </Svg>
  );
}

const { edgePadding } = designConstants.paddings;
const radius = designConstants.drawerRadius;
const border = 3;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The circle's width includes its border, so the image measures 128 - 2 * 3 = 122 to fill the
 * inside of the ring. The margin of -90 lifts the picture over the banner, which leaves 128 - 90 =
 * 38 of it below the banner's edge.
 */
const styles = StyleSheet.create({
  area: { paddingBottom: 6, borderTopLeftRadius: radius, borderTopRightRadius: radius, overflow: 'hidden' },
  avatar: { alignSelf: 'center', marginTop: -90, marginBottom: 6 },
  circle: {
    ...centred,
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: border,
    overflow: 'hidden',
  },
  image: { position: 'absolute', width: size - 2 * border, height: size - 2 * border },
  corner: { position: 'absolute', right: 0, bottom: 0 },
  edit: { ...centred, width: 44, height: 44, borderRadius: 22, borderWidth: border },
  line: { marginHorizontal: edgePadding, marginTop: 2 },
});
