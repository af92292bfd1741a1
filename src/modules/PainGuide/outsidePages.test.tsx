/*
 * Checks where links in articles and modules lead, and what the app reads from the messages their
 * pages post. The links module is a fake that records the addresses handed to the system, so a
 * test can tell a link that was passed on from one that was dropped.
 */
import { links } from '@/platform/fakes/links';
import * as article from './Article/articlePage';
import { baseAddress } from './outsidePages';
import * as program from './Program/programPage';

// Without this, addresses from an earlier case would count in the next one.
beforeEach(() => (links.opened.length = 0));

test.each([
  ['https://www.youtube.com/embed/a', 'inside'],
  ['https://youtube-nocookie.com/embed/a', 'inside'],
  [`${baseAddress}#second`, 'inside'],
  [`${baseAddress}second.html`, 'nowhere'],
  ['https://evil.test/youtube.com', 'outside'],
  ['https://youtube.com.evil.test/', 'outside'],
  ['https://notyoutube.com/', 'outside'],
  ['https://youtube.com@evil.test/', 'outside'],
  ['mailto:help@example.org', 'outside'],
  ['tel:112', 'outside'],
  ['intent://youtube.com/#Intent;end', 'nowhere'],
  ['file:///data/diary.db', 'nowhere'],
  ['brv://logout', 'nowhere'],
  ['javascript:alert(1)', 'nowhere'],
  ['https://www.brelvio.example/privacy-frame', 'nowhere'],
])('a module’s link to %s loads %s', (address, where) => {
  expect(program.followLink(address)).toBe(where === 'inside');
  expect(links.opened).toEqual(where === 'outside' ? [address] : []);
});

// Each case lists the arguments of every call to show, then how many addresses went to the system.
// The ids arrive as numbers, and the second is undefined if the link has only one.
test.each([
  [`${baseAddress}guide/content/34/2`, [[34, 2]], 0],
  [`${baseAddress}guide/content/34`, [[34, undefined]], 0],
  [`${baseAddress}guide/content/`, [], 0],
  [`${baseAddress}second.html`, [], 0],
  ['https://example.org/guide/content/34', [], 1],
  ['intent://guide/content/34', [], 0],
])('an article stays in its view at a link to %s', (address, shown, opened) => {
  const show = jest.fn();
  expect(article.followLink(address, show)).toBe(false);
  expect(show.mock.calls).toEqual(shown);
  expect(links.opened).toHaveLength(opened);
});

// A message with fullscreen yields that alone, without its height. Text that isn't JSON gives
// undefined and doesn't throw.
test.each([
  ['{"height":1200}', { height: 1200 }],
  ['{"height":1200,"fullscreen":0}', { fullscreen: false }],
  ['{"height":"tall"}', undefined],
  ['null', undefined],
  ['{', undefined],
])('an article posts %s', (text, message) => expect(article.readMessage(text)).toEqual(message));

// A bare object without an action counts as a progress record and keeps fields unknown to the app,
// such as "own". A progress that is no number is dropped from the record. For backcount, "2" is
// read as 2, and 0 becomes 1.
test.each([
  ['{"progress":30,"own":1}', { action: 'PROGRESS_UPDATE', record: { progress: 30, own: 1 } }],
  ['{"action":"PROGRESS_UPDATE","payload":{"progress":"all"}}', { action: 'PROGRESS_UPDATE', record: {} }],
  ['{"action":"PROGRESS_UPDATE"}', undefined],
  ['{"action":"PREV_MODULE","payload":{"backcount":"2"}}', { action: 'PREV_MODULE', backcount: 2 }],
  ['{"action":"PREV_MODULE","payload":{"backcount":0}}', { action: 'PREV_MODULE', backcount: 1 }],
  ['{"action":"LOGOUT"}', undefined],
  ['[]', undefined],
  ['7', undefined],
])('a module posts %s', (text, message) => expect(program.readMessage(text)).toEqual(message));
