import { StackActions } from '@react-navigation/native';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackStartRecordCreation } from '@/core/reporting/tracking';

export type NextScreen = 'createRecord' | 'createReflection' | 'notifications';

/**
 * Puts another screen in the editor's place: leaving it leads to where the editor was opened. One that is open below
 * comes back instead.
 */
export function openInstead(navigation: ScreenProps['navigation'], screen: NextScreen): void {
  if (screen !== 'notifications')
    trackStartRecordCreation(screen === 'createRecord' ? 'PainRecord' : 'DailyReflection');
  const isNeighbour = navigation.getState()?.routeNames.includes(screen);
  navigation.dispatch(isNeighbour ? StackActions.popTo(screen) : StackActions.replace('common', { screen }));
}
