import { rootNavigation } from '@/core/navigation/rootNavigation';
import { hasScreen } from '@/core/navigation/screens';
import { Api } from '@/core/server/texts';
import { openStorePage } from '@/core/storePage';
import { Alert } from '@/shared/components';

export function updateAppFromStore(): void {
  void openStorePage();
}

export function askForUpdate(): void {
  Alert.alert(
    Api.text('error_app_need_to_be_updated_title'),
    Api.text('error_app_need_to_be_updated_message'),
    [
      { text: Api.text('error_app_need_to_be_updated_close_button'), style: 'cancel' },
      { text: Api.text('error_app_need_to_be_updated_update_button'), onPress: updateAppFromStore },
    ],
  );
}

/** Opens the forced re-login, unless an earlier failure has: what the user types there is left alone. */
export function askForLogin(username: string | undefined): void {
  if (!hasScreen('login143')) return;
  const isOpen = rootNavigation.state()?.routes.some(({ name }) => name === 'errors');
  if (isOpen) return;
  rootNavigation.navigate('errors', { screen: 'login143', params: { username, error143: true } });
}
