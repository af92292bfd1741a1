/*
 * Renders two links inside a navigation container and checks what a press on each one does. The
 * linking options know a single path, so the press on "/nowhere" must neither throw nor leave the
 * first screen.
 */
import { type LinkingOptions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen, userEvent } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { Text } from '../text/Text';
import { LinkButton } from './LinkButton';

const Stack = createNativeStackNavigator();
const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  // Undefined marks a path as unknown. LinkButton asks this same function before it navigates.
  getStateFromPath: (path) => (path === '/there' ? { routes: [{ name: 'there' }] } : undefined),
};

test('a link opens its screen; one to a screen that is missing changes nothing', async () => {
  const Here = () => (
    <>
      <LinkButton to="/nowhere">Nowhere</LinkButton>
      <LinkButton to="/there">There</LinkButton>
    </>
  );
  await renderPart(
    <NavigationContainer linking={linking}>
      <Stack.Navigator>
        <Stack.Screen name="here" component={Here} />
        <Stack.Screen name="there">{() => <Text>Arrived</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await userEvent.press(await screen.findByRole('link', { name: 'Nowhere' }));
  // This query throws unless the first press left the screen `here` in place.
  await userEvent.press(screen.getByRole('link', { name: 'There' }));
  expect(screen.getByText('Arrived')).toBeOnTheScreen();
});
