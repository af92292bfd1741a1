/*
 * Presses the forced logout on a phone with a real store and looks at the question that the alert
 * would put, with and without an entry that the server lacks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Alert, ThemeProvider } from '@/shared/components';
import { writeRecord } from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { LoginLinks } from './LoginLinks';

// The `s` flag lets the dot cross the blank line between the two warnings; the `$` proves that no
// second warning follows.
test.each([
  [true, /removed from this device.*unsynced records that will be lost/s],
  [false, /removed from this device.*lost for good\.$/],
])('with an unsent entry %s, the forced logout asks %s', async (isUnsent, question) => {
  const server = new TestServer();
  const phone = await TestPhone.start(server, await server.createAccount());
  if (isUnsent) writeRecord(phone, {});
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  await render(
    <Provider store={phone.store}>
      <ThemeProvider splash>
        <LoginLinks forceRelogin />
      </ThemeProvider>
    </Provider>,
  );
  await fireEvent.press(screen.getByText('Log out'));
  // The message is the second argument, after the title.
  expect(alert.mock.lastCall?.[1]).toMatch(question);
});
