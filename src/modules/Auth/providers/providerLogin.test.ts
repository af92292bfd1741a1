/*
 * Runs the provider log-in, sign-up and linking thunks on simulated phones that talk to a test
 * server. Phones started with the same `TestServer` share its accounts, which is how a second
 * device or a second person comes into a test. Each test builds its own server, so no account
 * passes from one test to the next. The checks look at the store's state, the recorded network
 * calls and the rejections.
 */
import { standInCredential } from '@/core/server/standInCredential';
import { addOfflineMedication } from '@/modules/Profile/actions';
import { selectMedications } from '@/modules/Profile/selectors';
import { medication } from '@/testing/exampleMeds';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { connectWithProvider, disconnectFromProvider, isLinked, isOnlyWayIn } from './linking';
import { enterAccount, findAccount, type ProviderSignInInfo, signUpWithProvider } from './providerLogin';
import type { Provider } from './providers';

function person(name: string, provider: Provider = 'google'): ProviderSignInInfo {
  const email = `${name.toLowerCase()}@example.org`;
  return { provider, name, email, credential: standInCredential({ id: name, name, email }) };
}

async function signedUp(server: TestServer, info: ProviderSignInInfo) {
  const phone = await TestPhone.start(server);
  await phone.dispatch(signUpWithProvider(info));
  // The clock is faked, so work that waits on a timer goes on only when the test moves the time;
  // this lets timers due within two seconds fire before the phone is used.
  await jest.advanceTimersByTimeAsync(2000);
  return phone;
}

/**
 * Matches on part of the message only, so the rest of its wording can change without breaking the
 * tests.
 */
const differentAccount = { result_msg: expect.stringContaining('different account') };

// `signedUp` advances the clock by hand, which needs the fake timers in place before each test.
beforeEach(() => jest.useFakeTimers());

// The number is how many log-in calls the second phone makes. `findAccount` makes one for either
// provider. `enterAccount` reuses that answer for google, which leaves 1, and logs in again for
// facebook, which gives 2.
test.each([
  ['google', 1],
  ['facebook', 2],
] as const)(
  'a sign-up with %s keeps what the phone held, and a second phone gets it',
  async (provider, logins) => {
    const server = new TestServer();
    const phone = await TestPhone.start(server);
    const gil = { ...person('Gil', provider), image: 'https://pictures.example/gil' };
    phone.dispatch(addOfflineMedication(medication({ nid: -1, flag_created: true })));
    // Nobody has signed up yet, so the info comes back unchanged and without an `account`.
    expect(await phone.dispatch(findAccount(gil))).toEqual(gil);
    await phone.dispatch(signUpWithProvider(gil));
    expect(selectMedications(phone.state)).toHaveLength(1);

    const second = await TestPhone.start(server);
    const found = await second.dispatch(findAccount(gil));
    // Finding an account must not sign anybody in; that is left to `enterAccount`.
    expect(second.state.auth.user).toBeNull();
    await second.dispatch(enterAccount(found, found.account!));
    expect(second.state.auth.user).toMatchObject({ email: gil.email, token_type: provider });
    expect(second.state.profile.content).toMatchObject({ name: 'Gil', avatar: { provider } });
    expect(selectMedications(second.state)).toHaveLength(1);
    // Counts the calls of the second phone alone; the look-up and the sign-up on the first phone
    // went through its own network.
    expect(second.network.calls.filter(({ name }) => name === 'coreLoginUserWithProviderPost')).toHaveLength(
      logins,
    );
  },
);

test('a sign-up stands although its first sync fails', async () => {
  const phone = await TestPhone.start(new TestServer());
  // Makes the sync inside the sign-up fail after the account exists. `signUpWithProvider` swallows
  // such a failure as long as the store already holds the new account's user.
  phone.network.loseRequest('syncGetAllRecordsPost');
  await phone.dispatch(signUpWithProvider(person('Gil')));
  expect(phone.state.auth).toMatchObject({ user: { email: 'gil@example.org' }, loading: false });
});

test('the forced re-login goes by the id, even while the name is unknown and the address has changed', async () => {
  const server = new TestServer();
  await signedUp(server, person('Bob'));
  const phone = await signedUp(server, person('Ann'));
  // `SET_USER` merges into the user, so the `user_id` from the sign-up survives while name and
  // address no longer match Ann's. Only a comparison by id can still recognise her.
  phone.dispatch({ type: 'SET_USER', payload: { username: 'loading...', email: 'old@example.org' } });
  const tryAs = (name: string) => phone.dispatch(findAccount(person(name), { forceRelogin: true }));

  await expect(tryAs('Bob')).rejects.toMatchObject(differentAccount);
  // Bob has another account and Nobody has none, yet both must end in the same message: a forced
  // re-login never turns into a sign-up.
  await expect(tryAs('Nobody')).rejects.toMatchObject(differentAccount);
  expect(await tryAs('Ann')).toMatchObject({ account: { user_id: phone.state.auth.user!.user_id } });
});

test("a log-in for a token alone opens another's account, signs nobody in and nobody up", async () => {
  const server = new TestServer();
  await signedUp(server, person('Bob'));
  const phone = await signedUp(server, person('Ann'));
  const { user } = phone.state.auth;
  const tryAs = (name: string) => phone.dispatch(findAccount(person(name), { tokenOnly: true }));

  expect(await tryAs('Bob')).toMatchObject({ account: { email: 'bob@example.org' } });
  // With `tokenOnly` the missing account is passed on as a failure; a normal `findAccount` would
  // return the info so that a sign-up could follow.
  await expect(tryAs('Nobody')).rejects.toMatchObject({ result_code: 188 });
  // Compares by identity, so even replacing the user with an equal copy would fail here.
  expect(phone.state.auth.user).toBe(user);
});

test('an answer without a token reads as not activated', async () => {
  const server = new TestServer();
  const phone = await TestPhone.start(server);
  // The answer has neither a token nor a `result_msg`, so the thunk falls back to its own message,
  // which the test expects word for word.
  jest.spyOn(server, 'fetch').mockResolvedValue(Response.json({ email: 'gil@example.org' }));
  await expect(phone.dispatch(signUpWithProvider(person('Gil', 'facebook')))).rejects.toEqual({
    result_code: 152,
    result_msg: 'Account not activated',
  });
  // The failed sign-up must also end the loading state that it began, or the overlay would stay.
  expect(phone.state.auth).toMatchObject({ user: null, loading: false });
});

test('a provider is the only way in until another one is linked', async () => {
  const phone = await signedUp(new TestServer(), person('Gil'));
  expect(isOnlyWayIn(phone.state, 'google')).toBe(true);
  // Gil signed up without a password, so the second link alone turns the result to false.
  await phone.dispatch(connectWithProvider('facebook', person('Gil').credential));
  expect(isOnlyWayIn(phone.state, 'google')).toBe(false);
  await phone.dispatch(disconnectFromProvider('facebook'));
  expect([isLinked(phone.state, 'facebook'), isOnlyWayIn(phone.state, 'google')]).toEqual([false, true]);
});
