import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';

// Whoever reads the token out of a copy of the storage reads the diary on the server too.
test('the storage holds the sign-in, but not in clear text', async () => {
  const server = new TestServer();
  const phone = await TestPhone.start(server, await server.createAccount());
  await phone.flush();
  expect([...phone.disk.keys()]).toContain('auth/user');
  expect([...phone.disk.values()].join()).not.toContain(phone.state.auth.user?.token);
});
