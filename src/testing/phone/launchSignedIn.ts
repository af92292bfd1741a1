import type * as Door from '@/core/server/sync';
import { TestServer } from '../server/TestServer';
import { launch } from './launch';
import { Phone } from './Phone';

/** The app on its home screen, signed in to a new account on a server of its own. */
export async function launchSignedIn({ synced = true } = {}) {
  const server = new TestServer();
  const account = await server.createAccount();
  const user = await server.logIn(account);
  const phone = new Phone();
  const app = await launch(phone);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  await app.passOnboarding();
  const store = await app.getStore();
  await app.act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload: user }));

  /** Starts a sync, and waits until it has closed. */
  async function sync() {
    await app.act(
      async () => void store.dispatch(jest.requireActual<typeof Door>('@/core/server/sync').sync()),
    );
    await app.wait(3000);
  }
  if (synced) await sync();
  return { server, account, token: user.token, phone, app, store, sync };
}
