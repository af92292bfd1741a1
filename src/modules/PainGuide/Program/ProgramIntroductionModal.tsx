/*
 * Asks the user to read a short introduction before a module is used, and offers to continue or to
 * leave. It holds no state: both buttons only call the owner, whose `visible` decides when the
 * panel goes.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Button, Icon, Text, useThemeContext } from '@/shared/components';
import { IntroductionPanel } from '../IntroductionPanel';
import { PainGuide } from '../texts';

interface Props {
  readonly visible: boolean;
  readonly onContinuePress: () => void;
  readonly onDismissPress: () => void;
}

export function ProgramIntroductionModal({ visible, onContinuePress, onDismissPress }: Props) {
  const { colors } = useThemeContext();
  // Used twice: as the label of the layer and as the visible heading.
  const title = PainGuide.text('pain_guide_introduction_title');
  // `as const` keeps the points as the literals 1, 2 and 3, so each text key has an exact type,
  // such as `pain_guide_introduction_point1`. A fourth point needs its number here and a text of
  // its own.
  return (
    <IntroductionPanel
      visible={visible}
      label={title}
      backdropColor="#000000cc"
      maxWidth={designConstants.maxFormWidth}
    >
      <Text large bold role="heading">
        {title}
      </Text>
      <Text>{PainGuide.text('pain_guide_introduction_text')}</Text>
      {([1, 2, 3] as const).map((point) => (
        <View key={point} style={styles.point}>
          <Icon name="checkbox-marked-circle" color={colors.lightGreen} />
          <Text style={styles.pointText}>{PainGuide.text(`pain_guide_introduction_point${point}`)}</Text>
        </View>
      ))}
      <Button
        primary
        text={PainGuide.text('pain_guide_introduction_continue_button')}
        onPress={onContinuePress}
        style={styles.button}
      />
      <Button
        outlined
        noBorder
        text={PainGuide.text('pain_guide_introduction_dismiss_button')}
        onPress={onDismissPress}
        style={styles.button}
      />
    </IntroductionPanel>
  );
}

/**
 * `flex: 1` makes a long point wrap beside its icon instead of running out of the panel.
 */
const styles = StyleSheet.create({
  point: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  pointText: { flex: 1 },
  button: { minHeight: 44 },
});
