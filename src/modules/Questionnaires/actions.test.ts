/*
 * Runs the questionnaire actions on a test phone against a test server, from the first list to the
 * sent result. Each test starts from `patient`, then has the network fail, hold a call or lose an
 * answer to force one order of events. What the phone stores is compared with what the server has
 * kept.
 */
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import {
  awaitSubmission,
  retrieveQuestionnaires,
  submitQuestionnaire,
  updateQuestionnaireProgress,
} from './actions';
import { progressKey, progressOf } from './model';
import { allEntries, mapQuestionnaires } from './sections';

const LIST = 'questionnaireGetQuestionnairesPost';
const SUBMIT = 'questionnaireSubmitQuestionnairePost';
const answers = { pain: 3, sleep: 'well' };

/**
 * The list has to be there before the partial answer is dispatched, because the answer's key is
 * made from the due entry. So every test begins with `{ pain: 3 }` waiting for that entry.
 */
async function patient() {
  const server = new TestServer();
  const account = await server.createAccount('ann@clinic.example');
  const phone = await TestPhone.start(server, account);
  await phone.dispatch(retrieveQuestionnaires());
  // Rows that need an update sort before those to complete, which is why the first two can be
  // named by position.
  const [update, due] = allEntries(mapQuestionnaires(phone.state.questionnaires.questionnaires));
  phone.dispatch(updateQuestionnaireProgress(progressKey(due!), { name: 'pain', value: 3 }));
  // Asks the server through the account and not the phone, so it shows what has really arrived,
  // whatever the phone's state says.
  const responses = async () => (await account.call(LIST, {}))[0]?.questionnaires?.[0]?.responses;
  return { server, phone, update: update!, due: due!, responses };
}

test('only patients of the sample clinic get its questionnaires', async () => {
  const { server, phone } = await patient();
  expect(phone.state.questionnaires.questionnairesToBeCompleted).toBe(2);

  const other = await server.createAccount();
  expect(await other.call(LIST, {})).toEqual([]);
  const ids = { institution_id: '1', questionnaire_id: '11' };
  await expect(other.call('questionnaireGetQuestionnairePost', ids)).rejects.toThrow('HTTP 400');
});

test('the list and the partial answers outlive a failed call and a restart', async () => {
  const { phone } = await patient();
  // Taken before the network goes, so the comparison at the end covers the failed call and the
  // restart together.
  const before = phone.state.questionnaires;
  phone.network.isOffline = true;
  await expect(phone.dispatch(retrieveQuestionnaires())).rejects.toBeDefined();
  await phone.restart();
  expect(phone.state.questionnaires).toEqual(before);
});

test('partial answers of an older app go to the request that is due, and to no later one', async () => {
  const { phone, due } = await patient();
  // Without a payload this clears the partial answers of all entries. Only those under the bare id
  // "11", the key of an older app, are left for the restart to move.
  phone.dispatch({ type: 'QUESTIONNAIRES_CLEAR_PROGRESS' });
  phone.dispatch(updateQuestionnaireProgress('11', { name: 'pain', value: 4 }));
  await phone.restart();
  const stored = phone.state.questionnaires.incompleteQuestionnaires;
  expect(progressOf(due, stored)).toEqual({ pain: 4 });
  // The key holds the request and the institution, so a change in either one finds nothing.
  expect(progressOf({ ...due, request_id: 'next month' }, stored)).toBeUndefined();
  const { questionnaire } = due;
  const elsewhere = { ...due, questionnaire: { ...questionnaire, institution_id: '2' } };
  expect(progressOf(elsewhere, stored)).toBeUndefined();
});

test('a list that arrives after a logout is dropped', async () => {
  const { phone } = await patient();
  const held = phone.network.hold(LIST, 'answer');
  const retrieval = phone.dispatch(retrieveQuestionnaires());
  await held.reached;
  // The logout falls between the server's answer and its arrival. The retrieval belongs to the
  // session that has ended, so it must reject and leave the list empty.
  phone.dispatch({ type: 'LOGOUT' });
  held.release();
  await expect(retrieval).rejects.toBeDefined();
  expect(phone.state.questionnaires.questionnaires).toEqual([]);
});

test('an overtaken list does not bring back what has been sent', async () => {
  const { phone, due } = await patient();
  const held = phone.network.hold(LIST, 'answer');
  const slow = phone.dispatch(retrieveQuestionnaires());
  await held.reached;
  // Sending and the second retrieval both take higher numbers than the slow list. When that one is
  // released, its number is below `lastStored` and it returns without storing, which is also why
  // `slow` resolves.
  await phone.dispatch(submitQuestionnaire(due, answers, 1));
  await phone.dispatch(retrieveQuestionnaires());
  held.release();
  await slow;
  expect(phone.state.questionnaires.questionnairesToBeCompleted).toBe(1);
});

test('what has been sent is no longer asked for, though the only list to come is older', async () => {
  const { phone, due } = await patient();
  const held = phone.network.hold(LIST, 'answer');
  const slow = phone.dispatch(retrieveQuestionnaires());
  await held.reached;
  // No newer list follows here. The submission itself takes a number and stores the list without
  // the sent entry, and that alone must be enough to shut out the slow one.
  await phone.dispatch(submitQuestionnaire(due, answers, 1));
  held.release();
  await slow;
  const { questionnaires, questionnairesToBeCompleted } = phone.state.questionnaires;
  expect(allEntries(mapQuestionnaires(questionnaires)).map(({ name }) => name)).toEqual([
    'Your sleep',
    'First visit',
  ]);
  // Two rows are still shown, but only the update counts as due.
  expect(questionnairesToBeCompleted).toBe(1);
});

test('after a silent log-in the result is sent again', async () => {
  const { phone, due, responses } = await patient();
  phone.expireToken();
  await phone.dispatch(submitQuestionnaire(due, answers, 1));
  // An array in `toMatchObject` must match in length too, so this also proves that there is just
  // one response.
  expect(await responses()).toMatchObject([{ response: answers }]);
  expect(phone.state.questionnaires.incompleteQuestionnaires).toEqual({});
});

test('a lost answer keeps the partial answers, and the retry makes no second response', async () => {
  const { phone, due, responses } = await patient();
  phone.network.loseAnswer(SUBMIT);
  await expect(phone.dispatch(submitQuestionnaire(due, answers, 1))).rejects.toBeDefined();
  // The submission rejects before the step that clears the progress, so the answers are still
  // there for another attempt.
  expect(phone.state.questionnaires.incompleteQuestionnaires).toEqual({ [progressKey(due)]: { pain: 3 } });

  await phone.dispatch(submitQuestionnaire(due, answers, 2));
  expect(await responses()).toMatchObject([{ response: answers }]);
});

test('only an update names a response, and it leaves the answers of other entries alone', async () => {
  const { phone, update, due } = await patient();
  const lastBody = () => JSON.parse(phone.network.calls.at(-1)!.body);
  // Has the update's questionnaire and `response_id`, but the status of an entry to complete. Only
  // the status may decide whether the response is named, both in the key and in the body.
  const dueAsWell = { ...due, questionnaire: update.questionnaire, response_id: update.response_id };
  phone.dispatch(updateQuestionnaireProgress(progressKey(update), { name: 'sleep', value: 'well' }));
  phone.dispatch(updateQuestionnaireProgress(progressKey(dueAsWell), { name: 'sleep', value: 'badly' }));

  await phone.dispatch(submitQuestionnaire(update, answers, 40));
  expect(lastBody()).toMatchObject({ response_id: update.response?.response_id, duration: 40 });
  expect(phone.state.questionnaires.incompleteQuestionnaires).toEqual({
    [progressKey(due)]: { pain: 3 },
    [progressKey(dueAsWell)]: { sleep: 'badly' },
  });

  await phone.dispatch(submitQuestionnaire(dueAsWell, answers, 40));
  // An undefined `response_id` disappears when the body is turned into JSON, so the property is
  // absent and not null.
  expect(lastBody()).not.toHaveProperty('response_id');
});

test('whoever opens an entry while its result is on the way learns that it has arrived', async () => {
  const { phone, update, due } = await patient();
  const held = phone.network.hold(SUBMIT);
  const sending = phone.dispatch(submitQuestionnaire(due, answers, 1));
  // Must be dispatched before the release: a submission leaves the map as soon as it settles, and
  // a later call would get false. The update has nothing on its way and gets false at once.
  const waiting = phone.dispatch(awaitSubmission(due));
  expect(await phone.dispatch(awaitSubmission(update))).toBe(false);
  held.release();
  await sending;
  expect(await waiting).toBe(true);
});
