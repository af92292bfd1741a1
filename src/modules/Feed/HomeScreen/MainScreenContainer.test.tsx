/*
 * Renders the whole home screen on an example store whose sync does nothing, so what appears
 * depends on the given state alone. The table checks which of two texts each kind of user sees,
 * and the last test that the slider works again after a logout.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AuthUser } from '@/modules/Auth/model';
import { ThemeProvider } from '@/shared/components';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { MainScreenContainer } from './MainScreenContainer';

const dragHint = 'Drag this slider';
const recordsCard = 'Recent Records';
const user = { user_id: 1 } as AuthUser;

beforeEach(() => jest.useFakeTimers());

// The third column lists the texts expected on the screen. An empty list means that neither the
// slider's hint nor the records card may appear.
test.each([
  ['a newcomer', { user: null, synced: false, list: [] }, [dragHint]],
  ['a user whose records may still come', { user, synced: false, list: [] }, []],
  ['a user who has none on the server either', { user, synced: true, list: [] }, [dragHint]],
  ['a user with records', { user: null, synced: false, list: [painRecord()] }, [recordsCard]],
])('%s is shown what helps now', async (_case, { user, synced, list }, expected) => {
  const store = exampleStore(
    {
      auth: { user },
      intro: { notificationsViewed: true },
      records: diary({ list }),
      sync: { synced_first_time: synced },
    },
    { sync: () => async () => undefined },
  );
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <MainScreenContainer />
      </ThemeProvider>
    </Provider>,
  );
  // The filter keeps the order of this array, so an expected list has to follow it too.
  const shown = [dragHint, recordsCard].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(expected);
});

test('after a logout the slider still sets the pain of the next record', async () => {
  const store = exampleStore({ auth: { user } }, { sync: () => async () => undefined });
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <MainScreenContainer />
      </ThemeProvider>
    </Provider>,
  );
  await act(async () => store.dispatch({ type: 'LOGOUT' }));
  const slider = screen.getByRole('slider');
  // The accessibility action moves the slider one step without imitating a drag. From an unset
  // severity that step gives 1, which can be read only if a current record exists again.
  await fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(store.getState().records.current.record?.severity).toBe(1);
});
