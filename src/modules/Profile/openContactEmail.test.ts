/*
 * Opens the support mail against a fake link opener, then reads back the opened link or the error
 * dialog. The fake is one shared object, so its list and its refusal are reset before each test.
 */
import { links } from '@/platform/fakes/links';
import { showErrorDialog } from '@/shared/components';
import { openContactEmail } from './openContactEmail';

jest.mock('@/shared/components/layers/showErrorDialog', () => ({ showErrorDialog: jest.fn() }));

beforeEach(() => Object.assign(links, { opened: [], refused: false }));

test.each([
  [undefined, 'Not logged in'],
  [{ user_id: 42, username: 'Ann & Co' }, '42'],
])('the support mail of %j names the device and the user', async (user, name) => {
  await openContactEmail(user);
  const mail = new URL(links.opened[0] ?? '');
  expect(mail.searchParams.get('subject')).toBe('Android Device Contact');
  // The parsed link is compared, so the line breaks must have been percent-encoded: URL parsing
  // drops raw ones.
  expect(mail.searchParams.get('body')).toBe(
    `\nDevice Make: Fairphone\nDevice Model: Fairphone 5\nDevice Id: FP5\nSystem Version: 15\nApp version: 1.0.0\nUser: ${name}\n`,
  );
});

test('a phone without a mail app says so', async () => {
  links.refused = true;
  await openContactEmail();
  expect(showErrorDialog).toHaveBeenCalledWith(null, 'Unable to open mail app');
});
