/*
 * Renders `ApiImage` over a bare store that holds nothing but the signed-in user, and checks which
 * headers end up in the picture's source. The token may go along only to the server itself: the
 * third address has the server's as its prefix yet names another host, so it must get no headers.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { getConfig } from '@/core/config/getConfig';
import { ApiImage } from './index';

const server = getConfig('BRV_API_SERVER');
const user = { token: 'secret', token_type: 'google' };

// `toEqual` treats a key that is undefined like one that is absent, so the rows without headers
// also match a source of just `{ uri }`.
test.each([
  ['the server', `${server}/avatar.png`, user, { Authorization: 'google secret' }],
  ['the server, signed out', `${server}/avatar.png`, null, undefined],
  ['an address that only begins like the server', `${server}.evil.test/avatar.png`, user, undefined],
])('a picture on %s is asked for with the right headers', async (_place, uri, signedIn, headers) => {
  const store = createStore(() => ({ auth: { user: signedIn } }));
  await render(
    <Provider store={store}>
      <ApiImage alt="avatar" source={{ uri }} />
    </Provider>,
  );
  // Android reads the headers only from a list.
  expect(screen.getByLabelText('avatar').props.source).toEqual([{ uri, headers }]);
});
