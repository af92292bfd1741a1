/*
 * Runs the subscription screen against a test server and checks that a pressed switch changes
 * nothing there until the save, and that the save then adds just that list.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/screens';
import { renderPart } from '@/testing/renderPart';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { SubscriptionSettingsScene } from './SubscriptionSettingsScene';

// These three stay real so that asynchronous work can proceed while the timers stand still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

test('a mailing list is subscribed to alone, and only once that is saved', async () => {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  // Asks the server through the account and not the phone, so the answer is what was saved and not
  // what the screen shows.
  const subscribed = async () => {
    const lists = Object.values(await account.call('coreGetUserEmailSubscriptionsPost', {}));
    return lists.filter(({ status }) => status).map(({ id }) => id);
  };
  const navigation = { isFocused: () => false } as object as ScreenProps['navigation'];
  const route = { key: 'subscriptions', name: 'subscriptions' } as object as ScreenProps['route'];
  await renderPart(
    <Provider store={phone.store}>
      <SubscriptionSettingsScene navigation={navigation} route={route} />
    </Provider>,
  );
  await fireEvent.press(await screen.findByRole('switch', { name: 'Newsletters', checked: false }));
  // The switch has been pressed by now, yet the server still has only the list from the start.
  expect(await subscribed()).toEqual(['reminders']);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: /Save/ })));
  expect(await subscribed()).toEqual(['reminders', 'newsletters']);
});
