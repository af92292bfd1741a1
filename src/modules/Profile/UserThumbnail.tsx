/*
 * Draws the profile picture from the store in a small circle, with an icon or a spinner lying
 * beneath the image. The icon stands in when there is no url or the image reported an error, and
 * the spinner needs a url with neither flag set.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { ApiImage, Icon, useThemeContext } from '@/shared/components';

/** The user's picture, or a person's outline. */
export function UserThumbnail() {
  const { colors } = useThemeContext();
  const avatar = useAppSelector(({ profile }) => profile.content.avatar);
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  const [shown, setShown] = useState(avatar);
  // Setting state while rendering makes React render again at once, before the children, so an old
  // failure isn't drawn over a new avatar. The comparison ends the loop: on the second pass both
  // are the same object.
  if (avatar !== shown) {
    setShown(avatar);
    setFailed(false);
  }

  const uri = avatar?.url;
  return (
    <View style={[styles.circle, { backgroundColor: colors.disabledBackground }]}>
      {uri && !loaded && !failed && <ActivityIndicator size="small" style={styles.centred} />}
      {(!uri || failed) && (
        <Icon
          type="MaterialIcons"
          name="person-outline"
          size={20}
          color={colors.textSecondary}
          style={styles.centred}
        />
      )}
      {uri && (
        <ApiImage
          source={{ uri }}
          resizeMode="cover"
          onLoadEnd={() => setLoaded(true)}
          onError={() => setFailed(true)}
          style={styles.image}
        />
      )}
    </View>
  );
}

/**
 * Half of it is the radius: 32 gives 16, a full circle.
 */
const size = 32;

const styles = StyleSheet.create({
  circle: { width: size, height: size, borderRadius: size / 2, overflow: 'hidden' },
  centred: { position: 'absolute', width: size, height: size },
  image: { width: size, height: size, borderRadius: size / 2 },
});
