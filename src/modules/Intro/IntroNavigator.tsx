import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenOf } from '@/core/navigation/screens';
import { stackRules } from '@/core/navigation/stackRules';
import { useAppSelector } from '@/core/store/hooks';
import { isEulaCurrent } from '@/modules/IntroState/selectors';
import { IntroEULAScene } from './IntroEULAScene/IntroEULAScene';
import { IntroScreensScene } from './IntroScreensScene/IntroScreensScene';
import { IntroWizardFirstStepScene } from './Wizard/IntroWizardFirstStepScene';
import { IntroWizardSecondStepScene } from './Wizard/IntroWizardSecondStepScene';

const Stack = createNativeStackNavigator();

/** Screens of other features, which the root stack offers only once onboarding is done or outside this stack. */
const borrowedScreens = [
  'login',
  'register',
  'forgot-password',
  'searchMedication',
  'editMedication',
  'editMedicationsList',
  'searchMedicationBrand',
  'searchPainCondition',
  'editPainCondition',
  'editPainConditionsList',
] as const;

/**
 * What a new user sees. A stage that the state calls done leaves the stack and its history, and the first screen
 * that remains takes its place: that is how the welcome leads to the wizard, and the wizard to the home screen.
 */
export function IntroNavigator() {
  const needsAgreement = useAppSelector((state) => !isEulaCurrent(state));
  const hasAgreedBefore = useAppSelector(({ intro }) => Boolean(intro.eulaAccepted));
  const needsWizard = useAppSelector(
    ({ intro }) => !(intro.wizardFirstStepViewed && intro.wizardSecondStepViewed),
  );
  if (!needsAgreement && !needsWizard) return null;

  return (
    <Stack.Navigator id="introStack" screenOptions={{ headerShown: false }} UNSTABLE_router={stackRules}>
      {needsAgreement && (
        <>
          <Stack.Screen name="introFirstScene" component={IntroScreensScene} />
          <Stack.Screen name="introLearn" component={IntroScreensScene} />
          {hasAgreedBefore && <Stack.Screen name="introEula" component={IntroEULAScene} />}
        </>
      )}
      {needsWizard && (
        <>
          <Stack.Screen name="wizardFirstStep" component={IntroWizardFirstStepScene} />
          <Stack.Screen name="wizardSecondStep" component={IntroWizardSecondStepScene} />
        </>
      )}
      {borrowedScreens.map((name) => (
        <Stack.Screen key={name} name={name} component={screenOf(name)} />
      ))}
    </Stack.Navigator>
  );
}
