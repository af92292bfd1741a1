/*
 * Draws a link that opens the screen for customizing the home screen and tells that screen it was
 * opened from 'main'. The press handler needs nothing from the component, so it stands outside and
 * stays the same function however often the footer is drawn.
 */
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { Settings } from '@/modules/Settings/texts';
import { Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';

function customize(): void {
  rootNavigation.navigate('common', { screen: 'customizeHomeScreen', params: { from: 'main' } });
}

export function FeedListFooter() {
  const { colors } = useThemeContext();
  return (
    <TouchableNative onPress={customize} style={[styles.link, { backgroundColor: colors.cardContainer }]}>
      <Icon type="MaterialIcons" name="edit-road" size={16} color={colors.buttonBlue} />
      <Text medium blue fontWeight="500" style={styles.text}>
        {Settings.text('customize_home_screen_title')}
      </Text>
    </TouchableNative>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', marginTop: 5, padding: 16 },
  text: { flexShrink: 1, marginLeft: 8 },
});
