/*
 * Opens the questionnaire screen of a logged-in user and plays the survey page that runs inside
 * its web view. Messages posted in the page's name are stored as answers on the phone, and a
 * result is sent to the server, after which the stored answers go. The tests hold or lose single
 * requests to look at the states in between.
 */
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';
import { TestServer } from '@/testing/server/TestServer';

const SUBMIT = 'questionnaireSubmitQuestionnairePost';

async function openList() {
  const server = new TestServer();
  const account = await server.createAccount('ann@clinic.example');
  const user = await server.logIn(account);

  const app = await launch(new Phone());
  // Only now: each launch brings Expo's own.
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  await app.passOnboarding();
  const store = await app.getStore();
  // Logs in by a dispatched action instead of the form, with a user that the test server has
  // really logged in.
  await app.act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload: user, isNewUser: true }));
  const { rootNavigation } = jest.requireActual('@/core/navigation/rootNavigation');
  const openScreen = (params?: object) =>
    app.act(async () => rootNavigation.navigate('common', { screen: 'questionnaires', params }));

  /** Plays the survey page of the open questionnaire. */
  async function post(name: string, message: object) {
    const view = await app.screen.findByLabelText(name, {}, { timeout: 10_000 });
    // Makes sure that the view holds a survey before a message is sent in its name.
    expect(view.props.newSource.html).toContain('loadSurvey');
    const nativeEvent = { url: 'https://page.brelvio.invalid', data: JSON.stringify(message) };
    await app.fireEvent(view, 'message', { nativeEvent });
  }
  const stored = () => store.getState().questionnaires.incompleteQuestionnaires;
  return { app, network: server.network, openScreen, post, stored };
}

test('a link opens its questionnaire, and going back while it is sent lets the sending finish', async () => {
  const { app, network, openScreen, post, stored } = await openList();
  await openScreen({ institution_id: '1', questionnaire_id: '11', responses_mode: '0' });
  await post('Your week', { name: 'pain', value: 2 });

  const held = network.hold(SUBMIT);
  await post('Your week', { result: { pain: 2 } });
  const sending = 'Sending questionnaire result to server...';
  await app.see(sending);
  const { AccessibilityInfo } = jest.requireActual('react-native');
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith(sending);
  await app.pressBack();
  await app.see('1 out of 3');
  // Until the server has answered, the answers stay on the phone and the count remains at 1, even
  // though the screen was left.
  expect(Object.values(stored())).toEqual([{ pain: 2 }]);

  held.release();
  await app.see('2 out of 3');
  expect(stored()).toEqual({});
});

test('a completed questionnaire stores and sends nothing, whatever its page says', async () => {
  const { app, network, openScreen, post, stored } = await openList();
  await openScreen();
  await app.press(/First visit/);
  await post('First visit', { name: 'pain', value: 2 });
  await post('First visit', { result: { pain: 2 } });
  // Gives a wrongly started sending the time to show up in the calls.
  await app.wait(500);
  expect(stored()).toEqual({});
  expect(network.calls.map(({ name }) => name)).not.toContain(SUBMIT);
});

test('when the sync fails on the way in, that is told and the list is shown', async () => {
  const { app, network, openScreen } = await openList();
  await app.wait(3000);
  // Spares only the request for the list, so the sync fails while the questionnaires still arrive.
  network.loseRequest(({ name }) => name !== 'questionnaireGetQuestionnairesPost', Infinity);
  await openScreen();
  await app.see('Data connection cannot be established');
  await app.see('1 out of 3');
});

test('a list that never came can be asked for again, and a stored one waits for nothing', async () => {
  const { app, network, openScreen } = await openList();
  await app.wait(3000);
  network.loseRequest(() => true, Infinity);
  await openScreen();
  await app.see('Retry');
  // A list that couldn't be fetched must not pass for an empty one.
  expect(app.screen.queryByText(/No questionnaires need to be completed/)).toBeNull();
  network.mend();
  await app.press('Retry');
  await app.see('1 out of 3');
  await app.pressBack();
  // Both requests stay held to the end, so the count can only come from what the phone has stored.
  network.hold(({ name }) => name === 'syncGetAllRecordsPost');
  network.hold('questionnaireGetQuestionnairesPost');
  await openScreen();
  await app.see('1 out of 3');
});
