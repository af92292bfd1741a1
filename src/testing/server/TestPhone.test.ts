/*
 * Checks that a fault ordered on a phone's network hits a single call, and that a restart cuts the
 * old app off from its answers. Each case sends the same condition, asks the server whether it
 * arrived, then sends it again.
 */
import { request } from '@/core/server/request';
import { anyCall, type Network } from './Network';
import { TestPhone } from './TestPhone';
import { TestServer } from './TestServer';

const addMigraine = request('syncAddConditionPost', { condition: { fid: -1, value: 'Migraine' } });

async function setUp() {
  const server = new TestServer();
  const account = await server.createAccount();
  const phone = await TestPhone.start(server, account);
  // Asks through the account's own `call`, which bypasses `phone.network`, so the question neither
  // uses up a fault nor gets held.
  async function isApplied() {
    const profile = await account.call('syncGetRecordPost', { type: 'user_profile_record' });
    return JSON.stringify(profile).includes('Migraine');
  }
  return { phone, isApplied };
}

beforeEach(() => jest.useFakeTimers());

test.each<[string, (network: Network) => void, boolean]>([
  ['a refusal', (network) => network.refuse('syncAddConditionPost', 215), false],
  ['a lost request', (network) => network.loseRequest(anyCall), false],
  ['a lost answer', (network) => network.loseAnswer(anyCall), true],
])('%s fails one call', async (_name, order, applied) => {
  const { phone, isApplied } = await setUp();
  order(phone.network);
  await expect(phone.dispatch(addMigraine)).rejects.toBeDefined();
  expect(await isApplied()).toBe(applied);
  // The first call used up the fault, so this one must pass, even where the server already has the
  // condition.
  await phone.dispatch(addMigraine);
});

test.each([
  ['request', false],
  ['answer', true],
] as const)('a restart keeps the user, and the ended app never gets its held %s', async (part, applied) => {
  const { phone, isApplied } = await setUp();
  const held = phone.network.hold(anyCall, part);
  const call = phone.dispatch(addMigraine);
  await held.reached;
  expect(await isApplied()).toBe(applied);
  await phone.restart();
  // A held request still goes on to the server now, but the old client throws because the phone
  // has started again since.
  held.release();
  await expect(call).rejects.toBeDefined();
  await phone.dispatch(addMigraine);
});
