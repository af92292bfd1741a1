/*
 * Runs the sync thunk on example stores with a replaced sync and mocked navigation, and checks
 * what the user is told in the end: one toast for success or failure, or the log-in screen without
 * an account.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { AuthUser } from '@/modules/Auth/model';
import { Toast } from '@/shared/components';
import { exampleStore } from '@/testing/exampleStore';
import { startSync } from './startSync';

jest.mock('@/core/navigation/rootNavigation', () => ({ rootNavigation: { navigate: jest.fn() } }));
jest.useFakeTimers();

test.each([
  ['succeeds', () => Promise.resolve(), 'Synchronization successful'],
  ['fails', () => Promise.reject({ result_msg: 'No network' }), 'No network'],
])('a sync that %s is told so', async (_case, run, text) => {
  const store = exampleStore({ auth: { user: { user_id: 1 } as AuthUser } }, { sync: () => run });
  const show = jest.spyOn(Toast, 'show').mockClear();
  void store.dispatch(startSync());
  // The asynchronous form lets the promises settle between timers. The success toast waits 2000 ms
  // after the sync, so a shorter time would miss it.
  await jest.advanceTimersByTimeAsync(2000);
  expect(show.mock.calls.map(([toast]) => toast.text)).toEqual([text]);
});

test('without an account the button leads to the log-in', async () => {
  await exampleStore().dispatch(startSync());
  expect(rootNavigation.navigate).toHaveBeenCalledWith('auth', { screen: 'login' });
});
