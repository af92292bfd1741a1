/*
 * Runs the log-in screen through sign-ups with Google and Facebook on a simulated phone. The
 * provider's side is played by the phone's memory and by emitted events, the server's side by a
 * replaced fetch. Both tests start from openLogin, which launches the app, installs that fetch and
 * goes to the log-in form. The credential ties the two sides together: the server accepts no
 * other.
 */
import type * as ReactNative from 'react-native';
import { playServices } from '@/testing/phone/kotlin/providers';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

// Jest hoists this above the imports, so the app loads with these values. The Facebook id 123
// comes back in the fb123 scheme of the redirect further down.
jest.mock('@/core/config/buildValues', () => ({
  environment: { BRV_GOOGLE_SIGNIN_WEB_CLIENT_ID: 'client', BRV_FACEBOOK_APP_ID: '123' },
  buildInfo: {},
}));

const gil = { id: '7', name: 'Gil', email: 'gil@example.org' };
const credential = 'from the provider';

/** Facebook's profile, and a server that knows nobody and takes one sign-up with the right credential. */
function answerTo(url: string, body = '{}'): [status: number, answer: object] {
  // Answered before the body is parsed, as the profile request needs none.
  if (url.startsWith('https://graph.facebook.com/')) return [200, gil];
  const { access_token, login_only } = JSON.parse(body);
  if (access_token !== credential) return [400, { result_code: 132 }];
  // A log-in-only request is refused because the user is unknown; the same credential without that
  // flag gets the new account.
  return login_only ? [400, { result_code: 188 }] : [200, { user_id: 1, email: gil.email, token: 'token' }];
}

async function openLogin(phone: Phone) {
  const app = await launch(phone);
  // Stands in for the network after the launch. Only the status and the two ways of reading the
  // body are provided, so code that needs headers would fail here.
  globalThis.fetch = async (url, init) => {
    const [status, answer] = answerTo(String(url), init?.body as string | undefined);
    return {
      status,
      ok: status === 200,
      json: async () => answer,
      text: async () => JSON.stringify(answer),
    } as Response;
  };
  await app.passOnboarding();
  await app.wait(500);
  await app.act(async () =>
    jest
      .requireActual('@/core/navigation/rootNavigation')
      .rootNavigation.navigate('auth', { screen: 'login' }),
  );
  await app.see('or log in using your email address');
  return app;
}

test("Google's code signs a new user up, and leaving its dialog changes nothing", async () => {
  const phone = new Phone();
  const app = await openLogin(phone);
  await app.press(/Sign in with Google/);
  await app.wait(1000);
  // No account is set in the phone's memory yet, so this press amounts to leaving the dialog:
  // neither progress nor a message may remain.
  expect(app.screen.queryByText(/Logging in|cancelled/)).toBeNull();

  // Now the dialog yields an account, whose code is the credential that the server accepts.
  phone.memory(playServices).account = { serverAuthCode: credential, user: { ...gil, photo: null } };
  await app.press(/Sign in with Google/);
  await app.press(/I consent to Tessaro storing/, 'checkbox');
  await app.press('Submit and continue');
  await app.wait(3000);
  expect((await app.getStore()).getState().auth.user).toMatchObject({
    email: gil.email,
    token_type: 'google',
  });
});

test('without Play services only Facebook is offered, and only its answer to our own question counts', async () => {
  const phone = new Phone();
  phone.memory(playServices).isInstalled = false;
  const app = await openLogin(phone);
  expect(app.screen.queryByText('Sign in with Google')).toBeNull();

  const { Linking, DeviceEventEmitter } = jest.requireActual<typeof ReactNative>('react-native');
  // Links are sent through the emitter, so that the emitted 'url' event below reaches the app's
  // listener like an opened link.
  jest
    .spyOn(Linking, 'addEventListener')
    .mockImplementation((type, listener) => DeviceEventEmitter.addListener(type, listener));
  // Plays one round trip: the app opens the browser, goes to the background, gets the redirect and
  // becomes active again. Without an argument the redirect carries the state that the app itself
  // put into the dialog's address.
  async function signIn(forgedState?: string) {
    await app.press(/Continue with Facebook/);
    // The last opened browser counts, as earlier rounds have left their calls in the list.
    const dialog = new URL(phone.calls.findLast(([name]) => name === 'openBrowser')![1] as string);
    const state = forgedState ?? dialog.searchParams.get('state');
    await app.emit('appStateDidChange', { app_state: 'background' });
    await app.emit('url', {
      url: `fb123://authorize/#access_token=${encodeURIComponent(credential)}&state=${state}`,
    });
    await app.emit('appStateDidChange', { app_state: 'active' });
  }
  // The credential is right but the state is not the app's own, so the answer must be rejected.
  await signIn('forged');
  await app.see('Facebook did not confirm the sign-in');

  const { fetch } = globalThis;
  // This promise never settles, so nothing but the app's own time limit can end the attempt. The
  // working fetch is put back afterwards for the last round.
  globalThis.fetch = () => new Promise(() => {});
  await signIn();
  await app.wait(15_000);
  await app.see('Timed out');
  globalThis.fetch = fetch;
  await signIn();
  await app.see('You are registering with Facebook with gil@example.org');

  // Going back from the registration step must lead to the log-in form again.
  await app.pressBack();
  await app.see('or log in using your email address');
});
