/*
 * Runs one unanswered permission screen through a store: offered, held back for the rest of that
 * run, then offered again once the app opens.
 */
import { appOpen } from '@/core/store/actions';
import { notificationPermission } from '@/platform/fakes/permissions';
import { exampleStore } from '@/testing/exampleStore';
import { notificationsOffered } from './actions';
import { shouldOfferNotifications } from './shouldOfferNotifications';

test('a permission screen that was left unanswered comes back with the next start, not before', async () => {
  // A granted permission would make each answer false, whatever the store says.
  notificationPermission.granted = false;
  const { dispatch, getState } = exampleStore({ intro: { notificationsViewed: false } });
  expect(await shouldOfferNotifications(getState())).toBe(true);
  dispatch(notificationsOffered());
  expect(await shouldOfferNotifications(getState())).toBe(false);
  dispatch(appOpen());
  expect(await shouldOfferNotifications(getState())).toBe(true);
});
