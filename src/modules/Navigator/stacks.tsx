import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { routesOf, type ScreenName, screenOf } from '@/core/navigation/screens';
import { stackRules } from '@/core/navigation/stackRules';
import { TabNavigator } from './tabs/TabNavigator';

const Stack = createNativeStackNavigator();

interface Props {
  readonly routes: readonly ScreenName[];
  /** Where the stack starts when it is opened without a screen. */
  readonly first?: ScreenName;
}

function ScreenStack({ routes, first }: Props) {
  return (
    <Stack.Navigator
      initialRouteName={first}
      screenOptions={{ headerShown: false }}
      UNSTABLE_router={stackRules}
    >
      {routes.map((name) => (
        <Stack.Screen key={name} name={name} component={screenOf(name)} />
      ))}
    </Stack.Navigator>
  );
}

/** The feature screens of the whole app. */
export function CommonNavigator() {
  return <ScreenStack routes={routesOf('common')} first="editList" />;
}

export function AuthNavigator() {
  return <ScreenStack routes={routesOf('auth')} />;
}

/** Asks a user to log in again whom the server has logged out. */
export function ErrorsNavigator() {
  return <ScreenStack routes={routesOf('errors')} />;
}

/** Help, legal and account screens that need neither onboarding nor an account. */
export function AnytimeNavigator() {
  return <ScreenStack routes={routesOf('anytime')} />;
}

/** The tabs, and what opens over them. */
export function NativeNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={stackRules}>
      <Stack.Screen name="tab" component={TabNavigator} />
      <Stack.Screen name="notifications" component={screenOf('notifications')} />

      <Stack.Screen
        name="menu"
        component={screenOf('menu')}
        options={{ presentation: 'transparentModal', animation: 'none' }}
      />
    </Stack.Navigator>
  );
}
