/*
 * Checks how a style is divided between the outer view and the pressable inside it, and in what
 * order a press takes effect.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { Keyboard, Text, type ViewStyle } from 'react-native';
import { renderPart } from '@/testing/renderPart';
import { splitStyle, TouchableNative } from './TouchableNative';

test('the control takes place and paint, its content the inner layout', () => {
  const style: ViewStyle[] = [
    { margin: 4, padding: 0, paddingTop: 8, flexDirection: 'row' },
    { flex: 1, alignItems: 'center', backgroundColor: 'red' },
  ];
  // `alignItems` lands in both halves. `padding: 0` lands in neither: the outer half drops padding
  // keys, and the inner one skips falsy values.
  expect(splitStyle(style)).toEqual({
    outer: { margin: 4, flex: 1, alignItems: 'center', backgroundColor: 'red' },
    inner: { paddingTop: 8, flexDirection: 'row', alignItems: 'center' },
  });
});

test('a press closes the keyboard before it is reported', async () => {
  const calls: string[] = [];
  // The mock and the press handler write to one array, so its order shows which ran first.
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void calls.push('keyboard'));
  await renderPart(
    <TouchableNative onPress={() => calls.push('press')}>
      <Text>Save</Text>
    </TouchableNative>,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(calls).toEqual(['keyboard', 'press']);
});
