/*
 * Presses a card's header twice against a store with the real feed reducer, and checks that the
 * content goes and comes back.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { Text } from '@/shared/components';
import { renderPart } from '@/testing/renderPart';
import { CollapsibleCard } from './CollapsibleCard';
import { FeedReducer } from './reducer';

test('a card folds away for as long as the feed remembers it', async () => {
  jest.useFakeTimers();
  // The user events wait on timers, which stand still under the fake clock unless this moves them.
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const user = userEvent.setup({ advanceTimers: pass });
  const store = createStore(combineReducers({ feed: FeedReducer }));
  await renderPart(
    <Provider store={store}>
      <CollapsibleCard type="MEDICATIONS_CARD" title="Medications">
        <Text>Content</Text>
      </CollapsibleCard>
    </Provider>,
  );
  // `expanded` is the state before the press, so the query also proves that the previous press
  // took effect.
  const press = async (expanded: boolean) => {
    await user.press(screen.getByRole('button', { name: 'Medications', expanded }));
    await pass(400);
  };
  await press(true);
  expect(screen.queryByText('Content')).toBeNull();
  await press(false);
  expect(screen.getByText('Content')).toBeVisible();
  jest.useRealTimers();
});
