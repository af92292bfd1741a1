/*
 * Checks what follows when the server refuses a provider's picture: a new sign-in with a second
 * request, or a quiet end when the user gives up. Only the sign-in is mocked; the requests run
 * through a test phone and a test server.
 */
import { signInWith } from '@/modules/Auth/providers/providers';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { takeProviderPhoto } from './takeProviderPhoto';

// Jest lifts this call above the imports, so the tested code gets the mock too.
jest.mock('@/modules/Auth/providers/providers', () => ({ signInWith: jest.fn() }));

const operation = 'syncUpdateAvatarFromProviderPost';

async function phoneRefusedWith(code: number) {
  const server = new TestServer();
  const phone = await TestPhone.start(server, await server.createAccount());
  phone.network.refuse(operation, code);
  return phone;
}

test('a credential that is too old is renewed, and another refusal is told in the words of the server', async () => {
  const phone = await phoneRefusedWith(189);
  jest.mocked(signInWith).mockResolvedValue({ credential: 'fresh' });
  // The account has no link to Google, so the server refuses the second request by itself.
  await expect(phone.dispatch(takeProviderPhoto('google'))).rejects.toEqual({
    result_code: 188,
    result_msg: expect.any(String),
  });
  // The first request carries no credential, since the caller gave none.
  expect(phone.network.calls.map(({ body }) => JSON.parse(body).access_token)).toEqual([undefined, 'fresh']);
});

test('leaving the provider’s dialog ends the attempt without a message', async () => {
  const phone = await phoneRefusedWith(1012);
  jest.mocked(signInWith).mockResolvedValue(null);
  await phone.dispatch(takeProviderPhoto('facebook'));
  expect(phone.network.calls).toHaveLength(1);
  // A flag left on would keep the avatar's spinner turning.
  expect(phone.state.profile.avatar_requesting).toBe(false);
});
