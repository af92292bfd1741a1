import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { changesOf, type Texts } from './changesOf';
import { belongsTo, type State } from './partition';
import type { Report, Saved } from './restoreState';

const pauseAfterFailure = 10_000;

/**
 * Writes what changed in the state, one write at a time. A write takes all changes or none, so that the storage
 * always holds a state that the app once had.
 */
export class StateWriter {
  private writing: Promise<unknown> = Promise.resolve();
  private isScheduled = false;
  private isFailing = false;
  private retry: ReturnType<typeof setTimeout> | undefined;
  private unread: ReadonlySet<string> | undefined;

  constructor(
    private readonly storage: KeyValueStorage,
    private saved: readonly Saved[],
    private readonly getState: () => State,
    private readonly now: () => number,
    private readonly report: Report,
  ) {}

  /** Writes in the background, once for all changes of the moment. */
  schedule = (): void => {
    if (this.isScheduled) return;
    this.isScheduled = true;
    setTimeout(() => {
      this.flush().catch(() => {
        clearTimeout(this.retry);
        this.retry = setTimeout(this.schedule, pauseAfterFailure);
      });
    }, 0);
  };

  /** Resolves when everything up to now is stored. What could not be written stays pending. */
  flush(): Promise<void> {
    const written = this.writing.then(() => this.writeWithRetry());
    this.writing = Promise.allSettled([written]);
    return written;
  }

  private async writeWithRetry(): Promise<void> {
    this.isScheduled = false;
    try {
      await this.write().catch(() => this.write());
      this.isFailing = false;
    } catch (error) {
      if (!this.isFailing) this.report(`The state could not be written: ${(error as Error).name}`);
      this.isFailing = true;
      throw error;
    }
  }

  private async write(): Promise<void> {
    this.unread ??= await this.listUnread();
    const surroundings = { storage: this.storage, now: this.now, unread: this.unread };
    const state = this.getState();
    const changes = await Promise.all(this.saved.map((saved) => changesOf(saved, state, surroundings)));
    const texts: Texts = new Map(changes.flatMap((change) => [...change.texts]));
    if (texts.size > 0) await this.storage.write(texts);
    this.saved = changes.map((change) => change.saved);
    this.unread = new Set([...this.unread].filter((key) => !texts.has(key)));
  }

  private async listUnread(): Promise<Set<string>> {
    const partly = this.saved.filter((saved) => saved.isPartlyUnread);
    if (partly.length === 0) return new Set();
    const known = new Set(partly.flatMap((saved) => saved.keys));
    const keys = await this.storage.keys();
    return new Set(
      keys.filter((key) => !known.has(key) && partly.some(({ partition }) => belongsTo(partition.key, key))),
    );
  }
}
