/*
 * Runs the app against a test server and follows its articles, categories and modules from opening
 * to report. A shared helper signs in and hands out functions that open a screen by its route,
 * find a web page by its label, post messages as that page would and read the requests that the
 * network recorded. Several tests hold or lose requests or wait past the app's own delays, so the
 * order of their steps is part of what they check.
 */
import { network } from '@/testing/phone/kotlin/network';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';
import { TestServer } from '@/testing/server/TestServer';

/**
 * A test can pass its own server, so that requests are already being lost while the log-in loads
 * the first data.
 */
async function signedIn(server = new TestServer()) {
  const account = await server.createAccount();
  const payload = await server.logIn(account);
  const phone = new Phone();
  const app = await launch(phone);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  await app.passOnboarding();
  expect(app.screen.queryByText('Vuvi Rovaz')).toBeNull();
  const store = await app.getStore();
  await app.act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload, isNewUser: true }));

  const { rootNavigation } = jest.requireActual('@/core/navigation/rootNavigation');
  const open = (screen: string, params: object) =>
    app.act(async () => rootNavigation.navigate('common', { screen, params }));
  const viewOf = (label: string) => app.screen.findByLabelText(label, {}, { timeout: 10_000 });
  // Hands the view the event that a page's message causes; url says which page sent it, and a test
  // can pass another one to play a foreign page.
  async function post(label: string, message: object, url = 'http://guide.brelvio.invalid') {
    await app.fireEvent(await viewOf(label), 'message', {
      nativeEvent: { url, data: JSON.stringify(message) },
    });
  }
  const sent = (name: string) =>
    server.network.calls.filter((call) => call.name === name).map(({ body }) => JSON.parse(body));
  return { app, phone, server, account, store, open, viewOf, post, sent };
}

test('a link shows what it names, and an article counts as read after its end and 15 seconds', async () => {
  const { app, phone, open, viewOf, post, sent } = await signedIn();
  await app.act(async () => phone.memory(network).changeTo('NONE'));
  await app.press(/Vuvi Rovaz/, 'tab');
  await app.see(/Internet connection cannot be established/);
  // Nothing is reported when an app that comes to the foreground gets its network back.
  phone.memory(network).changeTo('WIFI', { isReported: false });
  await app.emit('appStateDidChange', { app_state: 'active' });
  await app.press(/Vuvi Rovaz/, 'tab');
  app.screen.getByRole('tab', { name: /Vuvi Rovaz/, selected: true });

  await open('painGuideCategories', { category_id: '3' });
  await app.see('Before an appointment');
  await open('painGuideCategories', { category_id: '4' });
  await app.see('Mira’s Sundays');

  await open('painGuideContent', { id: '1' });
  await post('Your own scale', { height: 1200 });
  // Longer than 15 seconds, but the first article is never scrolled to its end, so it has to stay
  // at accessed.
  await app.wait(16_000);
  await open('painGuideContent', { id: '2' });
  await post('Words for pain', { height: 1200 });
  let scroller = await viewOf('Words for pain');
  // Climbs from the page to the native scroll view around it, where the scroll event has to
  // arrive; with no such view above, the loop fails at the missing parent.
  while (scroller.type !== 'RCTScrollView') scroller = scroller.parent!;
  // The bottom edge shown is at 700 + 501 = 1201, just past the page's height of 1200.
  const nativeEvent = { layoutMeasurement: { height: 700 }, contentOffset: { y: 501 } };
  await app.fireEvent.scroll(scroller, { nativeEvent });
  await app.wait(10_000);
  const statuses = () =>
    sent('painGuideSetContentInteractionStatusPost').map((call) => Object.values(call).join(' '));
  // The end was reached, but 10 seconds are too few for article 2; the 6 seconds that follow make
  // it 16.
  expect(statuses()).toEqual(['1 accessed', '2 accessed']);
  await app.wait(6000);
  expect(statuses()).toEqual(['1 accessed', '2 accessed', '2 completed']);
});

test('a slow module does not replace the one opened after it, and only that one’s own page is heard', async () => {
  const { app, server, account, open, viewOf, post, sent } = await signedIn();
  // Module 2 stays locked until module 1 is completed.
  await account.call('programsUpdateProgramProgressPost', { program_id: 1, progress: 100, data: '{}' });
  // The answer for module 1 is kept back until module 2 is on the screen, so it arrives last.
  const slow = server.network.hold('programsGetProgramBodyPost', 'answer');
  await open('painGuideProgram', { program_id: '1' });
  await app.wait(500);
  await open('painGuideProgram', { program_id: '2' });
  await viewOf('Program');
  slow.release();
  await app.wait(500);
  expect((await viewOf('Program')).props.newSource.html).toContain('Sample 2');

  // This 100 comes from another address and must not be sent on; toMatchObject compares the
  // lengths of arrays, so one report too many would fail below.
  await post('Program', { progress: 100 }, 'https://www.youtube.com');
  await post('Program', { progress: 40 });
  await app.wait(500);
  expect(sent('programsUpdateProgramProgressPost')).toMatchObject([{ program_id: 2, progress: 40 }]);
});

test('a category, an article or a module that fails to load says so, and can be asked for again', async () => {
  const { app, server, open, viewOf } = await signedIn();
  server.network.loseRequest('painGuideListContentByCategoryPost');
  await open('painGuideCategories', { category_id: '3' });
  await app.see('Failed to retrieve content');
  await app.press(/Retry/);
  await app.see('Before an appointment');

  server.network.loseRequest('painGuideGetContentFeedbackPost');
  await open('painGuideContent', { id: '1' });
  await app.see('Failed to retrieve content');
  await app.press(/Retry/);
  await viewOf('Your own scale');

  // This request is neither answered nor refused, so the app has to give up by itself within the
  // 20 seconds.
  server.network.hold('programsGetProgramProgressPost');
  await open('painGuideProgram', { program_id: '1' });
  await app.wait(20_000);
  await app.see('Failed to retrieve program');
  await app.press(/Retry/);
  await viewOf('Program');
});

test('what the pages have stored goes at a logout, and not before', async () => {
  const { app, phone, store, open, viewOf } = await signedIn();
  await open('painGuideProgram', { program_id: '1' });
  await viewOf('Program');
  // Opening a module must not clear the storage, or the check after the logout would prove
  // nothing.
  expect(phone.calls).not.toContainEqual(['clearWebStorage']);
  await app.act(async () => store.dispatch({ type: 'LOGOUT' }));
  expect(phone.calls).toContainEqual(['clearWebStorage']);
});

test('what failed to load at the start loads at the next look, and the categories whenever they are missing', async () => {
  const server = new TestServer();
  // Infinity keeps losing the matching requests until mend is called, the first try of the
  // category below among them.
  server.network.loseRequest(({ name }) => /^(painGuide|programs)/.test(name ?? ''), Infinity);
  const { app, open } = await signedIn(server);
  await app.press(/Vuvi Rovaz/, 'tab');
  await app.wait(1000);
  expect(app.screen.queryByText('Learn About Pain')).toBeNull();
  await open('painGuideCategories', { category_id: '3' });
  await app.see('Failed to retrieve content');
  server.network.mend();
  await app.press(/Retry/);
  await app.see('Before an appointment');
  await app.pressBack();
  await app.see('Your own scale');
});

test('a message that was told as stored outlives the answer that was changed meanwhile', async () => {
  const { app, server, open, viewOf, sent } = await signedIn();
  await open('painGuideContent', { id: '1' });
  await viewOf('Your own scale');
  await app.press('Yes');
  await app.fireEvent.changeText(await app.screen.findByLabelText('Additional feedback'), 'Very clear');
  // The text is still under way while the answer changes from Yes to No, so its success is told
  // only after that change.
  const message = server.network.hold('painGuideSendContentFeedbackPost');
  await app.press(/Send feedback/i);
  await app.press('No');
  message.release();
  await app.see('Feedback updated');
  await app.wait(1000);
  // The request sent last must carry both the new answer and the text that was sent before it.
  expect(sent('painGuideSendContentFeedbackPost').at(-1)).toMatchObject({
    helpful: false,
    message: 'Very clear',
  });
});

test('a link opens no module that is locked, and the end of the module before it unlocks it at once', async () => {
  const { app, open, viewOf, post } = await signedIn();
  await open('painGuideProgram', { program_id: '2' });
  await app.see(/once you have completed the one before it/);
  await open('painGuideProgram', { program_id: '1' });
  await viewOf('Program');
  await post('Program', { progress: 100 });
  // The page asks for the next module, which was refused at the start of this test.
  await post('Program', { action: 'NEXT_MODULE' });
  await app.wait(1000);
  expect((await viewOf('Program')).props.newSource.html).toContain('Sample 2');
});
