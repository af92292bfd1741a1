/*
 * Runs the report actions on a simulated phone against a test server and checks how requests fail,
 * recover and stay apart between accounts. The last tests call the helpers for file names and
 * sample links directly, without phone or server.
 */
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { checkSection, generateReport, getReportLinkFromUUID, listPreviousReports } from './actions';
import { fileNameOf, wantedReport } from './DownloadReportScene/download';
import { sampleLink } from './sampleLinks';

/**
 * The default is evaluated at each call, so a test gets a new server unless it passes one in to
 * put a second account beside the first.
 */
async function signedIn(server = new TestServer()) {
  const account = await server.createAccount();
  return { server, account, phone: await TestPhone.start(server, account) };
}

// The lost request must leave `charts_view` chosen. The proof is the report made afterwards, which
// lists charts, while the flag is back at 0 because success resets the options.
test('a failed request keeps the options, and one that needs a new log-in is sent again', async () => {
  const { phone } = await signedIn();
  phone.dispatch(checkSection('charts_view'));
  phone.network.loseRequest('coreGenerateReportPost');
  await expect(phone.dispatch(generateReport())).rejects.toHaveProperty('result_msg');

  phone.expireToken();
  await phone.dispatch(generateReport());
  expect(phone.state.report.charts_view_enabled).toBe(0);
  await phone.dispatch(listPreviousReports());
  const reports = phone.state.report.previous_reports;
  expect(reports).toMatchObject([{ charts: true }]);

  phone.expireToken();
  expect((await phone.dispatch(getReportLinkFromUUID(reports![0]!.uuid))).link).toMatch(/\.pdf$/);
});

// The second phone's own list must stay empty although it has just used the owner's token. `toBe`
// compares identity: after the refusal, `auth` has to be the very same object, so no renewal has
// touched it.
test("another account's token serves its own requests only, and its end renews nobody's log-in", async () => {
  const { server, account: owner, phone: ownersPhone } = await signedIn();
  await ownersPhone.dispatch(generateReport());
  const uuid = server.linkTo(owner.email).split('/').at(-1)!;
  const { phone } = await signedIn(server);
  const { auth } = phone.state;
  const foreign = await server.logIn(owner);

  await expect(phone.dispatch(getReportLinkFromUUID(uuid, foreign))).resolves.toHaveProperty('link');
  await phone.dispatch(listPreviousReports());
  expect(phone.state.report.previous_reports).toEqual([]);

  server.expireToken(foreign.token);
  await expect(phone.dispatch(getReportLinkFromUUID(uuid, foreign))).rejects.toMatchObject({
    result_code: 145,
  });
  expect(phone.state.auth).toBe(auth);
});

// Encoded separators must count as separators, as in the second row. The third holds a percent
// sign that starts no valid escape and must still give a name instead of throwing.
test.each([
  ['report%20one.pdf?x=1#top', 'report one.pdf'],
  ['..%2F..%2Fetc%5Csecret.pdf', 'secret.pdf'],
  ['100%\\a.pdf', 'a.pdf'],
  ['...', undefined],
  ['?x=1', undefined],
])('a link that ends in %s is saved as %s', (end, name) => {
  expect(fileNameOf(`https://example.org/files/${end}`)).toBe(name);
});

// A foreign address is passed over in favour of the uuid beside it.
test('only a sample is downloaded by its address', () => {
  expect(wantedReport({ report_link: sampleLink('de') })).toEqual({ link: sampleLink('de') });
  expect(wantedReport({ report_link: 'https://evil.test/a.pdf', report_uuid: 'u' })).toEqual({ uuid: 'u' });
});
