/*
 * Opens a menu, a drop-down list and a picker in turn inside a real stack navigator, moves to a
 * second screen and expects the open list to be gone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen, userEvent } from '@testing-library/react-native';
import { navigationRef, rootNavigation } from '@/core/navigation/rootNavigation';
import { renderPart } from '@/testing/renderPart';
import { ModalPicker } from '../inputs/ModalPicker/ModalPicker';
import { Select } from '../inputs/Select';
import { Text } from '../text/Text';
import { Menu } from './Menu';

const Stack = createNativeStackNavigator();
/**
 * Its text is what the test looks for, so the picker's row repeats it.
 */
const item = { id: 'edit', text: 'Edit' };

test.each([
  ['menu', <Menu key="menu" label="Open" items={[item]} />],
  ['drop-down list', <Select key="select" items={[item]} children={<Text>Open</Text>} />],
  [
    'picker',
    <ModalPicker key="picker" customPickerElement={<Text>Open</Text>}>
      <Text {...{ id: 'edit' }}>Edit</Text>
    </ModalPicker>,
  ],
])('an open %s closes when another screen opens above its own', async (_what, opener) => {
  await renderPart(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="main">{() => opener}</Stack.Screen>
        <Stack.Screen name="login143">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Open' }));
  // Without this check the last one would also pass for a list that had not opened at all.
  expect(await screen.findByText('Edit')).toBeOnTheScreen();
  await act(async () => rootNavigation.navigate('login143'));
  // Waiting inside `act` lets the updates that timers make in these 400 ms take effect before the
  // check.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  // Counts hidden elements too, so a list that is merely out of sight still fails.
  expect(screen.queryByText('Edit', { includeHiddenElements: true })).toBeNull();
});
