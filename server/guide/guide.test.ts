/*
 * Runs the guide's handlers through a test server and checks that what one account marks, writes
 * or finishes stays with that account. Ann acts and Bob only reads, so each of his answers has to
 * equal that of an account without any rows.
 */
import { TestServer } from '@/testing/server/TestServer';

async function twoAccounts() {
  const server = new TestServer();
  return [await server.createAccount(), await server.createAccount()] as const;
}

test('bookmarks and feedback belong to one account', async () => {
  const [ann, bob] = await twoAccounts();
  // Ids come as numbers and as text. Both have to reach the same numeric article, or '2' would be
  // missing from the list below.
  await ann.call('painGuideAddContentToBookmarksPost', [1, '2']);
  await ann.call('painGuideSendContentFeedbackPost', { content_id: 2, helpful: false, message: 'Too short' });
  await ann.call('painGuideRemoveContentFromBookmarksPost', [1]);

  expect(await ann.call('painGuideListBookmarkedContentPost', {})).toMatchObject([
    { id: 2, bookmarked: true },
  ]);
  expect(await ann.call('painGuideGetContentFeedbackPost', { content_id: 2 })).toEqual({
    feedback: { helpful: false, message: 'Too short' },
  });
  // Article 1 has a row by now, from its bookmark, but no verdict in it. That has to read the same
  // as no row.
  expect(await ann.call('painGuideGetContentFeedbackPost', { content_id: 1 })).toEqual({});
  expect(await bob.call('painGuideListBookmarkedContentPost', {})).toEqual([]);
  expect(await bob.call('painGuideGetContentFeedbackPost', { content_id: 2 })).toEqual({});
});

test('an unknown article answers without content', async () => {
  const [ann] = await twoAccounts();
  expect(await ann.call('painGuideGetContentPost', { content_id: 99 })).toEqual({});
});

test('a finished module unlocks the next one, for good and for its account only', async () => {
  const [ann, bob] = await twoAccounts();
  await ann.call('programsUpdateProgramProgressPost', { program_id: 1, progress: 100, data: 'first' });
  // The lower percentage is dropped, since the larger of 100 and 30 stays, while the data is
  // replaced.
  await ann.call('programsUpdateProgramProgressPost', { program_id: 1, progress: 30, data: 'second' });

  expect(await ann.call('programsListProgramsPost', {})).toMatchObject([
    { progress: 100, available: true },
    { progress: 0, available: true },
    { available: false, related_program_ids: [2, 1], next_program_ids: [] },
  ]);
  expect(await ann.call('programsGetProgramProgressPost', { program_id: 1 })).toEqual({ data: 'second' });
  expect(await bob.call('programsGetProgramProgressPost', { program_id: 1 })).toEqual({ data: null });
  expect((await bob.call('programsListProgramsPost', {}))[1]?.available).toBe(false);
});
