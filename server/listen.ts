import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer as createHttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { createServer } from './createServer';
import type { Mail, Settings } from './frame/area';

export interface Options extends Partial<Pick<Settings, 'appOrigins' | 'passwordCost' | 'sendMail'>> {
  /** Any free one, unless given. */
  readonly port?: number;
  /** For its data and its outbox. Without one, nothing is kept. */
  readonly folder?: string;
}

const noteName = 'running.txt';

/** Serves over HTTP, to this computer alone. */
export async function listen({ port = 0, folder, ...settings }: Options = {}) {
  if (folder) await checkUnused(folder);
  const http = createHttpServer().listen(port, '127.0.0.1');
  await once(http, 'listening');
  const usedPort = (http.address() as AddressInfo).port;
  const address = `http://localhost:${usedPort}/api`;
  const ownPath = `/${crypto.randomUUID()}`;
  const file = folder && takeFolder(folder, `http://127.0.0.1:${usedPort}${ownPath}`);
  const sendMail = (mail: Mail) => announce(mail, folder, settings.appOrigins?.[0]);
  const { answer, db } = createServer({
    address,
    file,
    appOrigins: [],
    now: Date.now,
    sendMail,
    ...settings,
  });
  const answerApp = getRequestListener(answer, { overrideGlobalObjects: false });
  http.on('request', (request, response) => {
    if (request.url === ownPath) response.writeHead(204).end();
    else void answerApp(request, response);
  });

  async function close() {
    http.close().closeAllConnections();
    await once(http, 'close');
    db.close();
  }
  return { address, close };
}

/** Two servers would destroy each other's data. Each notes an address at which only itself answers. */
async function checkUnused(folder: string): Promise<void> {
  const note = path.join(folder, noteName);
  if (!existsSync(note)) return;
  const isRunning = await fetch(readFileSync(note, 'utf8'), { signal: AbortSignal.timeout(3000) }).then(
    ({ status }) => status === 204,
    // One that is halted takes the call and says nothing; a dead one takes none.
    ({ name }: Error) => name === 'TimeoutError',
  );
  if (isRunning) throw new Error(`Another local server is running with the data in ${folder}. End it first.`);
}

function takeFolder(folder: string, ownAddress: string): string {
  mkdirSync(path.join(folder, 'outbox'), { recursive: true, mode: 0o700 });
  writeFileSync(path.join(folder, noteName), ownAddress);
  const file = path.join(folder, 'server.sqlite');
  // A server that was killed leaves its lock.
  rmSync(`${file}.lock`, { recursive: true, force: true });
  return file;
}

function announce({ to, subject, text, link = '' }: Mail, folder?: string, app?: string): void {
  // Only a phone opens the app's own scheme.
  const links =
    app && link.startsWith('brv://') ? `${link}\n  In the browser: ${link.replace('brv:/', app)}` : link;
  console.log(`\n  Mail to ${to}: ${subject}\n  ${links || text}`);
  if (!folder) return;
  const name = `${new Date().toISOString().replaceAll(':', '-')}-${crypto.randomUUID().slice(0, 4)}.txt`;
  writeFileSync(path.join(folder, 'outbox', name), `To: ${to}\nSubject: ${subject}\n\n${text}\n\n${links}\n`);
}
