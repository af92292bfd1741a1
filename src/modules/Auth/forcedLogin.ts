import { rootNavigation } from '@/core/navigation/rootNavigation';

/**
 * Opens the log-in for a user whom the server has logged out, unless an earlier failure has: what the user types
 * there is left alone.
 */
export function askForLogin(username: string | undefined): void {
  const isOpen = rootNavigation.state()?.routes.some(({ name }) => name === 'errors');
  if (isOpen) return;
  rootNavigation.navigate('errors', { screen: 'login143', params: { username, error143: true } });
}
