/*
 * Checks what passes between the app and the survey page: which texts count as messages, which
 * answers a form starts from, and whether layout and styles survive being written into a script.
 * The last test runs that script in a context of its own, with a mock window that records the
 * calls.
 */
import { runInNewContext } from 'node:vm';
import type { QuestionnaireEntry } from '../model';
import { readSurveyMessage, surveyRecord, surveyScript } from './surveyScripts';

/**
 * The offset is 5.5 hours in milliseconds, so 10:00 UTC must be shown as 3:30 PM in whatever time
 * zone the tests run.
 */
const response = {
  response_id: 'r',
  timing: Date.parse('2024-03-05T10:00Z'),
  offset: 19_800_000,
  completed_by: '<b>Ann</b>',
  response: { pain: 4 },
};

/**
 * Whatever is given as rest replaces the default, so an empty object makes an entry without a
 * response.
 */
const entryOf = (status: string, rest: Partial<QuestionnaireEntry> = { response }): QuestionnaireEntry => {
  const questionnaire = { questionnaire_nid: '1', institution_id: '1', name: 'Week' };
  return { questionnaire, name: 'Week', status, last_completed: 0, ...rest };
};

// A value of 0 is an answer and must be kept, while null and a missing value both leave only the
// name. A result has to be an object, not an array.
test.each<[string, unknown]>([
  ['{"name":"pain","value":0}', { name: 'pain', value: 0 }],
  ['{"name":"pain","value":null}', { name: 'pain' }],
  ['{"name":"pain","oldValue":3}', { name: 'pain' }],
  ['{"result":{"name":"Ann","value":1}}', { result: { name: 'Ann', value: 1 } }],
  ['{"failed":true}', { failed: true }],
  ['{"pain":3}', undefined],
  ['{"result":[]}', undefined],
  ['null', undefined],
  ['ready', undefined],
])('the message %s is read as %j', (text, message) => {
  expect(readSurveyMessage(text)).toEqual(message);
});

test('a form starts from the partial answers, else from the response that its status is about', () => {
  expect(surveyRecord(entryOf('RECENTLY COMPLETED'))).toMatchObject({
    answers: { pain: 4 },
    completed_by: 'Completed by: <b>Ann</b> on Mar 5, 2024, 3:30 PM',
  });
  // The partial answers stand alone here: pain from the earlier response is not merged into them.
  expect(surveyRecord(entryOf('TO BE UPDATED'), { note: 'x' }).answers).toEqual({ note: 'x' });
  expect(surveyRecord(entryOf('TO BE UPDATED', {}))).toMatchObject({ answers: {}, completed_by: null });
  // Undefined differs from an empty object: only without answers do the layout's own defaults
  // hold.
  expect(surveyRecord(entryOf('TO BE COMPLETED')).answers).toBeUndefined();
});

test('layout and styles reach the page exactly as they are', () => {
  // Quotes, backslashes, line breaks and closing tags could end a string or a script early if they
  // were not escaped.
  const styles = `p::after {\n content: 'it\\'s "</style>" \\201C' }`;
  const layout_code = { title: `Don't say "\\n"\n\u2028</script>` };
  const window = { loadStyle: jest.fn(), loadSurvey: jest.fn() };
  runInNewContext(surveyScript({ styles, layout_code }, surveyRecord(entryOf('TO BE COMPLETED'))), {
    window,
  });
  expect(window.loadStyle).toHaveBeenCalledWith(styles);
  expect(window.loadSurvey.mock.calls[0][0]).toBe(JSON.stringify(layout_code));
});
