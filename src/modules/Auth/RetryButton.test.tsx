/*
 * Presses the button after a failure and then dispatches a log-in with a new token, counting the
 * calls of onRetry after each step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ThemeProvider } from '@/shared/components';
import { exampleStore } from '@/testing/exampleStore';
import { askForLogin } from './forcedLogin';
import { RetryButton } from './RetryButton';

jest.mock('./forcedLogin', () => ({ askForLogin: jest.fn() }));

const user = { email: 'ann@example.org', token: 'revoked' };

// Each row gives the result code, the label, and the calls after the press and after the log-in.
// Code 143 waits for the log-in (0, then 1); 999 retries at once, and the log-in must not add a
// second call (1, then 1).
test.each([
  [143, 'Log in', 0, 1],
  [999, 'Retry', 1, 1],
])('after a failure with %d the button says "%s"', async (result_code, label, retries, retriesAfterLogin) => {
  const store = exampleStore({ auth: { user } });
  const onRetry = jest.fn();
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <RetryButton failure={{ result_code }} text="Retry" onRetry={onRetry} />
      </ThemeProvider>
    </Provider>,
  );
  await fireEvent.press(screen.getByText(label));
  expect(onRetry).toHaveBeenCalledTimes(retries);
  if (retries === 0) expect(askForLogin).toHaveBeenCalledWith(user.email);

  await act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload: { ...user, token: 'new' } }));
  expect(onRetry).toHaveBeenCalledTimes(retriesAfterLogin);
});
