/*
 * Draws the learn page: a heading, three points with a check mark each, and a start button at the
 * foot. Both the start button and the agreement link report an event and then hand over to the
 * scene's callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { trackIntroScreen } from '@/core/reporting/tracking';
import { Button, Icon, Text, useThemeContext } from '@/shared/components';
import { Intro } from '../texts';
import { IntroPage } from './IntroPage';

interface Props {
  /**
   * The scene shares this callback with the welcome page, so starting from here accepts the
   * agreement too.
   */
  readonly onSkipOrDone: () => void;
  readonly onOpenEula: () => void;
}

/**
 * Each number selects three texts: 2 reads the keys ending in point_2_title, point_2_bold and
 * point_2_text. The literal type keeps those built keys checked by the compiler.
 */
const points = [1, 2, 3] as const;

export function AppIntroLearnContainer({ onSkipOrDone, onOpenEula }: Props) {
  const { colors } = useThemeContext();
  const openEula = () => {
    trackIntroScreen('feature_showcase_eula_button');
    onOpenEula();
  };
  const start = () => {
    trackIntroScreen('feature_showcase_add_record');
    onSkipOrDone();
  };
  // Built apart from the points because it goes to IntroPage as the foot, which stands outside the
  // content area and over the agreement notice.
  const startButton = (
    <Button
      primary
      text={Intro.text('intro_learn_component_add_first_record_button')}
      onPress={start}
      style={styles.button}
    />
  );
  // The bold words of a point are a text of their own, set into its title by formatString, so a
  // translation can place them where its grammar wants them.
  return (
    <IntroPage foot={startButton} onOpenEula={openEula}>
      <Text role="heading" headerMedium bold center style={styles.heading}>
        {Intro.text('intro_learn_component_journey_starts_label')}
      </Text>
      <View style={styles.points}>
        {points.map((point) => (
          <View key={point} style={styles.point}>
            <Icon name="check-circle" size={32} color={colors.lightGreen} />
            <View style={styles.texts}>
              <Text large>
                {Intro.formatString(
                  Intro.text(`intro_learn_component_point_${point}_title`),
                  <Text key="bold" large bold>
                    {Intro.text(`intro_learn_component_point_${point}_bold`)}
                  </Text>,
                )}
              </Text>
              <Text medium textSecondary>
                {Intro.text(`intro_learn_component_point_${point}_text`)}
              </Text>
            </View>
          </View>
        ))}
      </View>
    </IntroPage>
  );
}

const styles = StyleSheet.create({
  heading: { maxWidth: 360, marginBottom: 24 },
  points: { width: '100%', maxWidth: 320, gap: 20 },
  point: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 4 },
  button: { width: '100%', maxWidth: 380, minHeight: 48 },
});
