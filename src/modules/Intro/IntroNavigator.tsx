import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenOf } from '@/core/navigation/screens';
import { stackRules } from '@/core/navigation/stackRules';
import { IntroScreensScene } from './IntroScreensScene/IntroScreensScene';

const Stack = createNativeStackNavigator();
const accountScreens = ['login', 'register', 'forgot-password'] as const;

/** What a new user sees. It leaves the screen by itself as soon as the state says that onboarding is done. */
export function IntroNavigator() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} UNSTABLE_router={stackRules}>
      <Stack.Screen name="introFirstScene" component={IntroScreensScene} />
      <Stack.Screen name="introLearn" component={IntroScreensScene} />
      {accountScreens.map((name) => {
        const Screen = screenOf(name);
        return Screen && <Stack.Screen key={name} name={name} component={Screen} />;
      })}
    </Stack.Navigator>
  );
}
