/*
 * Drives the error boundary with a screen that throws as long as a flag in the feed is set. The
 * store is first given that flag, a profile name and a note begun in the editor. A mere restart
 * meets the same flag and fails again, which brings up the reset.
 */
import './store';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getStore } from '@/core/store/getStore';
import { selectFacts } from '@/modules/Profile/selectors';
import { emptyPainRecord } from '@/modules/Records/actions';
import { RootErrorBoundary } from './RootErrorBoundary';

it('offers a restart, and after a second failure a way past what the screens stumble over', async () => {
  // React logs caught render errors here, and these are expected.
  jest.spyOn(console, 'error').mockImplementation();
  const store = await getStore();
  store.dispatch({ type: 'PAIN_GUIDE_INTRODUCED' });
  store.dispatch({ type: 'SET_DISPLAY_NAME', payload: 'Ada' });
  store.dispatch({ type: 'SAVE_MY_PROFILE' });
  await store.dispatch(emptyPainRecord());
  store.dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'record' });
  store.dispatch({ type: 'SET_NOTE', payload: 'Begun' });
  function Screens() {
    const state = store.getState();
    // Reads the state afresh at each render, so it recovers once the reset has set the feed aside.
    if (state.feed.pain_guide_introduced) throw new TypeError('A card failed');
    return <Text>{selectFacts(state).name}</Text>;
  }
  await render(
    <RootErrorBoundary>
      <Screens />
    </RootErrorBoundary>,
  );
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const restart = await screen.findByText('Restart');
  // On the first failure restartedAt is still -Infinity, so the time since then isn't below the
  // limit. The next failure follows the restart within five minutes and counts as repeated.
  expect(screen.queryByText('Reset and restart')).toBeNull();
  await user.press(restart);
  await user.press(await screen.findByText('Reset and restart'));
  expect(await screen.findByText('Ada')).toBeTruthy();
  // Its editor might have led straight back to the failure.
  expect(store.getState().records).toMatchObject({ begun: {}, list: [{ note: 'Begun' }] });
});
