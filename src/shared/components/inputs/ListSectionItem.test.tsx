/*
 * Presses the row and its check box separately and looks at which callback runs and whether the
 * region is shown. Nothing here changes `checked` in answer to a press, so what opens or closes is
 * the row's own state.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderPart } from '@/testing/renderPart';
import { ListSectionItem } from './ListSectionItem';

const region = <Text>how bad?</Text>;
/**
 * Present only for a row with children; without them the row itself has the role of a check box.
 */
const row = () => screen.getByRole('button');
const checkBox = () => screen.getByRole('checkbox');

test('a press runs the newest operation, though a new one alone does not redraw the row', async () => {
  const [before, now] = [jest.fn(), jest.fn()];
  const { rerender } = await renderPart(<ListSectionItem label="Head" checked={false} onPress={before} />);
  // Only the callback differs, so the memoized row is not redrawn and has to find `now` through
  // the ref.
  await rerender(<ListSectionItem label="Head" checked={false} onPress={now} />);
  await fireEvent.press(checkBox());
  expect([before, now].map((operation) => operation.mock.calls.length)).toEqual([0, 1]);
});

test('a ticked row opens and closes its region, its check box unticks', async () => {
  const onPress = jest.fn();
  await renderPart(
    <ListSectionItem label="Head" checkbox checked onPress={onPress}>
      {region}
    </ListSectionItem>,
  );
  expect(screen.getByText('how bad?')).toBeOnTheScreen();
  await fireEvent.press(row());
  expect(screen.queryByText('how bad?')).toBeNull();
  await fireEvent.press(row());
  expect(screen.getByText('how bad?')).toBeOnTheScreen();
  // Folding is a private matter of the row; the owner hears only of ticking.
  expect(onPress).not.toHaveBeenCalled();

  await fireEvent.press(checkBox());
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled row explains itself, its check box still works', async () => {
  const [onPress, onDisabledPress] = [jest.fn(), jest.fn()];
  await renderPart(
    <ListSectionItem label="Head" checkbox disabled onPress={onPress} onDisabledPress={onDisabledPress}>
      {region}
    </ListSectionItem>,
  );
  // Given `onDisabledPress`, the row must stay pressable despite `disabled`.
  expect(row()).toBeEnabled();
  await fireEvent.press(row());
  expect([onPress, onDisabledPress].map((operation) => operation.mock.calls.length)).toEqual([0, 1]);
  // The check box calls `toggleItem` directly and so passes by the test for `disabled`.
  await fireEvent.press(checkBox());
  expect(onPress).toHaveBeenCalledTimes(1);
});
