import { rootNavigation } from './rootNavigation';
import type { ScreenProps } from './screens';

/** Goes back once the server has answered, unless the user has gone elsewhere in the meantime. */
export function leaveScreen(navigation: ScreenProps['navigation']): void {
  if (navigation.isFocused()) rootNavigation.goBack({ navigation });
}
