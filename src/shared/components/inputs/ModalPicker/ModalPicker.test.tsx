/*
 * Checks when a choice reaches the owner of a ModalPicker relative to the closing of its list, and
 * how a ListActionSheet that stays open treats quick repeated presses. The picker tests open the
 * list through `openPicker`, whose returned array goes on filling as rows are pressed, and then
 * run the fake timers so that the list can go. Each recorded text joins the id with whether the
 * header was still on the screen at that moment.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { renderPart } from '@/testing/renderPart';
import { ListActionSheet } from '../../layers/ListActionSheet';
import { Text } from '../../text/Text';
import { ModalPicker } from './ModalPicker';

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  // Pending timers have to run while the fake clock is still in place, since they would never fire
  // once the real one is back.
  await act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const fade = () => act(() => jest.runAllTimers());

/** Notes each choice together with whether the list was still there. */
async function openPicker(props: Partial<ComponentProps<typeof ModalPicker>>) {
  const choices: string[] = [];
  const onSelect = (id: string | number) =>
    choices.push(`${id} ${screen.queryByText('Brands') ? 'over' : 'after'} the list`);
  await renderPart(
    <ModalPicker
      placeholder="Choose"
      headerText="Brands"
      cancelButtonText="Close"
      {...props}
      onSelect={onSelect}
    >
      <Text id="a">Aspirin</Text>
      <Text id="b">Brufen</Text>
    </ModalPicker>,
  );
  await user.press(screen.getByText('Choose'));
  return choices;
}

test('the first choice arrives once, after the list has gone', async () => {
  const choices = await openPicker({});
  await user.press(screen.getByText('Brufen'));
  expect(choices).toEqual([]);
  // This press comes while the list is still fading out, and must neither replace the waiting `b`
  // nor add a second choice.
  await fireEvent.press(screen.getByText('Aspirin'));
  await fade();
  expect(choices).toEqual(['b after the list']);

  // Leaving a reopened list by its button must report nothing, which also shows that the id handed
  // over before was not kept.
  await user.press(screen.getByText('Choose'));
  await user.press(screen.getByText('Close'));
  await fade();
  expect(screen.queryByText('Brands')).toBeNull();
  expect(choices).toHaveLength(1);
});

test('an impatient owner gets the choice before the list goes', async () => {
  const choices = await openPicker({ triggerSelectOnlyAfterModalWasClosed: false });
  await user.press(screen.getByText('Aspirin'));
  expect(choices).toEqual(['a over the list']);
  await fade();
  expect(screen.queryByText('Brands')).toBeNull();
});

test('a list that stays takes one choice after another', async () => {
  const choices = await openPicker({ autoHide: false });
  await user.press(screen.getByText('Aspirin'));
  await user.press(screen.getByText('Brufen'));
  expect(choices).toEqual(['a over the list', 'b over the list']);
});

test('an action sheet drops a second choice that comes too soon', async () => {
  const onItemPress = jest.fn();
  await renderPart(
    <ListActionSheet autoHide={false} items={[null, { id: 'EDIT', text: 'Edit' }]} onItemPress={onItemPress}>
      <Text>Actions</Text>
    </ListActionSheet>,
  );
  await user.press(screen.getByText('Actions'));
  const edit = screen.getByText('Edit');
  await user.press(edit);
  await user.press(edit);
  expect(onItemPress).toHaveBeenCalledTimes(1);
  // The sheet is still open, so the same row can be pressed again; after 1200 ms of fake time the
  // press counts, which makes two calls.
  await act(() => jest.advanceTimersByTime(1200));
  await user.press(edit);
  expect(onItemPress).toHaveBeenCalledTimes(2);
});
