/*
 * Tests when the cards for a rating and for an account show, by dispatching saved records into an
 * example store until the configured threshold is met. It also checks that a repeated answer
 * doesn't bring a card back and that the server learns of a rating.
 */
import { getConfig } from '@/core/config/getConfig';
import { pause } from '@/core/pause';
import { getAnalytics } from '@/core/reporting/analytics';
import { setTrackingEnabled } from '@/core/reporting/tracking';
import type { AppStore } from '@/core/store/types';
import { painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { exampleAccount } from '@/testing/server/exampleAccount';
import { TestPhone } from '@/testing/server/TestPhone';
import {
  declineRating,
  declineSignUp,
  dismissRateCard,
  rateApp,
  showsRateCard,
  showsSignUpCard,
} from './prompts';

jest.mock('@/core/navigation/rootNavigation', () => ({}));

/**
 * The tests use this for the account card too, which works as long as that card's own threshold
 * isn't higher.
 */
const threshold = Number(getConfig('BRV_RATE_ME_RECORDS_ADDED_TO_SHOW'));

/**
 * Dispatches the success action directly, so the code that saves an entry isn't run.
 */
function addRecords(store: AppStore, count: number): AppStore {
  for (let added = 0; added < count; added++)
    store.dispatch({ type: 'SAVE_RECORD_SUCCESS', payload: painRecord({ id: -1 }) });
  return store;
}

test('the question for a rating comes at its threshold, and once more after it was put off', () => {
  const logEvent = jest.spyOn(getAnalytics(), 'logEvent').mockImplementation();
  setTrackingEnabled(true, true);
  const store = exampleStore();
  const showsAfter = (count: number) => showsRateCard(addRecords(store, count).getState());

  // The calls add up: the totals are threshold - 1, threshold and threshold + 1.
  expect([showsAfter(threshold - 1), showsAfter(1), showsAfter(1)]).toEqual([false, true, true]);
  // The second of these must do nothing, as the first has already taken the card away. If it went
  // through, it would find the card delayed and count as the final refusal.
  store.dispatch(declineRating());
  store.dispatch(declineRating());
  // Putting the question off starts the count again, so it takes as many new entries as the first
  // time.
  expect([showsAfter(threshold - 1), showsAfter(1)]).toEqual([false, true]);
  store.dispatch(declineRating());
  expect(showsAfter(threshold)).toBe(false);

  expect(logEvent.mock.calls.map(([name, { reason }]) => reason ?? name)).toEqual([
    'rate_app_message_received',
    'delay',
    'rate_app_message_received',
    'ignore',
  ]);
});

test.each([
  ['refusing', dismissRateCard, showsRateCard],
  ['rating', rateApp, showsRateCard],
  ['wanting no account', declineSignUp, showsSignUpCard],
])('%s twice in a row does not bring the card back', async (_case, answer, shows) => {
  const store = addRecords(exampleStore(), threshold);
  expect(shows(store.getState())).toBe(true);
  store.dispatch(answer());
  store.dispatch(answer());
  // The answer rateApp marks the card through a callback, which may come after dispatch has
  // returned.
  await pause(0);
  expect(shows(store.getState())).toBe(false);
});

test('a signed-in user is offered no account, and the server learns of the rating', async () => {
  const account = await exampleAccount();
  const { store } = await TestPhone.start(account.server, account);
  expect(showsSignUpCard(addRecords(store, threshold).getState())).toBe(false);

  store.dispatch(dismissRateCard());
  // The server is told in the background, so this asks until the flag is there; without it, only
  // the time limit of the test ends the loop.
  while (!(await account.profile()).android_rn_rated) await pause(10);
});
