/*
 * Drives the profile screens of a signed-in user against a test server: the photo, the facts about
 * the user, the address, the password and the log-out. Most tests edit something, disturb the way
 * to the server by holding or losing a request, and then compare three places that may differ for
 * a while: the open form, the store on the phone and the record on the server. The server's copy
 * is read through the account and not through the app, so a success message alone proves nothing.
 */
import type * as ReactNative from 'react-native';
import { files } from '@/testing/phone/kotlin/fileSystem';
import { camera, encoded, gallery } from '@/testing/phone/kotlin/imagePicker';
import { launch } from '@/testing/phone/launch';
import { launchSignedIn } from '@/testing/phone/launchSignedIn';

async function openProfile() {
  const signedIn = await launchSignedIn();
  await signedIn.app.press('My Profile');
  await signedIn.app.wait(1000);
  return signedIn;
}

async function openPhotoMenu() {
  const signedIn = await openProfile();
  // The menu is opened anew for each choice, so choose can be called several times in a row.
  const choose = async (item: string) => {
    await signedIn.app.press('Change photo');
    await signedIn.app.press(item, 'menuitem');
    await signedIn.app.wait(1000);
  };
  return { ...signedIn, choose };
}

test('a photo is encoded anew before it is sent, and leaves no file behind', async () => {
  const { server, phone, choose } = await openPhotoMenu();
  await choose('Take new photo');
  // The filtered list has to match in length too, so a second launch of the camera would fail
  // here.
  expect(phone.calls.filter(([name]) => name === 'launchCamera')).toMatchObject([
    ['launchCamera', { allowsEditing: true, aspect: [1, 1], shape: 'oval', cameraType: 'front' }],
  ]);
  expect(server.db.find('SELECT base64 FROM pictures')).toEqual({ base64: encoded(300, 300) });
  expect([...phone.memory(files)]).toEqual([]);

  // The system may end the app while the camera is open.
  phone.memory(files).add('file:///cache/ImagePicker/taken.jpeg').add('file:///cache/another');
  // Launching again on the same phone keeps its files, as after a killed process. The start clears
  // what the picker left in its own folder, and must not touch the rest of the cache.
  await launch(phone);
  expect([...phone.memory(files)]).toEqual(['file:///cache/another']);
});

test('only a permission that was refused for good before the question leads to the settings', async () => {
  const { phone, app, choose } = await openPhotoMenu();
  const { Linking } = jest.requireActual<typeof ReactNative>('react-native');
  const { permission, storage } = phone.memory(camera);
  for (const asked of [permission, storage]) {
    // The count of the round before would otherwise still be 1 and fail the check that the
    // settings stay closed.
    jest.mocked(Linking.openSettings).mockClear();
    asked.granted = false;
    // Neither leaving the question nor refusing it may open the settings, since the question can
    // still be asked again.
    for (const answer of ['back', 'refuse'] as const) {
      asked.answer = answer;
      await choose('Take new photo');
    }
    expect(Linking.openSettings).not.toHaveBeenCalled();
    // From here on the refusal stands before the question, which is the one case where the
    // settings are opened.
    asked.refuseForGood();
    await choose('Take new photo');
    expect(Linking.openSettings).toHaveBeenCalledTimes(1);
    // Granted again, so that the next round tests the other permission by itself.
    asked.granted = true;
  }

  Object.assign(phone.memory(camera), { exists: false });
  // The item can still be pressed this once. After the attempt the menu must no longer offer it.
  await choose('Take new photo');
  await app.press('Change photo');
  // Seeing the other item first proves that the menu is open; in a closed menu the missing camera
  // item would mean nothing.
  await app.see('Select from gallery');
  expect(app.screen.queryByText('Take new photo')).toBeNull();
});

test('a picture that the cropper cannot read is told of', async () => {
  const { phone, app, choose } = await openPhotoMenu();
  phone.memory(gallery).isReadable = false;
  await choose('Select from gallery');
  await app.see('This picture cannot be opened');
});

test.each(['the back button', 'the arrow'])(
  '%s asks about an edited profile, and saves it',
  async (control) => {
    const { account, app } = await openProfile();
    await app.press('About Me');
    await app.fireEvent.changeText(await app.screen.findByLabelText('Name'), 'Mira');
    await (control === 'the arrow' ? app.press('Back') : app.pressBack());
    await app.see('Would you like to save or discard your changes?');
    await app.press(/^Save$/i);
    await app.see('Profile saved successfully');
    expect(app.screen.queryByText('About Me')).toBeNull();
    const saved = await account.call('syncGetRecordPost', { type: 'user_profile_record' });
    expect(saved.content).toMatchObject({ name: 'Mira' });
  },
);

// On the way to 75, or slipped.
test.each(['7', '7,,'])(
  '"%s", typed while the profile is on its way, stays in the form and is not saved',
  async (typed) => {
    const { server, account, app } = await openProfile();
    const type = async (weight: string) =>
      app.fireEvent.changeText(await app.screen.findByLabelText('Weight'), weight);
    const saved = async () =>
      (await account.call('syncGetRecordPost', { type: 'user_profile_record' })).content;
    await app.press('About Me');
    await type('70');
    // The hold is set before the press, and reached resolves once the request has arrived. The
    // typing therefore falls between the sending of 70 and its answer, where a careless success
    // handler would overwrite the field.
    const upload = server.network.hold('syncUpdateRecordPost');
    await app.press(/^Save profile$/i);
    await upload.reached;
    await type(typed);
    upload.release();
    await app.see('Profile saved successfully');
    await app.wait(1000);
    app.screen.getByDisplayValue(typed);
    // The server has the 70 that was sent, while the form still holds the unfinished text.
    expect(await saved()).toMatchObject({ weight: 70 });

    await type('75');
    // The form differs from what was saved, so Back has to ask again even though a save has just
    // succeeded.
    await app.pressBack();
    await app.press(/^Save$/i);
    await app.wait(1000);
    expect(app.screen.queryByText('About Me')).toBeNull();
    expect(await saved()).toMatchObject({ weight: 75 });
  },
);

test('a profile that gets no answer lets its user go after 20 seconds, and the next sync sends it', async () => {
  const { server, account, app, sync } = await openProfile();
  await app.press('About Me');
  await app.fireEvent.changeText(await app.screen.findByLabelText('Name'), 'Mira');
  // This request is never released, so the save can end only by the app's own time limit.
  server.network.hold('syncGetRecordPost');
  await app.press(/^Save profile$/i);
  await app.wait(20_000);
  await app.see('Data connection cannot be established');
  // Back leaves without asking, although the server has not confirmed the name. It has to be kept
  // on the phone until the sync below sends it.
  await app.pressBack();
  expect(app.screen.queryByText('About Me')).toBeNull();

  await app.wait(60_000);
  await sync();
  const saved = await account.call('syncGetRecordPost', { type: 'user_profile_record' });
  expect(saved.content).toMatchObject({ name: 'Mira' });
});

test('"Log Out" asks about an edited profile, and goes on only when nothing of it gets lost', async () => {
  const { server, account, app, store } = await openProfile();
  // Covers the answers after which the user must still be logged in with the form open: a
  // cancelled log-out and a save that fails.
  const logOut = async (answer: RegExp) => {
    await app.press(/^Log Out/i);
    await app.press(answer);
    await app.wait(3000);
    await app.see('About Me');
    expect(store.getState().auth.user).not.toBeNull();
  };
  await app.press('About Me');
  await app.fireEvent.changeText(await app.screen.findByLabelText('Name'), 'Mira');
  await logOut(/^Cancel$/i);
  // The lost request makes "Save" fail, and a log-out that went on regardless would take the name
  // with it.
  server.network.loseRequest('syncUpdateRecordPost');
  await logOut(/^Save$/i);

  // A name not used before, so that the check at the end can't be met by an earlier save.
  await app.fireEvent.changeText(app.screen.getByLabelText('Name'), 'Mira B.');
  await app.press(/^Log Out/i);
  await app.press(/^Save$/i);
  await app.see(/You are logged out/);
  const saved = await account.call('syncGetRecordPost', { type: 'user_profile_record' });
  expect(saved.content).toMatchObject({ name: 'Mira B.' });
});

test('a sync leaves unsaved facts alone while the profile is open, and "Discard" brings the stored ones back', async () => {
  const { account, app, store, sync } = await openProfile();
  // Writes straight to the server, as another device of the same user would.
  const saveElsewhere = (country: string) =>
    account.call('syncUpdateRecordPost', {
      record_type: 'user_profile_record',
      content: { name: 'Ann', country },
    });
  await app.press('About Me');
  await app.fireEvent.changeText(await app.screen.findByLabelText('Name'), 'Mira');
  await saveElsewhere('DE');
  await sync();
  app.screen.getByDisplayValue('Mira');
  // The sync has renewed the store while the form keeps "Mira": the open form is a copy of its own
  // and isn't refilled from the store.
  expect(store.getState().profile.content).toMatchObject({ name: 'Ann', country: 'DE' });

  await app.pressBack();
  await app.press(/^Discard$/i);
  await app.press('My Profile');
  await app.press('About Me');
  await app.screen.findByDisplayValue('Ann');
  // An untouched form closes without a question, which also shows that the discarded name no
  // longer counts as a change.
  await app.pressBack();
  expect(app.screen.queryByText('About Me')).toBeNull();
});

test('the address changes only with the right password, and once the link is opened', async () => {
  const { server, account, app, sync } = await openProfile();
  const newAddress = 'new@example.org';
  async function send(email: string, password: string) {
    await app.fireEvent.changeText(await app.screen.findByLabelText('New email address'), email);
    await app.fireEvent.changeText(app.screen.getByLabelText('Password'), password);
    await app.press(/^Change email address$/i);
  }
  await app.press('Account Management');
  await app.press(/^Edit: Email/);
  await send('new@example.c', account.password);
  await app.see('Email address is invalid');
  await send(newAddress, 'a guess');
  await app.see(/address or password/i);
  // Neither the malformed address nor the wrong password may have caused a mail to the new
  // address.
  expect(server.outbox.map(({ to }) => to)).not.toContain(newAddress);
  await send(newAddress, account.password);
  await app.see(/Change email request is sent/);
  // The request alone changes nothing: the old address stays on the screen until the link is
  // fetched and a sync brings the new one.
  await app.see(account.email);

  await server.fetch(server.linkTo(newAddress));
  await sync();
  await app.see(newAddress);
});

test('an account without a password asks for the link that sets one', async () => {
  const { server, account, app } = await launchSignedIn();
  server.db.run('UPDATE accounts SET password_hash = NULL');
  await app.press('My Profile');
  await app.press('Account Management');
  await app.press(/^Set$/i);
  await app.see('Password reset requested – check your email');
  expect(server.linkTo(account.email)).toContain('/links/password/');
});

test('a profile that never came is waited for, and the screen is left when it does not come', async () => {
  const { server, app, store } = await launchSignedIn({ synced: false });
  // Marks a sync as done although no profile has arrived, which is the state this test is about.
  await app.act(async () => store.dispatch({ type: 'SYNC_SUCCESS', payload: 0 }));
  server.network.loseRequest('syncGetAllRecordsPost');
  await app.press('My Profile');
  await app.see('Data connection cannot be established');
  expect(app.screen.queryByText(/Loading profile|About Me/)).toBeNull();

  // Held this time and not lost, so that the waiting screen can be seen before the answer comes.
  const fetch = server.network.hold('syncGetAllRecordsPost');
  await app.press('My Profile');
  await app.see('Loading profile...');
  fetch.release();
  await app.see('About Me');
});
