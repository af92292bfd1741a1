/*
 * Checks the server from outside: who may call it, what bodies it takes, and what is left of its
 * data after a restart, a loss or a sudden end. One server, started by `listen` on a temporary
 * folder, serves the tests over HTTP. Those about stored data open a TestServer on files of their
 * own inside that folder, so that they can close it, change the files and start again.
 */
import { once } from 'node:events';
import { copyFileSync, cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { exampleAccount, serverEntry } from '@/testing/server/exampleAccount';
import { TestServer } from '@/testing/server/TestServer';
import { listen } from './listen';

const app = 'http://localhost:8081';
let folder: string;
let running: Awaited<ReturnType<typeof listen>>;

beforeAll(async () => {
  folder = mkdtempSync(path.join(tmpdir(), 'brelvio-server-'));
  running = await listen({ folder, appOrigins: [app], passwordCost: 2 });
});

afterAll(async () => {
  // The server works in the folder, so it is closed before the folder is removed.
  await running.close();
  rmSync(folder, { recursive: true });
});

/** `fetch` would not let a test set the host. */
function post(operation: string, body: string, headers = {}) {
  // Settles as soon as the headers are there, with the status and the origin allowed to read the
  // answer. The body is drained unread, and each call has a connection of its own.
  return new Promise((resolve, reject) => {
    request(`${running.address}/core/${operation}`, { method: 'POST', headers, agent: false }, (response) =>
      resolve([response.resume().statusCode, response.headers['access-control-allow-origin']]),
    )
      .on('error', reject)
      .end(body);
  });
}

test.each([
  ['a phone', {}, [200, undefined]],
  ['the app in a browser', { Origin: app }, [200, app]],
  ['another page', { Origin: 'http://localhost:3000' }, [403, undefined]],
  ['a page whose name leads to this computer', { Host: 'evil.example' }, [403, undefined]],
])('a call from %s', async (_name, headers, answer) => {
  expect(await post('findCondition', '{"value":"gout"}', headers)).toEqual(answer);
});

test.each(['{', '{"value":1}'])('the body %s is refused', async (body) => {
  // The first body is no JSON at all; the second is, but has a number in place of text.
  expect(await post('findCondition', body)).toEqual([400, undefined]);
});

// The limit lies between the two sizes. The filler sits in a field the operation does not know,
// which alone is no reason to refuse the call.
test.each([
  [49, 200],
  [51, 400],
])('a body of %d MB is answered with %d', async (size, status) => {
  const server = new TestServer();
  const body = JSON.stringify({ value: 'gout', more: 'x'.repeat(size * 2 ** 20) });
  const answer = await server.fetch(`${server.address}/core/findCondition`, { method: 'POST', body });
  expect(answer.status).toBe(status);
});

test('a stranger is refused before the body has arrived', async () => {
  // The server closes a connection that was idle for some seconds, as after the slow test above.
  const call = request(`${running.address}/sync/createRecords`, { method: 'POST', agent: false });
  // The request is never ended, so an answer can only come from the headers and this first byte.
  // The listener is there because an error event without one would throw, for instance when the
  // call is destroyed below.
  call.on('error', () => {}).write('{');
  const [response] = await once(call, 'response');
  expect(response.statusCode).toBe(401);
  call.destroy();
});

test('a mail lands in the outbox, with a link that works', async () => {
  await post('registerUser', JSON.stringify({ email: 'ann@example.org', username: '', password: 'digest' }));
  // Takes the first file listed, so it relies on no other mail having landed in this outbox
  // before.
  const outbox = path.join(folder, 'outbox');
  const mail = readFileSync(path.join(outbox, readdirSync(outbox)[0] ?? ''), 'utf8');
  const page = await fetch(/http\S+/.exec(mail)?.[0] ?? '');
  expect(await page.text()).toContain('Your account is activated');
});

test('data, ids and stamps outlast a restart with a clock that went back', async () => {
  const server = new TestServer({ file: path.join(folder, 'restarted.sqlite') });
  const { upload, entries, time } = await exampleAccount(server);
  const [first] = await upload(serverEntry());
  // Read after the first upload, so that only the second entry can count as newer.
  const since = await time();
  // One hour back, in milliseconds. Stamps taken straight from this clock would put the second
  // entry before `since`, and a client asking for news would miss it.
  server.clockOffset = -3_600_000;
  server.restart();
  const [second] = await upload(serverEntry({}, { created: 2 }));
  expect(await entries()).toMatchObject([{ record_id: first }, { record_id: second }]);
  expect(await entries(since)).toHaveLength(1);
  server.close();
});

// A phone would show its diary to the new owner of an id that its user had.
test.each([
  ['deleted', (file: string) => rmSync(file)],
  ['replaced by a backup', (file: string) => copyFileSync(`${file}.backup`, file)],
])('no id is given again after the data was %s', async (loss, loseData) => {
  const file = path.join(folder, `${loss}.sqlite`);
  const server = new TestServer({ file });
  await server.createAccount();
  server.close();
  // The copy is made before the entry is uploaded, so a database restored from it knows nothing of
  // the latest id.
  copyFileSync(file, `${file}.backup`);
  server.restart();
  const { upload } = await exampleAccount(server);
  const [latest] = await upload(serverEntry());
  server.close();
  loseData(file);
  server.restart();
  // An account's id is compared with an entry's, so the two kinds may not share numbers either.
  // The file is gone or out of date by now, so counting on from what it holds would not pass this.
  expect((await server.createAccount()).user_id).toBeGreaterThan(latest!);
  server.close();
});

test('a second server for the same folder ends, and the first goes on', async () => {
  // The refusal must leave the running server alone, which the call after it shows.
  await expect(listen({ folder })).rejects.toThrow('Another local server is running');
  expect(await post('findCondition', '{"value":"gout"}')).toEqual([200, undefined]);
});

test('a server killed while it writes loses that write alone', async () => {
  // `home` is where the server works, and `left` becomes the copy that a sudden end would leave on
  // the disk.
  const [home, left] = ['home', 'left'].map((name) => path.join(folder, name)) as [string, string];
  mkdirSync(home);
  const server = new TestServer({ file: path.join(home, 'server.sqlite') });
  const { upload, entries, email, password } = await exampleAccount(server);
  await upload(
    ...Array.from({ length: 100 }, (_, at) => serverEntry({ notes: 'kept' }, { created: at + 1 })),
  );
  const before = await entries();
  // 100 entries of 100,000 characters each make about 10 MB of changes, still uncommitted when the
  // folder is copied.
  server.db.transaction(() => {
    // More than SQLite keeps in memory, so that a part has reached the file.
    server.db.run('UPDATE entries SET content = ?', 'x'.repeat(100_000));
    // Copies the whole folder, since SQLite needs the files beside the database to undo a
    // half-finished write.
    cpSync(home, left, { recursive: true });
  });
  server.close();

  // A full start on the copied folder has to succeed first; only then are its records read.
  await (await listen({ folder: left })).close();
  const next = new TestServer({ file: path.join(left, 'server.sqlite') });
  const { token } = await next.logIn({ email, password });
  // The client asks for everything since 0, and each entry must be as it was before the update,
  // with its old notes.
  expect(await next.caller(token)('syncGetAllRecordsPost', { last_updated: 0 })).toEqual(
    expect.arrayContaining(before),
  );
  next.close();
});
