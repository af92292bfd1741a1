/*
 * Checks how the facts of the profile, such as name and weight, travel between two phones and the
 * server when saves fail, overlap or come from phones that know less. Setting a fact only changes
 * what is typed; saveMyProfile makes it something to send, and a later sync takes up what a failed
 * save left behind. The tests then compare the facts on the phones, and partly hasUnsentData,
 * which tells whether something still waits.
 */
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { setProfileName, setProfileWeight } from '@/modules/Profile/actions';
import { changeFacts, saveMyProfile, updateMyProfile } from '@/modules/Profile/serverActions';
import { syncFully } from '@/testing/server/diaryUser';
import type { TestPhone } from '@/testing/server/TestPhone';
import { settle, stopTheClock, twoPhones } from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

/**
 * Reads the state at the moment of the call, so it has to be called again after a sync.
 */
const factsOf = ({ state }: TestPhone) => state.profile.content;

test('a weight, and what only a newer app knows, outlast a name from a phone that knew nothing of them', async () => {
  const { one, other } = await twoPhones();
  one.dispatch(setProfileWeight('82'));
  await one.dispatch(saveMyProfile());
  // The wide type lets a field through that the profile's own type doesn't have.
  const colour: object = { colour: 'red' };
  await one.dispatch(changeFacts(colour));
  // This phone has neither the weight nor the colour. Its save must send the name alone, or it
  // would wipe out both.
  other.dispatch(setProfileName('Anna'));
  await other.dispatch(saveMyProfile());
  await syncFully(one);
  expect(factsOf(one)).toMatchObject({ name: 'Anna', weight: 82, ...colour });
});

test('what was saved without network goes up after a restart, also an emptied field; what was typed never does', async () => {
  const { account, one, other } = await twoPhones();
  one.dispatch(setProfileName('Ann'));
  one.dispatch(setProfileWeight('82'));
  await one.dispatch(saveMyProfile());
  await syncFully(one);

  one.network.isOffline = true;
  one.dispatch(setProfileWeight(''));
  await expect(one.dispatch(saveMyProfile())).rejects.toBeDefined();
  // Typed after the failed save and never saved, so the restart has to drop it, while the emptied
  // weight from the save must remain.
  one.dispatch(setProfileName('Typed'));
  expect(hasUnsentData(one.state)).toBe(true);
  await one.restart();
  one.network.isOffline = false;
  await syncFully(one);
  expect(hasUnsentData(one.state)).toBe(false);

  await syncFully(other);
  for (const phone of [one, other]) {
    expect(factsOf(phone).name).toBe('Ann');
    // An emptied weight may be null or absent; both count as empty.
    expect(factsOf(phone).weight ?? null).toBeNull();
  }
  expect(await account.call('syncGetRecordPost', { type: 'user_profile_record' })).toMatchObject({
    content: { name: 'Ann' },
  });
});

test('a refused fact waits, and holds back neither the sync nor a later edit', async () => {
  const { one, other } = await twoPhones();
  other.dispatch(setProfileWeight('82'));
  await other.dispatch(saveMyProfile());

  one.network.refuse('syncUpdateRecordPost', 999, 9);
  one.dispatch(setProfileName('Ann'));
  await expect(one.dispatch(saveMyProfile())).rejects.toBeDefined();
  await syncFully(one);
  // The refused name stays on the phone, and the other phone's weight arrives all the same.
  expect(factsOf(one)).toMatchObject({ name: 'Ann', weight: 82 });
  expect(hasUnsentData(one.state)).toBe(true);
  one.network.mend();
  await syncFully(one);
  expect((await other.dispatch(updateMyProfile())).content).toMatchObject({ name: 'Ann', weight: 82 });
});

test('a weight whose answer was lost gives way to a later one from another phone, but a change made since does not', async () => {
  const { one, other, agree } = await twoPhones();
  async function save(phone: TestPhone, weight: string) {
    phone.dispatch(setProfileWeight(weight));
    await phone.dispatch(saveMyProfile());
  }
  // The server has taken the weight, but the phone sees a failure and still counts it as unsent.
  async function loseAnswer(weight: string) {
    one.network.loseAnswer('syncUpdateRecordPost');
    await expect(save(one, weight)).rejects.toBeDefined();
    await one.restart();
  }
  await loseAnswer('70');
  // Later than the 70 that had arrived. Sending 70 once more would undo it, so the first phone
  // must recognise its own value as delivered.
  await save(other, '65');
  await agree();
  expect([one, other].map((phone) => factsOf(phone).weight)).toEqual([65, 65]);
  expect(hasUnsentData(one.state)).toBe(false);

  await loseAnswer('71');
  await save(other, '66');
  // Makes the save of 72 fail too, so it is still unsent when the phones sync. Unlike 71, it was
  // entered after the other phone's 66 and has to win.
  one.network.loseRequest('syncGetRecordPost');
  await expect(save(one, '72')).rejects.toBeDefined();
  await agree();
  expect([one, other].map((phone) => factsOf(phone).weight)).toEqual([72, 72]);
});

test('a fact that is saved again during its first save keeps the later value, whichever request arrives first', async () => {
  const { one, agree } = await twoPhones();
  const held = one.network.hold('syncUpdateRecordPost');
  one.dispatch(setProfileWeight('70'));
  const first = one.dispatch(saveMyProfile());
  await held.reached;
  one.dispatch(setProfileWeight('71'));
  const second = one.dispatch(saveMyProfile());
  // Gives the second save time to get as far as it can while the first request is held, so that 71
  // may overtake 70.
  await settle();
  held.release();
  await Promise.all([first, second]);
  await agree();
  expect(factsOf(one).weight).toBe(71);
});
