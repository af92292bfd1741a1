/*
 * Runs the profile's server thunks on a test phone against a test server, with expired tokens and
 * refused calls set up on the phone. The result of updateMyProfile is the record as fetched,
 * before it is merged into the state, so the tests use it to read what the server holds.
 */
import { NOT_LOGGED_IN, resultCodeOf } from '@/core/server/failures';
import { medication } from '@/testing/exampleMeds';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { addOfflineMedication, setProfileName } from './actions';
import {
  removePhoto,
  saveMyProfile,
  selectPhotoFromProvider,
  setRated,
  updateMyProfile,
  uploadAvatar,
} from './serverActions';

const pixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

async function signedInPhone() {
  const server = new TestServer();
  return TestPhone.start(server, await server.createAccount());
}

beforeEach(() => jest.useFakeTimers());

test('a profile that never arrived is saved, without its lists and also after an expired token', async () => {
  const phone = await signedInPhone();
  phone.dispatch(setProfileName('Ann'));
  phone.dispatch(addOfflineMedication(medication({ nid: -1, flag_created: true })));
  phone.expireToken();
  await phone.dispatch(saveMyProfile());
  // The name arrived, but the medication didn't: sendFacts leaves both lists out. The load that
  // this fetch ends with must still keep the phone's own entry.
  expect((await phone.dispatch(updateMyProfile())).content).toMatchObject({ name: 'Ann', medications: [] });
  expect(phone.state.profile.content.medications).toHaveLength(1);
});

test('signed out, a save fails before it changes or sends anything', async () => {
  const phone = await TestPhone.start(new TestServer());
  const { state } = phone;
  await expect(phone.dispatch(saveMyProfile())).rejects.toBe(NOT_LOGGED_IN);
  // The very same state object, because saveMyProfile checks the token before its first dispatch.
  expect(phone.state).toBe(state);
  expect(phone.network.calls).toEqual([]);
});

test('the rating mark is written after an expired token, but inside a sync that failure is the run’s', async () => {
  const phone = await signedInPhone();
  phone.expireToken();
  // Inside a sync the change isn't wrapped in withRecovery, so code 145 comes straight out. The
  // token is still expired for the next call, which does recover.
  expect(await phone.dispatch(setRated({ insideSync: true })).catch(resultCodeOf)).toBe(145);
  await phone.dispatch(setRated());
  expect(Number((await phone.dispatch(updateMyProfile())).content?.android_rn_rated)).toBe(1);
});

test('a picture comes and goes, and a provider’s refusal reaches the caller with its code', async () => {
  const phone = await signedInPhone();
  const { url } = await phone.dispatch(uploadAvatar(pixel));
  phone.network.refuse('syncUpdateAvatarFromProviderPost', 189);
  expect(await phone.dispatch(selectPhotoFromProvider('google')).catch(resultCodeOf)).toBe(189);
  // A refusal clears the request flag and leaves the uploaded picture, as this thunk writes an
  // avatar on success alone.
  expect(phone.state.profile).toMatchObject({ avatar_requesting: false, content: { avatar: { url } } });
  await phone.dispatch(removePhoto());
  expect((await phone.dispatch(updateMyProfile())).content?.avatar?.url).toBeUndefined();
});
