import { View } from 'react-native';
import { CardItemWide, Text, useThemeContext } from '@/shared/components';
import { CollapsibleCard } from '@/modules/Feed/CollapsibleCard';
import { phrase } from '@/core/catalogs/phrase';

export function CardsPanel() {
  const { colors } = useThemeContext();
  return (
    <View style={{ padding: 5, backgroundColor: colors.defaultWindowBg }}>
      <CollapsibleCard type="MEDICATIONS_CARD" title={phrase('Medications')} bottomButton={phrase('Add New')}>
        <Text>{phrase('medications_question')}</Text>
      </CollapsibleCard>
      <CardItemWide title={phrase('Pain Intensity')} bottomButton={phrase('More')}>
        <Text>{phrase('type_of_pain_question')}</Text>
      </CardItemWide>
    </View>
  );
}
