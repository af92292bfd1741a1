/*
 * Checks through the rendered scene and a real store that pressing "Continue" completes onboarding
 * while the close icon leaves it incomplete.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { isOnboardingDone } from '@/modules/IntroState/selectors';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { IntroEULAScene } from './IntroEULAScene';

test('only "Continue" accepts the new licence agreement, and closing does not', async () => {
  // The wizard already counts as done, so the missing agreement is all that keeps onboarding open.
  const store = exampleStore({ intro: { wizardSecondStepViewed: true, eulaAccepted: 0 } });
  await renderPart(
    <Provider store={store}>
      <IntroEULAScene />
    </Provider>,
  );
  // The close icon stands in the header, before the form's button, and so comes first.
  const [close] = screen.getAllByRole('button');
  await fireEvent.press(close!);
  expect(isOnboardingDone(store.getState())).toBe(false);
  await fireEvent.press(screen.getByRole('button', { name: /continue/i }));
  expect(isOnboardingDone(store.getState())).toBe(true);
});
