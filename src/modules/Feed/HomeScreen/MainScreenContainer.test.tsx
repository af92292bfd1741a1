import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { withExtraArgument } from 'redux-thunk';
import { registerScreens } from '@/core/navigation/screens';
import { ThemeProvider } from '@/shared/components';
import { painRecord } from '@/testing/exampleRecords';
import { MainScreenContainer } from './MainScreenContainer';

const dragHint = 'Drag this slider';
const reflectionButton = '＋ Add daily reflection';
const user = { user_id: 1 };

beforeEach(() => jest.useFakeTimers());

test.each([
  ['a newcomer', { user: null, synced: false, list: [] }, [dragHint]],
  ['a user whose records may still come', { user, synced: false, list: [] }, []],
  ['a user who has none on the server either', { user, synced: true, list: [] }, [dragHint]],
  ['a user with records', { user: null, synced: false, list: [painRecord()] }, [reflectionButton]],
])('%s is shown what helps now', async (_case, { user, synced, list }, expected) => {
  registerScreens({ createReflection: () => null });
  const state = {
    auth: { user },
    intro: { notificationsViewed: true },
    records: { list, current: {} },
    settings: {},
    sync: { synced_first_time: synced },
  };
  const services = { now: () => 0, random: () => 0, sync: () => () => undefined };
  const store = createStore((current = state) => current, applyMiddleware(withExtraArgument(services)));
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <MainScreenContainer />
      </ThemeProvider>
    </Provider>,
  );
  const shown = [dragHint, reflectionButton].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(expected);
});
