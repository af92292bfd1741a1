/*
 * Checks that a diary survives leaving its account: `unsendDiary` prepares the data, and the next
 * sign-in sends them. `writeDiary` fills a phone and `leaveAccount` takes it out of the account.
 * One test then signs in to a new account, the other to the old one.
 */
import { authFlush } from '@/modules/Auth/login';
import { changePositions, changeShow } from '@/modules/Fields/actions';
import { deleteRecord } from '@/modules/Records/actions';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { conditionOn, entryOn, medicationOn, stopTheClock, twoPhones } from '@/testing/server/twoPhones';
import { unsendDiary } from './unsendDiary';

beforeEach(stopTheClock);

/** A diary in which there is something of everything. */
async function writeDiary(phone: TestPhone) {
  // One condition comes with a given id and one without, so the medication below has a purpose of
  // each kind.
  user.addCondition(phone, { fid: 78, value: 'Migraine' });
  user.addCondition(phone, { value: 'My knee' });
  for (const name of ['Dull', 'Late']) {
    phone.dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'symptom', fieldName: name } });
  }
  await user.addMedication(phone, { strength: '1', purpose: [78, conditionOn(phone, 1).fid] });
  // Values and medication are synced before their ids are read, so the record and the positions
  // below refer to ids that the server knows.
  await user.syncFully(phone);
  const [dull, late] = user.ownValues(phone, 'symptom');
  const { nid } = medicationOn(phone);
  user.writeRecord(phone, {
    note: 'Kept',
    fields: { symptom: [0, dull!.id] },
    medications: { [nid]: { typeOfMedication: 'alleviating' as const, dosage: '2' } },
  });
  user.writeRecord(phone, { note: 'Deleted' });
  user.writeReflection(phone, { note: 'Fine' });
  phone.dispatch(changeShow('location', 1, false));
  phone.dispatch(changePositions('symptom', [{ id: late!.id, position: 70 }]));
  phone.dispatch({ type: 'SET_WEIGHT', payload: '70' });
  phone.dispatch({ type: 'SAVE_MY_PROFILE' });
  await user.syncFully(phone);
}

const orderOn = (phone: TestPhone) =>
  user.ownValues(phone, 'symptom').map(({ name, position }) => [name, position]);

async function leaveAccount(phone: TestPhone) {
  // The diary has to be marked as unsent before the login data go. The restart then shows that the
  // result was stored and not just held in memory.
  phone.dispatch(unsendDiary());
  phone.dispatch(authFlush());
  await phone.restart();
}

test('a whole diary goes into another account', async () => {
  const { server, one } = await twoPhones();
  await writeDiary(one);
  await one.dispatch(deleteRecord(entryOn(one, 'Deleted')));
  await user.syncFully(one);
  const before = [user.viewOf(one), orderOn(one)];

  await leaveAccount(one);
  const account = await server.createAccount();
  await one.signIn(account);
  await user.syncFully(one);
  // This phone never held the diary, so all it shows must have reached the server under the new
  // account.
  const newPhone = await TestPhone.start(server, account);
  await user.syncFully(newPhone);
  expect([user.viewOf(one), orderOn(one)]).toEqual(before);
  expect([user.viewOf(newPhone), orderOn(newPhone)]).toEqual(before);
  expect(newPhone.state.profile.content.weight).toBe(70);
});

test('one that returns to its account doubles nothing, and leaves what was written there since', async () => {
  const { account, one, other, agree } = await twoPhones();
  await writeDiary(one);
  await agree();
  await leaveAccount(one);
  user.writeEntry(other, { note: 'Changed' }, entryOn(other, 'Kept'));
  await other.dispatch(deleteRecord(entryOn(other, 'Deleted')));
  await user.syncFully(other);
  const before = user.viewOf(other);
  await one.signIn(account);
  // The returning phone still holds the old 'Kept' and the deleted entry. Neither may win over the
  // newer state on the server.
  expect(await agree()).toEqual(before);
});
