/*
 * Checks which entries the stored picture and the linked providers add to the avatar menu.
 */
import { getItems } from './getItems';

const both = { facebook_id: '1', google_id: '2' };

// In the first row the avatar has no address and the Google id is empty, so neither adds an entry.
test.each([
  [{ avatar: {}, providers: { google_id: '' } }, []],
  [{ avatar: { url: 'a', provider: 'photo' } }, ['Remove photo']],
  [{ providers: { facebook_id: '1' } }, ['Select photo from Facebook']],
  [
    { avatar: { url: 'a', provider: 'google' }, providers: both },
    ['Select photo from Facebook', 'Refresh photo from Google', 'Remove photo'],
  ],
])('%j also offers %j', (content, more) => {
  const texts = getItems(content, true).map(({ text }) => text);
  expect(texts).toEqual(['Take new photo', 'Select from gallery', ...more, 'Cancel']);
});
