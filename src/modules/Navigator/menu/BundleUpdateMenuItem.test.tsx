/*
 * Checks the developer's update row against a faked build server and a faked bundle store, finding
 * the row by the label that each state gives it.
 */
import { fireEvent } from '@testing-library/react-native';
import { bundle } from '@/platform/fakes/developerBundle';
import { renderPart } from '@/testing/renderPart';
import { BundleUpdateMenuItem } from './BundleUpdateMenuItem';

// One address answers for every key, so neither the check nor the download stops at a missing
// setting.
jest.mock('@/core/config/getConfig', () => ({ getConfig: () => 'https://builds.example/newest' }));

const newest = { commit: 'other', branch: 'main', android: 'true' };
const answer = (ok: boolean, body: object) => {
  globalThis.fetch = async () => ({ ok, json: async () => body }) as Response;
};

// The first case fails the request itself; the second gets a valid answer whose `android` is the
// text "false".
test.each([
  [false, newest, 'Failed to retrieve update info'],
  [true, { ...newest, android: 'false' }, 'Bundle for android not built'],
])('without a bundle a tap downloads nothing, case %#', async (ok, body, label) => {
  answer(ok, body);
  const screen = await renderPart(<BundleUpdateMenuItem />);
  await fireEvent.press(await screen.findByRole('button', { name: label }));
  expect(bundle.exists).toBe(false);
});

test('a failed download is told and can be repeated', async () => {
  answer(true, newest);
  bundle.downloadFails = true;
  const screen = await renderPart(<BundleUpdateMenuItem />);
  await fireEvent.press(await screen.findByRole('button', { name: /Update available: main/ }));
  // Mended before the second tap, so the same row goes from failure to success without a new
  // check.
  bundle.downloadFails = false;
  await fireEvent.press(await screen.findByRole('button', { name: 'Failed to download update' }));
  await screen.findByText(/Download finished. main/);
});
