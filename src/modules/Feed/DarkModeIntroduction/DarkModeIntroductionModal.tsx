/*
 * Shows a card that fades between the light and the dark palette while the user picks a theme. One
 * animated value drives the preview and the colours around it, so they change in step. Each button
 * sets its theme and then turns the introduction off in the settings.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch } from '@/core/store/hooks';
import { setDarkModeIntroductionShow } from '@/modules/Settings/actions';
import {
  Button,
  darkPalette,
  lightPalette,
  ModalLayer,
  Text,
  type ThemeName,
  useThemeContext,
} from '@/shared/components';
import { Feed } from '../texts';
import { Preview } from './Preview';
import { usePreviewCycle } from './usePreviewCycle';

/**
 * The shared Text has to be wrapped before its style can take an interpolated colour.
 */
const AnimatedText = Animated.createAnimatedComponent(Text);

/** Presents the dark theme to users of older versions. Only a choice closes it. */
export function DarkModeIntroductionModal() {
  const dispatch = useAppDispatch();
  const { setColorTheme } = useThemeContext();
  // Rests at 0 for two seconds, then loops: one second to dark, five seconds of rest, one second
  // back and five more of rest, 12 seconds a round.
  const darkness = usePreviewCycle();

  // The card shows both themes itself, so it looks the same in either.
  const colorOf = (role: keyof typeof lightPalette) =>
    darkness.interpolate({ inputRange: [0, 1], outputRange: [lightPalette[role], darkPalette[role]] });
  // Fills the first choice, frames the second and colours the labels of the last two.
  const accent = colorOf('buttonBlue');

  // Returns the handler for a press, so calling it in the markup changes nothing yet. Null stands
  // for following the system instead of a fixed theme.
  const choose = (theme: ThemeName | null) => () => {
    setColorTheme(theme);
    dispatch(setDarkModeIntroductionShow(false));
  };
  // Serves both as the heading and as the label of the modal.
  const title = Feed.text('dark_mode_introduction_title');
  return (
    <ModalLayer visible label={title} style={styles.layer}>
      <Animated.ScrollView
        style={[styles.card, { backgroundColor: colorOf('defaultBackground') }]}
        contentContainerStyle={styles.content}
      >
        <Preview darkness={darkness} />
        <AnimatedText role="heading" style={[styles.title, { color: colorOf('textPrimary') }]}>
          {title}
        </AnimatedText>
        <AnimatedText center style={{ color: colorOf('textSecondary') }}>
          {Feed.text('dark_mode_introduction_subtitle')}
        </AnimatedText>
        <Animated.View style={[styles.choice, { borderColor: accent, backgroundColor: accent }]}>
          <Button
            primary
            text={Feed.text('dark_mode_introduction_dark_mode_button')}
            onPress={choose('dark')}
            style={styles.bare}
          />
        </Animated.View>
        <Animated.View style={[styles.choice, { borderColor: accent }]}>
          <Button onPress={choose('light')} style={styles.bare}>
            <AnimatedText medium fontWeight="500" style={{ color: accent }}>
              {Feed.text('dark_mode_introduction_light_mode_button')}
            </AnimatedText>
          </Button>
        </Animated.View>
        <View style={styles.deviceChoice}>
          <Button onPress={choose(null)} style={styles.bare}>
            <AnimatedText medium fontWeight="500" style={{ color: accent }}>
              {Feed.text('dark_mode_introduction_system_mode_button')}
            </AnimatedText>
          </Button>
        </View>
      </Animated.ScrollView>
    </ModalLayer>
  );
}

const { fontSizes, paddings } = designConstants;

/**
 * `bare` strips the buttons of their own border and fill, so that the animated ones of the wrapper
 * show through. Without `flexGrow: 0` the scroll view would stretch over the height of the layer
 * instead of fitting its content.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'center', alignItems: 'center', padding: paddings.edgePadding },
  card: { flexGrow: 0, width: '100%', maxWidth: 400, borderRadius: 8, overflow: 'hidden' },
  content: { padding: paddings.edgePadding },
  title: {
    marginTop: 10,
    marginBottom: 10,
    fontSize: fontSizes.headerSmall,
    fontWeight: '500',
    textAlign: 'center',
  },
  choice: { marginTop: 20, borderWidth: 1, borderRadius: 4 },
  deviceChoice: { marginTop: 10 },
  bare: { minHeight: 42, borderColor: 'transparent', backgroundColor: 'transparent' },
});
