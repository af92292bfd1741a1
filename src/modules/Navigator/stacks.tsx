import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { hasScreen, navigators, screenOf, type ScreenName } from '@/core/navigation/screens';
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
      initialRouteName={first && hasScreen(first) ? first : undefined}
      screenOptions={{ headerShown: false }}
      UNSTABLE_router={stackRules}
    >
      {routes.map((name) => {
        const Screen = screenOf(name);
        return Screen && <Stack.Screen key={name} name={name} component={Screen} />;
      })}
    </Stack.Navigator>
  );
}

/** The feature screens of the whole app. */
export function CommonNavigator() {
  return <ScreenStack routes={navigators.common} first="editList" />;
}

export function AuthNavigator() {
  return <ScreenStack routes={navigators.auth} />;
}

/** Asks a user to log in again whom the server has logged out. */
export function ErrorsNavigator() {
  return <ScreenStack routes={navigators.errors} />;
}

/** Help, legal and account screens that need neither onboarding nor an account. */
export function AnytimeNavigator() {
  return <ScreenStack routes={navigators.anytime} />;
}

/** The tabs, and what opens over them. */
export function NativeNavigator() {
  const Notifications = screenOf('notifications');
  const Menu = screenOf('menu');
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={stackRules}>
      <Stack.Screen name="tab" component={TabNavigator} />
      {Notifications && <Stack.Screen name="notifications" component={Notifications} />}
      {Menu && (
        <Stack.Screen
          name="menu"
          component={Menu}
          options={{ presentation: 'transparentModal', animation: 'none' }}
        />
      )}
    </Stack.Navigator>
  );
}
