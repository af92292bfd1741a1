/*
 * Shows three cards of the feed on the theme's window background. They get no props here, so what
 * they show doesn't come from this panel.
 */
import { View } from 'react-native';
import { MedicationsCard } from '@/modules/Feed/ProfileCards/MedicationsCard';
import { PainConditionsCard } from '@/modules/Feed/ProfileCards/PainConditionsCard';
import { RecentRecordsCard } from '@/modules/Feed/RecentRecordsCard/RecentRecordsCard';
import { useThemeContext } from '@/shared/components';

export function CardsPanel() {
  const { colors } = useThemeContext();
  return (
    <View style={{ padding: 5, backgroundColor: colors.defaultWindowBg }}>
      <RecentRecordsCard />
      <PainConditionsCard />
      <MedicationsCard />
    </View>
  );
}
