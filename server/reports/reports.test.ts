/*
 * Runs reports end to end against a test server: entries are uploaded, a report is generated
 * through the API, and the text of the PDF behind its link is compared. Three helpers carry most
 * tests: `accountWith` fills an account, `generate` makes a report and finds its link, and `read`
 * fetches and extracts the text. Entries are one hour ahead of UTC by default, so 23:00 UTC is
 * already midnight of the next day for the user, and several expectations rest on that.
 */
import type { RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { mapToUserSettings } from '@/modules/Filter/filterSettings';
import type { FilterCriteria } from '@/modules/Filter/model';
import { FilterReducer } from '@/modules/Filter/reducer';
import { sampleLink } from '@/modules/Report/sampleLinks';
import { pdfText } from '@/testing/pdfText';
import { codeOf, exampleAccount, ibuprofen, serverEntry } from '@/testing/server/exampleAccount';
import type { Caller, TestServer } from '@/testing/server/TestServer';

const HOUR = 3_600_000;
/**
 * Months count from 0, so 2 is March. The hour is in UTC, and the user's clock shows one more.
 */
const march = (day: number, hour = 12) => Date.UTC(2024, 2, day, hour);

/**
 * The smallest request, which tests extend with what they are about. Its offsets match those of
 * the entries.
 */
const plain: ApiReportGenerateObject = {
  pain_summary: 1,
  start_offset: HOUR,
  end_offset: HOUR,
  time_offset: HOUR,
  filter_summary: 0,
  pkg_name: 'test',
  cover_page: '0',
};

/**
 * An entry may bring its own `time_offset`, as it is spread last. `created` goes up with the
 * position, so no two entries share it.
 */
async function accountWith(...entries: Partial<RecordContent>[]) {
  const account = await exampleAccount();
  await account.upload(
    ...entries.map((entry, index) => serverEntry({ time_offset: HOUR, ...entry }, { created: index + 1 })),
  );
  return account;
}

/**
 * Takes the first report of the list as the one just made, which relies on the newest coming
 * first.
 */
async function generate(call: Caller, options: Partial<ApiReportGenerateObject> = {}) {
  await call('coreGenerateReportPost', { ...plain, ...options });
  const [listed] = await call('coreListUserReportsPost', {});
  const { link = '' } = await call('coreDownloadUserReportPost', { report_uuid: listed!.uuid });
  return { ...listed!, link };
}

async function read(server: TestServer, link: string): Promise<string> {
  return pdfText(new Uint8Array(await (await server.fetch(link)).arrayBuffer()));
}

// By the user's clock the first entry is at 23:00 on March 9, an hour before the range, and the
// second at midnight, exactly on its start.
test('a report holds the live entries of its range, with the chosen fields in the chosen order', async () => {
  const { call, server, upload } = await accountWith(
    { timing: march(9, 22), severity: 2, notes: 'before' },
    { timing: march(9, 23), severity: 8, notes: 'after midnight', location: ['Chest'] },
    {
      timing: march(11),
      severity: 3,
      notes: 'mild',
      alleviating_factor: [
        { value: 'Heat', effectiveness: '1' },
        { value: 'Ice', effectiveness: '0' },
      ],
    },
    { timing: march(11, 13), severity: 9, notes: 'deleted', deleted: 1 },
    { timing: march(11, 20), severity: 6, notes: 'private thoughts', pain_record_type: 'DailyReflection' },
  );
  // The end is the last millisecond of March 11 for the user. Severity and location aren't among
  // the chosen details, so "8/10" and "Chest" must not show up.
  const report = await generate(call, {
    filter_settings: { start_date: march(9, 23), end_date: march(11, 23) - 1 },
    pain_details: [{ sort_order: 'asc' }, 'notes', { sort_by: 'severity' }, 'ineffective_factor'],
    charts_view: ['location'],
  });
  // Uploaded after the report was made but before it is read: the report must keep to what it held
  // when it was generated.
  await upload(serverEntry({ timing: march(11), notes: 'written later' }, { created: 99 }));

  expect(report).toMatchObject({
    start_date: '2024-03-10',
    end_date: '2024-03-11',
    records: true,
    charts: true,
    profile: false,
  });
  const text = await read(server, report.link);
  expect(text).toMatch(/Pain Summary, Record Details, Chart View.*makes no charts/s);
  // The mean of 8 on March 10 and 3 on March 11. The deleted entry or the reflection would change
  // it.
  expect(text).toMatch(/5\.5\s+Average pain severity/);
  // Ascending severity puts the entry with 3 before the earlier one with 8. Ice counts as
  // ineffective by its effectiveness "0", while Heat with "1" must stay out.
  expect(text).toMatch(/Ineffective Factors Ice\s+Notes mild.*March 10, 2024 at 12:00 AM.*after midnight/s);
  expect(text).not.toMatch(/before|deleted|private|later|Chest|Heat|8\/10/);
});

// In the later week March 11 has three entries of 9 and March 12 one of 1, as 23:00 UTC is past
// midnight for the user. By days that is (9 + 1) / 2 = 5, by entries it would be 28 / 4 = 7. The
// earlier week gives (9 + 2) / 2 = 5.5 instead of 29 / 4 = 7.25.
test('in its averages every day weighs the same, as in the app', async () => {
  const bad = (day: number) => [7, 12, 16].map((hour) => ({ timing: march(day, hour), severity: 9 }));
  const { call, server } = await accountWith(
    ...bad(4),
    { timing: march(5), severity: 2 },
    ...bad(11),
    { timing: march(11, 23), severity: 1 },
    { timing: march(13) },
  );
  const { link } = await generate(call, {
    filter_settings: { start_date: march(10, 23), end_date: march(17, 23) - 1 },
    change_values: 1,
    compare_to_start_date: march(3, 23),
    compare_to_start_offset: HOUR,
    compare_to_end_date: march(10, 23) - 1,
    compare_to_end_offset: HOUR,
  });
  expect(await read(server, link)).toMatch(/\b5\s+Average pain severity\s+Before: 5\.5/);
});

/**
 * Four entries at the same time, told apart in the report by their one-word notes. The others are
 * built from this one and differ in what the filters look at.
 */
const pain = { timing: march(11), severity: 4, notes: 'pain' };
const aching = {
  ...pain,
  severity: 8,
  pain_type: 'Constant',
  pain_duration: 5400,
  location: ['Chest'],
  notes: 'aching',
};
const iced = { ...pain, alleviating_factor: [{ value: 'Ice', effectiveness: '0' }], notes: 'iced' };
const day = { ...pain, pain_record_type: 'DailyReflection', severity: 3, notes: 'day' } as const;

// The second column names the notes that remain, in alphabetical order. Filters for pain leave the
// reflection in: a severity from 5 drops the two pains of 4 but keeps "day" with its 3, which only
// `scoreEnd` or `daily_reflections` removes. In the last row the pains are at 13:00 for the user,
// which isn't later than 13 hours.
test.each<[Partial<FilterCriteria>, string]>([
  [{ dateRange: 'alltime', daily_reflections: false }, 'aching iced pain'],
  [{ pain_records: false }, 'day'],
  [{ severity: 5 }, 'aching day'],
  [{ scoreEnd: 2 }, 'aching iced pain'],
  [{ fields: [{ field: 'location', id: 0 }] }, 'aching day'],
  [{ mode: 'none', fields: [{ field: 'location', id: 0 }] }, 'day iced pain'],
  [{ factors: { 0: { id: 0, type: ['ineffective'] } } }, 'day iced'],
  [{ mode: 'all', type_of_pain: ['Constant'], duration_mode: '<', duration: 3600 }, 'day'],
  [{ time_mode: '>', time: 13 * HOUR }, 'day'],
])('what the app filters out by %j stays out of its report', async (criteria, notes) => {
  const { call, server } = await accountWith(pain, aching, iced, day);
  // Without a state the reducer starts from its defaults, so the criteria of a row are laid over
  // the filter that the app begins with.
  const { current } = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' });
  // The criteria point to list items by id, so id 0 has to be "Chest" and "Ice" here, as in the
  // entries.
  const lists = {
    ...getDefaultFields(),
    location: [{ id: 0, name: 'Chest' }],
    ineffective_factor: [{ id: 0, name: 'Ice' }],
  };
  const filter_settings = mapToUserSettings({ ...current, ...criteria }, lists as never, march(12))!;
  const { link } = await generate(call, { filter_settings, pain_details: ['notes', 'reflection_notes'] });
  // Takes one word after the label, which is why the notes of the entries are single words.
  const shown = (await read(server, link)).matchAll(/Notes (\w+)/g);
  expect(
    [...shown]
      .map(([, note]) => note)
      .sort()
      .join(' '),
  ).toBe(notes);
});

// 4500 seconds are 1.25 hours. Type and duration appear although only the notes were asked for.
test('a pain record tells its type and its length', async () => {
  const { call, server } = await accountWith({ ...aching, pain_duration: 4500, pain_duration_unit: 'Hours' });
  const { link } = await generate(call, { pain_details: ['notes'] });
  expect(await read(server, link)).toMatch(/Type of Pain Constant\s+Duration 1\.25 hours\s+Notes aching/i);
});

// A pain lasts all day either by its type or by a length of 86,400 seconds, which is 24 hours. The
// lookahead fails on a date followed by a time, so all three must come without one.
test('a reflection and a pain that lasts all day have a date, but no time of day', async () => {
  const { call, server } = await accountWith(
    day,
    { ...pain, pain_duration_type: 'all_day' },
    { ...pain, pain_duration: 86_400 },
  );
  const { link } = await generate(call, { pain_details: ['notes', 'reflection_notes'] });
  expect((await read(server, link)).match(/Monday, March 11, 2024(?! at)/g)).toHaveLength(3);
});

// The amounts are "1", "1.50", "5", "21" and "1/2"; the sixth, empty one must leave no brackets
// behind. Russian uses the singular for 21 and separate forms for 1.5 and 5. "1/2" isn't a number
// and takes the general form.
test.each([
  ['en', '2.5mg', ['1 tablet', '1.5 tablets', '5 tablets', '21 tablets', '1/2 tablets']],
  ['de', '2,5mg', ['1 Tablette', '1,5 Tabletten', '5 Tabletten', '21 Tabletten', '1/2 Tabletten']],
  ['ru', '2,5mg', ['1 таблетка', '1,5 таблетки', '5 таблеток', '21 таблетка', '1/2 таблетки']],
])('in the language "%s" it counts what was taken as the app does', async (language, strength, amounts) => {
  const taken = ['1', '1.50', '5', '21', '1/2', ''].map((dosage) => ({
    value: 'Pill 2.5mg',
    effectiveness: '1',
    dosage,
    dosage_units: 'tablets',
  }));
  const account = await accountWith({ ...pain, alleviating_factor: taken });
  // The language belongs to the caller, so the account logs in again for one that speaks it.
  const call = account.server.caller((await account.server.logIn(account)).token, language);
  const { link } = await generate(call, { pain_details: ['alleviating_factor'] });
  // Lines wrap in the PDF, so runs of whitespace are reduced to one space before comparing.
  const text = (await read(account.server, link)).replace(/\s+/g, ' ');
  expect(text).toContain(
    [...amounts.map((amount) => `Pill ${strength} (${amount})`), `Pill ${strength}`].join(', '),
  );
});

test('it speaks the language of the call, and loses nothing of a long note in any script', async () => {
  // Covers a note that runs over several pages, a change of script within a line, and a word of
  // 200 letters that has no space to break at.
  const notes = `${'Болит спина. '.repeat(500)}\n背痛，睡不好 허리 통증 ${'x'.repeat(200)} конец`;
  // "constructor" is a place of the user's own that is also the name of an inherited object
  // property. It must come back as written, while "Chest" is translated.
  const account = await accountWith({ timing: march(11), location: ['Chest', 'constructor'], notes });
  const call = account.server.caller((await account.server.logIn(account)).token, 'ru');
  const { link } = await generate(call, { pain_details: ['location', 'notes'] });

  const text = await read(account.server, link);
  expect(text).toContain('Грудь, constructor');
  expect(text.match(/Болит/g)).toHaveLength(500);
  expect(text.replace(/\s/g, '')).toMatch(/背痛，睡不好허리통증x{200}конец/);
  // The footer of the last page ends the text, and the note fills three pages.
  expect(text).toMatch(/\d \/ 3$/);
});

test('a medication that was given up is listed with its end', async () => {
  const { call, server } = await accountWith();
  // The end date is stored with a short English month and printed in long form.
  await call('syncAddMedicationPost', { ...ibuprofen, end_date: '05-Mar-2024' });
  const { link } = await generate(call, { patient_profile: ['medications'] });
  expect(await read(server, link)).toContain('Ibuprofen 200 mg · End Date: March 5, 2024');
});

test('mail and push announce it, and the list has the newest first', async () => {
  const { call, server, email } = await accountWith({ timing: march(3) }, { timing: march(7) });
  // Sets the server's clock to 14:00 UTC on March 20, which the report states as 15-00 for the
  // user.
  server.clockOffset = march(20, 14) - Date.now();
  await call('notificationsRegisterFcmTokenPost', { fcm_token: 'phone', type: 'android' });
  const first = await generate(call);
  const second = await generate(call);

  // Without filter settings the range goes from the first entry to the last.
  expect(first).toMatchObject({
    generated_at: '2024-03-20 15-00',
    start_date: '2024-03-03',
    end_date: '2024-03-07',
  });
  // Two reports of the same content still have different file names.
  expect(second.link.split('/').at(-1)).not.toBe(first.link.split('/').at(-1));
  expect(server.linkTo(email)).toBe(`brv://report/${second.uuid}`);
  const messages = await call('notificationsPollMessagesPost', { fcm_token: 'phone' });
  // Both sides are sorted, so the order in which the messages arrive doesn't matter.
  expect(messages.map(({ data }) => data.urlToOpen).sort()).toEqual(
    [first, second].map(({ uuid }) => `brv://report/${uuid}`).sort(),
  );
});

test('only its owner gets a link, and the link soon dies', async () => {
  const { call, server } = await accountWith();
  const { uuid: report_uuid, link } = await generate(call);
  // The file name in the link ends in the numeric id, which the app can trade for the uuid.
  const report_id = /(\d+)\.pdf$/.exec(link)![1]!;
  const stranger = await server.createAccount();

  expect(await call('coreGetReportUuidPost', { report_id })).toEqual({ report_uuid });
  // A stranger gets the same error code for the id and for the uuid, and an empty list of reports.
  expect(await codeOf(stranger.call('coreGetReportUuidPost', { report_id }))).toBe(1021);
  expect(await codeOf(stranger.call('coreDownloadUserReportPost', { report_uuid }))).toBe(1021);
  expect(await stranger.call('coreListUserReportsPost', {})).toEqual([]);
  // Moves the server an hour ahead, after which the link must lead nowhere.
  server.clockOffset = HOUR;
  expect((await server.fetch(link)).status).toBe(404);
});

test("the app's sample link leads to a sample in its language", async () => {
  const { server } = await exampleAccount();
  // The link is fetched directly, without generating a report for the account.
  expect(await read(server, sampleLink('zh-rCN'))).toContain('疼痛报告');
});
