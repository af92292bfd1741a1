import { createClient } from '@/core/server/client';
import { appOpen } from '@/core/store/actions';
import { createPersistedStore, type PersistedStore } from '@/core/store/createPersistedStore';
import type { AppDispatch, RootState } from '@/core/store/types';
import { saveToken } from '@/modules/Auth/login';
import { memoryStorage } from '@/platform/fakes/storage';
import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { storeParts } from '@/start/store';
import { Network } from './Network';
import type { Login, TestServer } from './TestServer';

const nothingStored = { getItem: async () => null };

/** The app's whole store without its screens, on a storage, a clock and a connection of its own. */
export class TestPhone {
  /** What its storage holds. */
  readonly disk = new Map<string, string>();
  /** Faults ordered here hit only this phone. */
  readonly network: Network;
  /** Nothing can be written until the storage is cleared. */
  isFull = false;
  /** Not even that is possible. */
  isStuck = false;
  /** What its persistence had to report. */
  readonly reports: string[] = [];
  /** How far its clock is ahead of `Date.now()`, which fake timers move. */
  clockOffset = 0;
  private app!: PersistedStore;
  private starts = 0;

  private constructor(
    private readonly server: TestServer,
    private readonly random: () => number,
  ) {
    this.network = new Network(server.network.fetch);
  }

  /** A new installation, signed in when an account is given. Nothing is synced yet. */
  static async start(server: TestServer, account?: Login, random = Math.random): Promise<TestPhone> {
    const phone = new TestPhone(server, random);
    await phone.launch();
    if (account) await phone.signIn(account);
    return phone;
  }

  get store() {
    return this.app.store;
  }

  get dispatch(): AppDispatch {
    return this.store.dispatch;
  }

  get state(): RootState {
    return this.store.getState();
  }

  readonly now = (): number => Date.now() + this.clockOffset;

  flush(): Promise<void> {
    return this.app.flush();
  }

  /** Stores the user as a log-in does, past every fault and without the first sync. */
  async signIn(account: Login): Promise<void> {
    await this.dispatch(saveToken(await this.server.logIn(account)));
  }

  expireToken(): void {
    this.server.expireToken(this.state.auth.user?.token ?? '');
  }

  /** Stores what is pending, ends the app wherever it is, and starts it again. */
  async restart(): Promise<void> {
    await this.flush();
    await this.crash();
  }

  /** The same without storing first. */
  crash(): Promise<void> {
    return this.launch();
  }

  private async launch(): Promise<void> {
    // An ended app's promises and timers live on in this process: they must reach neither disk nor server.
    const start = ++this.starts;
    const isRunning = () => this.starts === start;
    const disk = memoryStorage(this.disk);
    const storage: KeyValueStorage = {
      ...disk,
      write: async (changes) => {
        if (this.isFull) throw new Error('The disk is full');
        if (isRunning()) await disk.write(changes);
      },
      clear: async () => {
        if (!isRunning()) return;
        if (this.isStuck) throw new Error('The disk is full');
        await disk.clear();
        this.isFull = false;
      },
    };
    const client = createClient(this.server.address, async (url, init) => {
      const answer = isRunning() && (await this.network.fetch(url, init));
      if (!answer || !isRunning()) throw new Error('The app has ended');
      return answer;
    });
    this.app = await createPersistedStore(
      { ...storeParts, services: { ...storeParts.services, client } },
      {
        storage,
        fileStorage: nothingStored,
        deviceItems: nothingStored,
        services: { now: this.now, random: this.random },
        report: (message) => this.reports.push(message),
      },
    );
    this.dispatch(appOpen());
  }
}
