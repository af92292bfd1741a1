/*
 * Runs the whole list screen against an example store and checks what the user sees as well as
 * what is stored. Each test opens the screen through openList, which adds the value Tea and
 * returns helpers for pressing, waiting and choosing from a row's menu. Timers are faked, so
 * delays pass only when a helper moves the clock. The tests cover renaming, deleting, hiding,
 * sorting, applying and a failure to store.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pressBack } from '@/core/navigation/backHandlers';
import type { ScreenProps } from '@/core/navigation/screens';
import { flush } from '@/core/store/getStore';
import { MessageLayers, ThemeProvider, Toast } from '@/shared/components';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { sortFieldsByPostition } from '../display';
import { EditListScene } from './EditListScene';

// Makes flush a mock, which the last test lets fail.
jest.mock('@/core/store/getStore');

const tea17 = { fieldType: 'alleviating_factor', fieldId: 17 } as const;
const tea = { alleviating_factor: [17] };
/**
 * Two records name the value as helpful and one as ineffective. Together they give the 3 that the
 * messages must show, so a count has to look at both fields.
 */
const list = [
  painRecord({ createDate: 1, fields: tea }),
  painRecord({ createDate: 2, fields: tea }),
  painRecord({ createDate: 3, fields: { ineffective_factor: [17] } }),
];

async function openList() {
  const store = exampleStore({ records: diary({ list }) });
  // The records above refer to id 17, so they belong to Tea only if this added value gets that id.
  store.dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'alleviating_factor', fieldName: 'Tea' } });
  store.dispatch({ type: 'FILTER_SET_DATE_RANGE', payload: 'alltime', shouldFilter: true });

  const navigation = {
    isFocused: () => true,
    canGoBack: () => true,
    goBack: jest.fn(),
  } as unknown as ScreenProps['navigation'];
  const route = { key: 'editList', name: 'editList' as const, params: { field: 'alleviating_factor' } };
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <EditListScene navigation={navigation} route={route} />
        <MessageLayers />
      </ThemeProvider>
    </Provider>,
  );
  // Without advanceTimers the pauses between the user's events would wait for a clock that stands
  // still.
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  // Three seconds are more than the menu's delay of 500 ms and the other short pauses on this
  // screen.
  const wait = () => act(() => jest.advanceTimersByTimeAsync(3000));
  // Row 0 is the value that stays on top, so the default of 1 picks the first one below it, which
  // is Tea at the start.
  const choose = async (action: string, row = 1) => {
    await user.press(screen.getAllByRole('button', { name: /^More: / })[row]!);
    await user.press(screen.getByText(action));
    await wait();
  };
  return { store, navigation, user, wait, choose };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('renaming and deleting tell how many entries change, and the results follow', async () => {
  const { store, user, wait, choose } = await openList();
  await choose('Edit');
  await user.type(screen.getByDisplayValue('Tea'), ' with honey', { submitEditing: true });
  await wait();
  expect(screen.getByText(/^There are 3 records associated with Tea,/)).toBeOnTheScreen();
  await user.press(screen.getByText('Continue'));
  await wait();
  expect(screen.getByText('Tea with honey')).toBeOnTheScreen();

  await choose('Delete');
  expect(screen.getByText(/^There are 3 records that will lose/)).toBeOnTheScreen();
  // "Delete" can be on the screen more than once. The message layers are rendered after the scene,
  // so the last match is the button of the dialog.
  await user.press(screen.getAllByText('Delete').at(-1)!);
  await wait();
  expect(screen.queryByText('Tea with honey')).toBeNull();
  // All fields of a record are flattened into one list. An empty list for each of the three shows
  // that the id is gone from both kinds of field.
  const results = store.getState().filter.filteredRecords.map(({ fields }) => Object.values(fields).flat());
  expect(results).toEqual([[], [], []]);
});

test('changes wait until they are applied', async () => {
  const { store, navigation, user } = await openList();
  // The stored list can have gaps, hence the optional access.
  const hidden = () => store.getState().fields.alleviating_factor.filter((item) => item?.flag_update_show);
  await user.press(screen.getByRole('checkbox', { name: /Tea$/ }));
  expect(screen.getByRole('checkbox', { name: /Tea$/ })).not.toBeChecked();
  // The checkbox has changed already, but the store must not know of it before the changes are
  // applied.
  expect(hidden()).toEqual([]);
  await user.press(screen.getByText('Apply changes'));
  expect(hidden()).toMatchObject([{ name: 'Tea', show: 0 }]);
  expect(navigation.goBack).toHaveBeenCalled();
});

test('a screen reader moves a value up and down, and hears its new place', async () => {
  const { store, user } = await openList();
  const firstShown = () => {
    const items = store.getState().fields.alleviating_factor.filter((item) => item && !item.deleted);
    // Index 0 is the value that stays on top, so index 1 is the first that can be moved.
    return sortFieldsByPostition(items).map(({ name }) => name)[1];
  };
  expect(firstShown()).toBe('Tea');
  await user.press(screen.getByText('Sort list'));
  const grip = () => screen.getByLabelText('Move Tea');
  const move = (actionName: string) =>
    fireEvent(grip(), 'accessibilityAction', { nativeEvent: { actionName } });
  // Tea is the first of the movable values, so moving it up leaves it at 1. Twice down brings it
  // to 3 and once up to 2.
  await move('up');
  expect(grip()).toHaveAccessibilityValue({ text: /^1 of / });
  await move('down');
  await move('down');
  await move('up');
  expect(grip()).toHaveAccessibilityValue({ text: /^2 of / });
  // Back only ends the sort mode here. It has to come first, because the button to apply isn't
  // shown while sorting.
  await user.press(screen.getByRole('button', { name: 'Back' }));
  await user.press(screen.getByText('Apply changes'));
  expect(firstShown()).not.toBe('Tea');
});

test('what was typed is applied without its own button, and what is refused keeps the screen open', async () => {
  const { store, navigation, user, wait, choose } = await openList();
  const names = () => store.getState().fields.alleviating_factor.map((item) => item?.name);
  const apply = async () => {
    await user.press(screen.getByText('Apply changes'));
    await wait();
  };
  const newName = screen.getByLabelText(/Add any custom item/);
  // Tea is in the list already, so applying must fail and show the error at the input.
  await user.type(newName, 'Tea');
  await apply();
  expect(screen.getByText('This item already exists in your list')).toBeOnTheScreen();

  await user.type(newName, 'Warm bath');
  await choose('Edit');
  // Two texts are now waiting: the new value in the header and the rename in the row.
  await user.type(screen.getByDisplayValue('Tea'), ' with honey');
  await apply();
  // Cancelling the rename keeps the screen open, but Warm bath has been added by then.
  await user.press(screen.getByText('Cancel'));
  await wait();
  expect(navigation.goBack).not.toHaveBeenCalled();
  // Warm bath now stands above Tea, which has moved from row 1 to row 2. The draft was kept, so
  // the editor opens with the new name and nothing has to be typed again.
  await choose('Edit', 2);
  await apply();
  await user.press(screen.getByText('Continue'));
  await wait();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  // The stored list keeps the order of adding, whatever order the screen shows.
  expect(names().slice(-2)).toEqual(['Tea with honey', 'Warm bath']);
});

test('a new name has 255 letters at most, and one that is longer already stays whole', async () => {
  const { store, navigation, choose } = await openList();
  expect(screen.getByLabelText(/Add any custom item/).props.maxLength).toBe(255);
  // 70 times 4 letters make 280, and trimming the last space leaves 279, which is above the limit
  // of 255.
  const fieldName = 'Tea '.repeat(70).trim();
  await act(() => void store.dispatch({ type: 'EDIT_FIELD', payload: { ...tea17, fieldName } }));
  await choose('Edit');
  const editor = screen.getByDisplayValue(fieldName);
  expect(editor.props.maxLength).toBe(fieldName.length);
  // Nothing was typed, so Back closes the editor and leaves the screen open.
  await act(pressBack);
  expect(screen.queryByDisplayValue(fieldName)).toBeNull();
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test('a deletion that could not be stored is not told as done', async () => {
  // Only the next flush fails. The message must then say so, and the toast must not appear.
  jest.mocked(flush).mockRejectedValueOnce(new Error('disk full'));
  const toast = jest.spyOn(Toast, 'show');
  const { user, wait, choose } = await openList();
  await choose('Delete');
  await user.press(screen.getAllByText('Delete').at(-1)!);
  await wait();
  expect(screen.getByText('Not stored yet')).toBeOnTheScreen();
  expect(toast).not.toHaveBeenCalled();
});
