import { addField } from '@/modules/Fields/actions';
import * as user from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';

beforeEach(() =>
  jest.useFakeTimers({
    now: Date.parse('2024-03-14T15:00Z'),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  }),
);

test('what is written on one phone turns up on the other', async () => {
  const server = new TestServer();
  const account = await server.createAccount();
  const [one, other] = [await TestPhone.start(server, account), await TestPhone.start(server, account)];
  user.addCondition(one, { value: 'Old knee' });
  await user.addMedication(one, { purpose: [-1] });
  await one.dispatch(addField('symptom', 'Itch'));
  const symptom = user.ownValues(one, 'symptom').map(({ id }) => id);
  user.writeRecord(one, {
    note: 'Bad night',
    fields: { symptom },
    medications: { '-1': { typeOfMedication: 'ineffective' } },
  });
  await user.syncFully(one);
  await user.syncFully(other);
  expect(user.viewOf(other)).toEqual(user.viewOf(one));
  expect(user.viewOf(other)).toMatchObject({
    entries: [
      { note: 'Bad night', values: ['symptom: Itch'], medications: ['ineffective: Ibuprofen 200 tablets'] },
    ],
    medications: [{ purposes: ['Old knee'] }],
  });
});
