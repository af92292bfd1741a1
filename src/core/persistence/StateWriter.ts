import type { KeyValueStorage } from '@/platform/KeyValueStorage';
import { changesOf, type Texts } from './changesOf';
import { belongsTo, type State } from './partition';
import type { Report } from './readPartition';
import { emptied, type Saved } from './saved';

const pauseAfterFailure = 10_000;

interface Surroundings {
  readonly storage: KeyValueStorage;
  readonly getState: () => State;
  readonly now: () => number;
  readonly report: Report;
  /** Told when writes begin to fail, and when they succeed again. */
  readonly onFailing?: (isFailing: boolean) => void;
}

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
  private readonly extra: Texts = new Map();
  private wipesAsked = 0;
  private wipesDone = 0;

  constructor(
    private saved: readonly Saved[],
    private readonly surroundings: Surroundings,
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

  /** Adds a text that is no part of the state to the next write; null removes it. */
  put(key: string, text: string | null): void {
    this.extra.set(key, text);
    this.schedule();
  }

  /** Makes the next write leave nothing in the storage but the state: nothing set aside, nothing unread. */
  wipe(): void {
    this.wipesAsked++;
    this.extra.clear();
    this.schedule();
  }

  /** Has the stored texts of some slices set aside when they are next replaced. They must hold no lists in pieces. */
  async setAside(slices: readonly string[]): Promise<void> {
    // A full storage must not keep the user from the reset.
    await Promise.allSettled([this.flush()]);
    const keys = this.saved.flatMap(({ partition: { key, slice }, fields }) =>
      [...fields.keys()].filter((name) => slices.includes(slice ?? name)).map((name) => `${key}/${name}`),
    );
    this.unread = new Set([...(this.unread ?? (await this.listUnread())), ...keys]);
  }

  private setFailing(isFailing: boolean): void {
    if (isFailing !== this.isFailing) this.surroundings.onFailing?.(isFailing);
    this.isFailing = isFailing;
  }

  private async writeWithRetry(): Promise<void> {
    this.isScheduled = false;
    try {
      await this.write()
        .catch(() => this.write())
        .catch((error) => this.writeAnew(error));
      this.setFailing(false);
    } catch (error) {
      if (!this.isFailing)
        this.surroundings.report(`The state could not be written: ${(error as Error).name}`);
      this.setFailing(true);
      throw error;
    }
  }

  /**
   * A full device has no room for the write that removes a diary, and the next start would show it again. So a wipe
   * that fails clears the storage first. Any other failure changes nothing.
   */
  private async writeAnew(failure: unknown): Promise<void> {
    const wipes = this.wipesAsked;
    if (wipes === this.wipesDone) throw failure;
    await this.surroundings.storage.clear();
    this.saved = this.saved.map(emptied);
    this.unread = new Set();
    this.wipesDone = wipes;
    await this.write();
  }

  private async write(): Promise<void> {
    const { storage, getState, now } = this.surroundings;
    this.unread ??= await this.listUnread();
    // Taken together, so that a logout's state and its wipe land in one write.
    const [state, wipes, extra] = [getState(), this.wipesAsked, new Map(this.extra)];
    const isWiping = wipes > this.wipesDone;
    const removed = isWiping ? await storage.keys() : [];
    const unread = isWiping ? new Set<string>() : this.unread;
    const changes = await Promise.all(
      this.saved.map((saved) =>
        changesOf(isWiping ? emptied(saved) : saved, state, { storage, now, unread }),
      ),
    );
    const texts: Texts = new Map([
      ...removed.map((key) => [key, null] as const),
      ...changes.flatMap((change) => [...change.texts]),
      ...extra,
    ]);
    if (texts.size > 0) await storage.write(texts);

    this.saved = changes.map((change) => change.saved);
    this.unread = new Set([...this.unread].filter((key) => !texts.has(key)));
    this.wipesDone = wipes;
    for (const [key, text] of extra) if (this.extra.get(key) === text) this.extra.delete(key);
  }

  private async listUnread(): Promise<Set<string>> {
    const partly = this.saved.filter((saved) => saved.isPartlyUnread);
    if (partly.length === 0) return new Set();
    const known = new Set(partly.flatMap((saved) => saved.keys));
    const keys = await this.surroundings.storage.keys();
    return new Set(
      keys.filter((key) => !known.has(key) && partly.some(({ partition }) => belongsTo(partition.key, key))),
    );
  }
}
