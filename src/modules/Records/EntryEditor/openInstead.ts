import { StackActions } from '@react-navigation/native';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackStartRecordCreation } from '@/core/reporting/tracking';

export type NextEditor = 'createRecord' | 'createReflection';

/** Puts another editor in this one's place: leaving it leads to where this one was opened. */
export function openInstead(navigation: ScreenProps['navigation'], screen: NextEditor): void {
  trackStartRecordCreation(screen === 'createRecord' ? 'PainRecord' : 'DailyReflection');
  const isNeighbour = navigation.getState()?.routeNames.includes(screen);
  navigation.dispatch(
    isNeighbour ? StackActions.replace(screen) : StackActions.replace('common', { screen }),
  );
}
