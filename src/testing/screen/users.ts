import { ibuprofen, serverEntry } from '../server/exampleAccount';
import type { RunningApp } from './startApp';

/** Who holds the phone: somebody who has just installed the app, who uses it without an account, or with one. */
export const users = ['newcomer', 'guest', 'patient'] as const;
export type UserName = (typeof users)[number];

async function passOnboarding({ hook, wait }: RunningApp): Promise<void> {
  hook.store.dispatch({
    type: 'APP_UPDATE_SETTINGS',
    payload: { eulaAccepted: 1, wizardFirstStepViewed: true, wizardSecondStepViewed: true },
  });
  await wait(1000);
}

/** Signs in to an account that has a clinic, a medication and an entry. */
async function signIn({ hook, server, wait }: RunningApp): Promise<void> {
  const account = await server.createAccount('patient@clinic.example');
  await account.call('syncAddMedicationPost', ibuprofen);
  const timing = Date.now() - 2 * 86_400_000;
  const content = {
    timing,
    time_offset: 0,
    severity: 7,
    location: ['Shoulder (Right)'],
    notes: 'After a long walk',
  };
  await account.call('syncCreateRecordsPost', { params: [serverEntry(content, { created: timing })] });
  hook.store.dispatch({ type: 'LOGIN_SUCCESS', payload: await server.logIn(account) });
  hook.store.dispatch({ type: 'PAIN_GUIDE_INTRODUCED' });
  // As after a log-in. The home screen fetches the diary when it opens.
  hook.navigation.reset({ routes: [] });
  await wait(5000);
}

/** Makes the phone that of the next user in the list. */
export async function becomeNext(app: RunningApp, user: UserName): Promise<void> {
  app.hook.navigation.reset({ routes: [] });
  if (user === 'guest') await passOnboarding(app);
  if (user === 'patient') await signIn(app);
}
