import './store';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getStore } from '@/core/store/getStore';
import { RootErrorBoundary } from './RootErrorBoundary';

it('offers a restart, and after a second failure a way past what the screens stumble over', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const store = await getStore();
  store.dispatch({ type: 'PAIN_GUIDE_INTRODUCED' });
  store.dispatch({ type: 'SET_DISPLAY_NAME', payload: 'Ada' });
  store.dispatch({ type: 'SAVE_MY_PROFILE' });
  function Screens() {
    const { feed, profile } = store.getState();
    if (feed.pain_guide_introduced) throw new TypeError('A card failed');
    return <Text>{profile.content.name}</Text>;
  }
  await render(
    <RootErrorBoundary>
      <Screens />
    </RootErrorBoundary>,
  );
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const restart = await screen.findByText('Restart');
  expect(screen.queryByText('Reset and restart')).toBeNull();
  await user.press(restart);
  await user.press(await screen.findByText('Reset and restart'));
  expect(await screen.findByText('Ada')).toBeTruthy();
});
