/*
 * Checks what happens to unsaved and unsent entries when the server ends the session by itself.
 * The token is revoked on the server, and the next sync makes the app find out and ask for a
 * log-in. From there the tests go the different ways out: logging in again, keeping the diary
 * without an account, or giving the data up.
 */
import type * as Logout from '@/modules/Auth/logout';
import type * as RecordActions from '@/modules/Records/actions';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';
import type { Login } from '@/testing/server/TestServer';

const note = 'Do not lose me';

/** The server logs the user out in the middle of a record. */
async function interruptARecord() {
  const signedIn = await launchSignedIn();
  const { server, token, app, sync } = signedIn;
  await app.press(/Add pain record/i);
  await app.press(/Notes/);
  await app.wait(500);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(''), note);
  // Revoking alone changes nothing in the app; it takes the sync after it to meet the refusal.
  server.revokeToken(token);
  await sync();

  async function logIn({ email, password }: Login) {
    await app.fireEvent.changeText(await app.screen.findByLabelText('Email Address'), email);
    await app.fireEvent.changeText(app.screen.getByLabelText('Password'), password);
    await app.press(/^Log in$/i);
  }
  async function saveRecord() {
    await app.wait(3000);
    await app.press(/Save record and close/i);
    await app.wait(3000);
    // Fetches all records from the server as one text, so the note is found in whichever record it
    // lies.
    return JSON.stringify(await signedIn.account.call('syncGetAllRecordsPost', { last_updated: 0 }));
  }
  return { ...signedIn, logIn, saveRecord };
}

test('the forced log-in refuses another account, and returns its own user to the open record', async () => {
  const { server, account, app, logIn, saveRecord } = await interruptARecord();
  // The other account really exists, so its refusal comes from the comparison with the diary's
  // owner and not from a wrong password.
  await logIn(await server.createAccount());
  await app.see(/using a different account/);
  await logIn(account);
  expect(await saveRecord()).toContain(note);
});

test('the open record also stays when the back button is pressed during the first sync', async () => {
  const { server, account, app, logIn, saveRecord } = await interruptARecord();
  // Keeps the first sync open, so that Back is pressed while the app is still between the log-in
  // and the record.
  const fetch = server.network.hold('syncGetAllRecordsPost');
  await logIn(account);
  await app.wait(500);
  await app.pressBack();
  fetch.release();
  expect(await saveRecord()).toContain(note);
});

test('whoever keeps the diary without an account returns to the open record', async () => {
  const { app, store } = await interruptARecord();
  await app.press(/Keep the diary without an account/);
  await app.see(/stays on this device/);
  await app.press('Keep the diary');
  await app.wait(3000);
  await app.press(/Save record and close/i);
  await app.wait(3000);
  expect(store.getState()).toMatchObject({ auth: { user: null }, records: { list: [{ note }] } });
});

test('the forced log-in takes the place of an open menu', async () => {
  const { server, token, app, sync } = await launchSignedIn();
  await app.press(/Menu/, 'tab');
  await app.see('Settings');
  server.revokeToken(token);
  await sync();
  await app.screen.findByLabelText('Password');
  // A menu that is merely covered would still be in the tree, so hidden elements are searched as
  // well.
  expect(app.screen.queryByText('Settings', { includeHiddenElements: true })).toBeNull();
});

test('who rather loses the unsent data than logs in again is asked no more', async () => {
  const { server, app, store, sync } = await launchSignedIn();
  const { emptyPainRecord, saveRecord } =
    jest.requireActual<typeof RecordActions>('@/modules/Records/actions');
  server.revokeToken(store.getState().auth.user!.token!);
  await app.act(async () => {
    // Leaves a saved record that the server doesn't have, which gives the log-out something to
    // warn about.
    await store.dispatch(emptyPainRecord());
    await store.dispatch(saveRecord());
  });
  await sync();
  await app.see(/you have been logged out/);
  await app.act(
    async () => void store.dispatch(jest.requireActual<typeof Logout>('@/modules/Auth/logout').logout()),
  );
  await app.press('Logout and lose data');
  await app.wait(1000);
  expect(app.screen.queryByLabelText('Password')).toBeNull();
  await app.see(/How is your pain right now/);
});
