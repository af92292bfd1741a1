import { randomUUID } from 'node:crypto';
import { copyFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { getConfig } from '@/core/config/getConfig';
import { createClient } from '@/core/server/client';
import { hashPassword } from '@/core/server/hashPassword';
import type { AnswerOf, OperationName, RequestOf } from '@/core/server/operations';
import { createServer, type Server } from '../../../server/createServer';
import type { Mail, Settings } from '../../../server/frame/area';
import { hashSecret } from '../../../server/frame/secrets';
import { Network } from './Network';

export interface Login {
  readonly email: string;
  readonly password: string;
}

export type Caller = <Name extends OperationName>(
  name: Name,
  body: RequestOf<Name>,
) => Promise<AnswerOf<Name>>;

/** An activated account. Its `call` has a token of its own, and no fault hits it. */
export interface TestAccount extends Login {
  readonly user_id: number;
  readonly call: Caller;
}

/** What a log-in tells of its device. */
export const anyDevice = { token_type: 'android', device_id: 'test', device_details: 'test' };

/** The local server in the test's own process, with its data in memory. */
export class TestServer {
  readonly address = getConfig('BRV_API_SERVER');
  readonly outbox: Mail[] = [];
  /** Faults ordered here hit every device. */
  readonly network = new Network((url, init) => this.fetch(url, init));
  /** How far its clock is ahead of `Date.now()`, which fake timers move. */
  clockOffset = 0;
  private settings: Settings;
  private readonly backups: string[] = [];
  private server: Server;
  private accounts = 0;

  constructor(settings: Partial<Settings> = {}) {
    this.settings = {
      address: this.address,
      appOrigins: [],
      now: () => Date.now() + this.clockOffset,
      sendMail: (mail) => this.outbox.push(mail),
      passwordCost: 2,
      ...settings,
    };
    this.server = createServer(this.settings);
  }

  get db() {
    return this.server.db;
  }

  /** Reaches the server past every fault. The client's own timer does the aborting. */
  fetch(url: string, init: RequestInit = {}): Promise<Response> {
    return this.server.answer(new Request(url, { ...init, signal: null }));
  }

  /** Calls operations as the app would, with a token or without. */
  caller(token?: string, language = 'en'): Caller {
    const client = createClient(this.address, (url, init) => this.fetch(url, init));
    const headers: Record<string, string> = token ? { Authorization: `android ${token}` } : {};
    return (name, body) => client(name, body, { language, headers });
  }

  /** Signs up and opens the link in the mail. */
  async createAccount(
    email = `user${++this.accounts}@example.org`,
    password = 'correct horse battery',
  ): Promise<TestAccount> {
    await this.caller()('coreRegisterUserPost', {
      email,
      username: email,
      password: hashPassword(password),
      eula_version: getConfig('BRV_EULA_VERSION'),
      privacy_notice_version: getConfig('BRV_PRIVACY_VERSION'),
    });
    await this.fetch(this.linkTo(email));
    const { user_id, token } = await this.logIn({ email, password });
    return { email, password, user_id, call: this.caller(token) };
  }

  /** The user with a new token, as the app stores one after a log-in. */
  async logIn({ email, password }: Login) {
    const body = { username: email, password: hashPassword(password), ...anyDevice };
    return { ...(await this.caller()('coreLoginUserPost', body)), token_type: anyDevice.token_type };
  }

  /** The link in the latest mail to an address. */
  linkTo(email: string): string {
    const mail = this.outbox.findLast(({ to }) => to === email.toLowerCase());
    if (!mail?.link) throw new Error(`No link was sent to ${email}`);
    return mail.link;
  }

  /** Lets one token expire, while the others stay valid. */
  expireToken(token: string): void {
    this.db.run('UPDATE tokens SET expires = 0 WHERE hash = ?', hashSecret(token));
  }

  revokeToken(token: string): void {
    this.db.run('DELETE FROM tokens WHERE hash = ?', hashSecret(token));
  }

  /** Only a server with a `file` keeps its data. */
  restart(): void {
    this.db.close();
    this.server = createServer(this.settings);
  }

  /** Copies its data, and returns the way back to it. */
  backUp(): () => void {
    const folder = mkdtempSync(path.join(tmpdir(), 'brelvio-backup-'));
    this.backups.push(folder);
    const backup = path.join(folder, 'backup.sqlite');
    this.db.run('VACUUM INTO ?', backup);
    return () => {
      const file = path.join(folder, `${randomUUID()}.sqlite`);
      copyFileSync(backup, file);
      this.settings = { ...this.settings, file };
      this.restart();
    };
  }

  /** Frees its memory, which matters to a test that makes hundreds. */
  close(): void {
    this.db.close();
    for (const folder of this.backups) rmSync(folder, { recursive: true });
  }
}
