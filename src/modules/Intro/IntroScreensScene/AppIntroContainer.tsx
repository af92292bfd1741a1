/*
 * Draws the welcome page, with a greeting and the ways on: learning more, starting with a first
 * record, logging in or reading the agreement. Each handler pairs a tracking event with a callback
 * from the scene, which does the navigating and dispatching.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { trackIntroScreen } from '@/core/reporting/tracking';
import { Button, Icon, Text, TextTooltip, useThemeContext } from '@/shared/components';
import { Logo } from '../pictures/Logo';
import { SecurityBadge } from '../pictures/SecurityBadge';
import { Intro } from '../texts';
import { IntroPage } from './IntroPage';

interface Props {
  readonly onLearnPressed: () => void;
  /**
   * Starting also accepts the agreement: IntroScreensScene dispatches that acceptance behind this
   * callback.
   */
  readonly onSkipOrDone: () => void;
  readonly onLoginPressed: () => void;
  readonly onOpenEula: () => void;
}

export function AppIntroContainer({ onLearnPressed, onSkipOrDone, onLoginPressed, onOpenEula }: Props) {
  const { colors } = useThemeContext();
  // Below 360 the logo shrinks from 72 to 56 and the title to its narrow size: a width of 359 is
  // narrow, 360 is not. The hook renders again when the window changes.
  const isNarrow = useWindowDimensions().width < 360;
  // Later styles win, so the narrow size replaces the base one; a false entry is ignored. The
  // outer and the nested text both take this list, to stay the same size.
  const title = [styles.title, isNarrow && styles.narrowTitle];
  const openEula = () => {
    trackIntroScreen('first_screen_eula_button');
    onOpenEula();
  };
  const learn = () => {
    trackIntroScreen('first_screen_learn_button');
    onLearnPressed();
  };
  // The callback runs before the event here, unlike in the other handlers. The scene dispatches
  // the acceptance before its first await, so that has happened when the event is sent.
  const start = () => {
    onSkipOrDone();
    trackIntroScreen('first_screen_add_record_button');
  };
  const logIn = () => {
    trackIntroScreen('first_screen_login_button');
    onLoginPressed();
  };
  // The log-in phrase gets a line break before its placeholder, so "Registered? {0}" would put the
  // touchable words on a line of their own.
  return (
    <IntroPage foot={<SecurityBadge />} onOpenEula={openEula}>
      <View style={styles.greeting}>
        <Logo size={isNarrow ? 56 : 72} />
        <Text role="heading" maxFontSizeMultiplier={1.1} style={title}>
          {Intro.text('intro_component_welcome_to_label')}
          {'\n'}
          <Text bold maxFontSizeMultiplier={1.1} style={title}>
            {Intro.text('intro_component_brv_label')}
          </Text>
        </Text>
      </View>
      <Button outlined tag="learn" onPress={learn} style={styles.button}>
        <Text blue large style={styles.label}>
          {Intro.text('intro_component_learn_button')}
        </Text>
        <Icon name="chevron-right" color={colors.buttonBlue} />
      </Button>
      <Button primary tag="add_first_record" onPress={start} style={styles.button}>
        <Text white large style={styles.label}>
          {Intro.text('intro_component_add_first_record_button')}
        </Text>
        <Icon name="chevron-right" color={colors.white} />
      </Button>

      <TextTooltip
        secondaryText={phrase('already_registered').replace('{0}', '\n{0}')}
        touchableText={phrase('Log In')}
        onPress={logIn}
      />
    </IntroPage>
  );
}

/**
 * The label takes the free width of a button, which pushes the chevron to its far edge.
 */
const styles = StyleSheet.create({
  greeting: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginBottom: 32,
  },
  title: { flexShrink: 1, fontSize: 32, lineHeight: 40 },
  narrowTitle: { fontSize: 26, lineHeight: 32 },
  button: { width: '100%', maxWidth: 360, minHeight: 68, marginBottom: 16 },
  label: { flex: 1 },
});
