/*
 * Draws two sample cards on the theme's window colour, a collapsible one for medications and a
 * plain one for pain intensity. Neither is given a press handler here, and the panel keeps no
 * state of its own.
 */
import { View } from 'react-native';
import { CardItemWide, Text } from '../../../shared/components';
import { phrase } from '../../../shared/components/phrase';
import { useThemeContext } from '../../../shared/components/theme';

export function CardsPanel() {
  const { colors } = useThemeContext();
  return (
    <View style={{ padding: 5, backgroundColor: colors.defaultWindowBg }}>
      <CardItemWide
        isCollapsible
        type="MEDICATIONS_CARD"
        title={phrase('Medications')}
        bottomButton={phrase('Add New')}
      >
        <Text>{phrase('medications_question')}</Text>
      </CardItemWide>
      <CardItemWide title={phrase('Pain Intensity')} bottomButton={phrase('More')}>
        <Text>{phrase('type_of_pain_question')}</Text>
      </CardItemWide>
    </View>
  );
}
