/*
 * Launches the app on a simulated phone, then hands an error straight to the global handler that
 * React Native keeps for uncaught ones.
 */
import type { ErrorUtils } from 'react-native';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

test('an error outside the screens is reported without its words, and still reaches the phone', async () => {
  await launch(new Phone());
  const log = jest.spyOn(console, 'warn').mockImplementation();
  const { getGlobalHandler } = (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils;
  expect(() => getGlobalHandler()(new TypeError('My knee'), true)).toThrow('My knee');
  // Comparing the whole list also proves that nothing else was logged.
  expect(log.mock.calls).toEqual([['Crash report:', 'Uncaught: TypeError', expect.anything()]]);
});
