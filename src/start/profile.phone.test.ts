import type * as ReactNative from 'react-native';
import { camera, encoded } from '@/testing/phone/kotlin/imagePicker';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';
import { TestServer } from '@/testing/server/TestServer';

async function openProfile() {
  const server = new TestServer();
  const account = await server.createAccount();
  const user = await server.logIn(account);
  const phone = new Phone();
  const app = await launch(phone);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.fetch(String(url), init));
  await app.passOnboarding();
  const store = await app.getStore();
  await app.act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload: user }));
  await app.press('My Profile');
  await app.wait(1000);
  return { server, account, phone, app };
}

test('a photo is encoded anew before it is sent, and a camera that is blocked or missing is dealt with', async () => {
  const { server, phone, app } = await openProfile();
  const { Linking } = jest.requireActual<typeof ReactNative>('react-native');
  const takePhoto = async () => {
    await app.press('Change photo');
    await app.press('Take new photo', 'menuitem');
    await app.wait(1000);
  };

  Object.assign(phone.memory(camera), { granted: false });
  await takePhoto();
  expect(Linking.openSettings).not.toHaveBeenCalled();
  Object.assign(phone.memory(camera), { canAskAgain: false });
  await takePhoto();
  expect(Linking.openSettings).toHaveBeenCalledTimes(1);

  Object.assign(phone.memory(camera), { granted: true });
  await takePhoto();
  expect(phone.calls.filter(([name]) => name === 'launchCamera')).toMatchObject([
    ['launchCamera', { allowsEditing: true, aspect: [1, 1], shape: 'oval', cameraType: 'front' }],
  ]);
  expect(server.db.find('SELECT base64 FROM pictures')).toEqual({ base64: encoded(300, 300) });

  Object.assign(phone.memory(camera), { exists: false });
  await takePhoto();
  await app.press('Change photo');
  await app.see('Remove photo');
  expect(app.screen.queryByText('Take new photo')).toBeNull();
});

test('the back button asks about an edited profile, and saves it', async () => {
  const { account, app } = await openProfile();
  await app.press('About Me');
  await app.fireEvent.changeText(await app.screen.findByLabelText('Name'), 'Mira');
  await app.pressBack();
  await app.see('Would you like to save or discard your changes?');
  await app.press(/^Save$/i);
  await app.see('Profile saved successfully');
  expect(app.screen.queryByText('About Me')).toBeNull();
  const saved = await account.call('syncGetRecordPost', { type: 'user_profile_record' });
  expect(saved.content).toMatchObject({ name: 'Mira' });
});
