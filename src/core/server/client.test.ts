/*
 * Runs the client against a fake fetch function and checks how answers are read, repaired or
 * refused. Most tests serialize a list with some odd entries and compare the result with what
 * should survive. Others look at failures, which `toErrorResult` turns into plain results, at
 * time-outs under fake timers, and at the password hash. No request leaves the process.
 */
import { createHash } from 'node:crypto';
import { crashReporter } from '@/core/reporting/crashReporter';
import { createClient, type Fetch } from './client';
import { toErrorResult } from './failures';
import { hashPassword } from './hashPassword';

const options = { language: 'de', headers: {} };
const noConnection = { result_code: '-1', result_msg: 'Data connection cannot be established' };

/**
 * Builds a new `Response` for each call, since a body can be read only once.
 */
const answering = (status: number, text: string) =>
  createClient('http://server', () => new Response(text, { status }));
const fetchAll = (client: ReturnType<typeof createClient>) =>
  client('syncGetAllRecordsPost', { last_updated: 0 }, options);

// A JSON error keeps its own code, and `error_msg` is not taken over as the message. Plain text
// becomes the message of code "-1", with escapes decoded and outer quotes and line ends removed.
// Markup or an empty body gives the general message. A page of markup with status 200 fails as
// well, marked as unreached.
test.each([
  [400, '{"result_code":"145","result_msg":"Expired"}', { result_code: '145', result_msg: 'Expired' }],
  [400, '{"result_code":132,"error_msg":"No"}', { result_code: 132 }],
  [503, 'Down for a minute', { result_code: '-1', result_msg: 'Down for a minute' }],
  [503, 'Konto \\u00fcberpr\\u00fcfen\n', { result_code: '-1', result_msg: 'Konto überprüfen' }],
  [503, '"Your \\"old\\" password"', { result_code: '-1', result_msg: 'Your "old" password' }],
  [502, '<html lang="en">\n</html>', noConnection],
  [502, '<h1>Bad gateway</h1>', noConnection],
  [500, '', noConnection],
  [200, '<html>Log in to the hotel network</html>', { ...noConnection, isUnreached: true }],
])('HTTP %d with %j fails an operation that reads no answer', async (status, text, result) => {
  const call = answering(status, text)('syncDeleteRecordsPost', { params: [] }, options);
  // A call that resolved by mistake would fail here too, as its answer would be compared with the
  // error result.
  expect(await call.catch(toErrorResult)).toEqual(result);
});

const entry = {
  record_type: 'pain_record',
  record_id: '7',
  created: 5,
  content: { pain_record_type: 'PainRecord' },
};

// The text "7" becomes the number 7 and `colour` passes through, while the entry of an unknown
// kind is left out without failing the fetch.
test('a fetch reads numeric texts, keeps unknown fields and leaves out unknown kinds', async () => {
  const sent = [{ ...entry, colour: 'red' }, { record_type: 'user_settings_record' }];
  expect(await fetchAll(answering(200, JSON.stringify(sent)))).toEqual([
    { ...entry, record_id: 7, colour: 'red' },
  ]);
});

test('an odd medication, condition, record or member hides no other, and is reported by its id alone', async () => {
  const notify = jest.spyOn(crashReporter, 'notify').mockImplementation();
  const knee = { fid: 78, value: 'Old knee' };
  const names = {
    common_name: 'Ibuprofen',
    brand_name: 'Advil',
    strength_units: 'mg',
    dosage_units: 'tablets',
  };
  const dosage = [{ value: 1, frequency_info: { frequency: 'yearly', days_of_week: ['Restday'] } }];
  // Unfamiliar words such as "yearly" or "Restday" don't make a medication unreadable; this one
  // must come back unchanged.
  const advil = { nid: 7, fid: 8, ...names, take_as_value: 'before sport', dosage };
  const content = {
    condition: [{ fid: 79, value: { secret: 'Gout' } }, knee],
    medications: [{ ...advil, nid: 9, strength: ['secret'] }, null, advil],
  };
  const profile = { record_type: 'user_profile_record', content };
  const lists = { record_type: 'user_preferences_record', content: { symptom: [{ value: 'Itch' }] } };
  // The ids of the entries passed over stay with the profile. The `null` medication has no id, so
  // it is missing here and appears only in the notifications, as `NaN`.
  const unreadable = { condition: [79], medications: [9] };
  // Only the member that doesn't fit, `version`, is lost; the expected record is `lists` without
  // it.
  const oddLists = { ...lists, content: { ...lists.content, version: 2 } };
  const sent = [{ created: 5 }, null, profile, oddLists, entry];
  expect(await fetchAll(answering(200, JSON.stringify(sent)))).toEqual([
    { ...profile, content: { condition: [knee], medications: [advil], unreadable } },
    lists,
    { ...entry, record_id: 7 },
  ]);
  // The messages name an id and a member, never the contents "Gout" or "secret". The two
  // unreadable records at the top of `sent` are left out without a notification.
  expect(notify.mock.calls.flat()).toEqual([
    'Passed over condition 79, unreadable at "value"',
    'Passed over medication 9, unreadable at "strength"',
    'Passed over medication NaN, unreadable at ""',
  ]);
  notify.mockRestore();
});

test('a long diary arrives whole and in its order', async () => {
  // `created` equals the index, so the result must count from 0 to 999 without a gap or a swap.
  const sent = Array.from({ length: 1000 }, (_, created) => ({ ...entry, created }));
  const fetched = await fetchAll(answering(200, JSON.stringify(sent)));
  expect(fetched.map((record) => 'created' in record && record.created)).toEqual([...sent.keys()]);
});

// Each level drops its own odd entries: the `null` institution, the questionnaire without a name,
// the empty status and the `null` response. Their neighbours stay.
test('an unreadable questionnaire, status or response hides no other', async () => {
  const [status, response] = [{ status: 'TO BE COMPLETED' }, { response_id: '7' }];
  const whole = { questionnaire_nid: '1', institution_id: '1', name: 'Sleep' };
  const broken = { ...whole, name: null };
  const questionnaires = [broken, { ...whole, statuses: [{}, status], responses: [response, null] }];
  const clinic = { institution_id: '1', title: 'Clinic' };
  const client = answering(200, JSON.stringify([null, { ...clinic, questionnaires }]));
  expect(await client('questionnaireGetQuestionnairesPost', {}, options)).toEqual([
    { ...clinic, questionnaires: [{ ...whole, statuses: [status], responses: [response] }] },
  ]);
});

test('a damaged answer fails its call, and the failure tells where but not what', async () => {
  const client = answering(200, JSON.stringify({ fid: 'my secret' }));
  // The pattern is anchored at both ends, so no part of the answer can trail the message.
  await expect(client('syncAddConditionPost', { condition: { fid: 1, value: '' } }, options)).rejects.toThrow(
    /^syncAddConditionPost: unexpected answer at "fid"$/,
  );
});

test('each operation has its own time-out', async () => {
  jest.useFakeTimers();
  // Never settles, so only a time-out can end these calls.
  const silent: Fetch = () => new Promise(() => undefined);
  const client = createClient('http://server', silent);
  const ended: string[] = [];
  void fetchAll(client).catch(() => ended.push('fetch'));
  void client('coreFindConditionPost', { value: 'a' }, options).catch(() => ended.push('search'));
  // The search has given up by 299,999 ms but the fetch has not; one more millisecond completes
  // its 300,000. The asynchronous form of advancing also lets the `catch` callbacks run before the
  // check.
  await jest.advanceTimersByTimeAsync(299_999);
  expect(ended).toEqual(['search']);
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toEqual(['search', 'fetch']);
  jest.useRealTimers();
});

test.each(['sha256', 'sha512', 'sha1', 'md5'])(
  'a password travels as %s of the salt and its MD5',
  (digest) => {
    // Node's own hashes give the expected value: the salt followed by the MD5 as hexadecimal text,
    // hashed again. The character outside ASCII shows that both sides hash the same UTF-8 bytes.
    const hex = (name: string, text: string) => createHash(name).update(text).digest('hex');
    expect(hashPassword('Schmerz 痛', 'salt', digest)).toBe(hex(digest, `salt${hex('md5', 'Schmerz 痛')}`));
  },
);
