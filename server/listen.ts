import { once } from 'node:events';
import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createServer as createHttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { getRequestListener } from '@hono/node-server';
import { createServer } from './createServer';
import type { Mail, Settings } from './frame/area';

export interface Options extends Partial<Pick<Settings, 'appOrigins' | 'passwordCost' | 'sendMail'>> {
  /** Any free one, unless given. */
  readonly port?: number;
  /** For its data and its outbox. Without one, nothing is kept. */
  readonly folder?: string;
}

/** Serves over HTTP, to this computer alone. */
export async function listen({ port = 0, folder, ...settings }: Options = {}) {
  const file = folder && (await prepareFolder(folder));
  const http = createHttpServer().listen(port, '127.0.0.1');
  await once(http, 'listening');
  const address = `http://localhost:${(http.address() as AddressInfo).port}/api`;
  const sendMail = (mail: Mail) => announce(mail, folder, settings.appOrigins?.[0]);
  const { answer, db } = createServer({
    address,
    file,
    appOrigins: [],
    now: Date.now,
    sendMail,
    ...settings,
  });
  http.on('request', getRequestListener(answer, { overrideGlobalObjects: false }));

  async function close() {
    http.close().closeAllConnections();
    await once(http, 'close');
    db.close();
  }
  return { address, close };
}

async function prepareFolder(folder: string): Promise<string> {
  mkdirSync(path.join(folder, 'outbox'), { recursive: true, mode: 0o700 });
  const file = path.join(folder, 'server.sqlite');
  // A running server holds the lock only during a call. One that stays was left by a server that was killed.
  const lock = `${file}.lock`;
  for (let looks = 0; existsSync(lock); looks++) {
    if (looks === 50) rmSync(lock, { recursive: true });
    await wait(100);
  }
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
