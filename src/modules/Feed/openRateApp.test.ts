/*
 * Checks that the callback runs once if the store page opens, and not at all if opening is
 * refused.
 */
import { links } from '@/platform/fakes/links';
import { openRateApp } from './openRateApp';

test.each([
  ['opens', false, 1],
  ['does not open', true, 0],
])('a store that %s', async (_case, refused, ratings) => {
  Object.assign(links, { opened: [], refused });
  const onOpened = jest.fn();
  await openRateApp(onOpened);
  expect(onOpened).toHaveBeenCalledTimes(ratings);
});
