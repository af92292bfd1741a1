import { sync } from '@/core/server/sync';
import { keepDiary } from '@/modules/Auth/keepDiary';
import * as intro from '@/modules/IntroState/actions';
import type { ProfileContent } from '@/modules/Profile/model';
import { exampleAccount, ibuprofen } from '@/testing/server/exampleAccount';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { wizardViewed } from './actions';

const gabapentin = 8;

/** Signed in before the wizard's end, with back pain and gabapentin checked. Nothing has come from the server yet. */
async function loginFromWizard(held: { readonly condition?: string; readonly medication?: string } = {}) {
  const server = new TestServer();
  const account = await exampleAccount(server);
  const { condition: value, medication: common_name } = held;
  if (value) await account.call('syncAddConditionPost', { condition: { fid: 12, value } });
  if (common_name) await account.call('syncAddMedicationPost', { ...ibuprofen, common_name });
  const phone = await TestPhone.start(server);
  phone.dispatch(intro.updateUnsyncPainCondition(79));
  await phone.dispatch(intro.updateUnsyncMedication(gabapentin));
  await phone.signIn(account);
  return { server, account, phone };
}

const namesIn = ({ condition = [], medications = [] }: ProfileContent) => [
  condition.map(({ value }) => value),
  medications.map(({ common_name }) => common_name),
];

test.each([
  [{}, 'log-in', ['Back Pain'], ['Gabapentin']],
  [{ condition: 'Gout' }, 'log-in', ['Gout'], ['Gabapentin']],
  [{ medication: 'Aspirin' }, 'log-in', ['Back Pain'], ['Aspirin']],
  // The wizard stays when the first sync fails.
  [{ medication: 'Aspirin' }, 'last button', ['Back Pain'], ['Aspirin']],
] as const)(
  'an account with %j takes over only what it lacks, once it has been fetched, after the %s',
  async (held, end, ...expected) => {
    const { account, phone } = await loginFromWizard(held);
    await phone.dispatch(end === 'log-in' ? intro.loginFromIntro() : wizardViewed());
    phone.network.isOffline = true;
    await phone.dispatch(sync()).catch(() => undefined);
    expect(namesIn(phone.state.profile.content)).toEqual([[], []]);

    await phone.restart();
    phone.network.isOffline = false;
    await phone.dispatch(sync());
    expect(namesIn(phone.state.profile.content)).toEqual(expected);
    await phone.dispatch(sync());
    expect(namesIn(await account.profile())).toEqual(expected);
  },
);

test.each([true, false])(
  'a logout leaves the next account no picks, after the wizard: %s',
  async (isOver) => {
    const { server, phone } = await loginFromWizard();
    if (isOver) phone.dispatch(intro.loginFromIntro());
    phone.dispatch({ type: 'LOGOUT' });
    await phone.signIn(await server.createAccount('bob@example.org'));
    phone.dispatch(intro.loginFromIntro());
    await phone.dispatch(sync());
    expect(namesIn(phone.state.profile.content)).toEqual([[], []]);
  },
);

test('whoever goes on without the account keeps the picks', async () => {
  const { phone } = await loginFromWizard();
  phone.dispatch(intro.loginFromIntro());
  phone.dispatch(keepDiary());
  expect(namesIn(phone.state.profile.content)).toEqual([['Back Pain'], ['Gabapentin']]);
});
