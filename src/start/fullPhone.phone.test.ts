/*
 * Logs out on a phone whose state database can prepare nothing but SELECT statements, then
 * launches the app again on the same phone to see what is left of the user.
 */
import type * as Logout from '@/modules/Auth/logout';
import { databases } from '@/testing/phone/kotlin/sqlite';
import { launch } from '@/testing/phone/launch';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';

test('a logout without room for a write deletes the database, and the next start knows nobody', async () => {
  const { phone, app, store } = await launchSignedIn();
  const [path, file] = [...phone.memory(databases)].find(([name]) => name.endsWith('/state.db'))!;
  // Bound before the spy replaces it: the mock would otherwise call itself.
  const prepare = file.prepare.bind(file);
  jest.spyOn(file, 'prepare').mockImplementation((source) => {
    if (!source.startsWith('SELECT')) throw new Error('database or disk is full');
    return prepare(source);
  });
  const { logout } = jest.requireActual<typeof Logout>('@/modules/Auth/logout');
  await app.act(() => store.dispatch(logout(true)));
  // Compares by identity, so a new file under the same path passes too.
  expect(phone.memory(databases).get(path)).not.toBe(file);

  const next = await launch(phone);
  expect((await next.getStore()).getState().auth.user).toBeNull();
});
