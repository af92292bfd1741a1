const { setImmediate } = globalThis;

/** Milliseconds between two pictures. A real phone shows four times as many, but only an animation's end counts. */
const frame = 64;

interface Timer {
  readonly at: number;
  readonly run: () => void;
}

/** The phone's time. It passes only in `wait`, so a busy computer changes nothing of what happens. */
export class Clock {
  now = Date.now();
  private readonly start = this.now;
  private readonly timers = new Map<number, Timer>();
  private lastId = 0;
  private readonly held = new Set<Promise<unknown>>();

  readonly setTimeout = (run: () => void, delay = 0): number => {
    this.timers.set(++this.lastId, { at: this.now + Math.max(0, delay), run });
    return this.lastId;
  };

  readonly setInterval = (run: () => void, delay = 0): number => {
    const id = ++this.lastId;
    const again = () => {
      this.timers.set(id, { at: this.now + Math.max(1, delay), run: repeat });
    };
    const repeat = () => {
      again();
      run();
    };
    again();
    return id;
  };

  readonly nextFrame = (run: (time: number) => void): number =>
    this.setTimeout(() => run(this.sinceStart()), frame);

  readonly clear = (id: number): void => {
    this.timers.delete(id);
  };

  readonly sinceStart = (): number => this.now - this.start;

  /** Lets time stand still until the server has answered. */
  hold<Answer>(answer: Promise<Answer>): Promise<Answer> {
    this.held.add(answer);
    return answer.finally(() => this.held.delete(answer));
  }

  async wait(milliseconds: number): Promise<void> {
    const end = this.now + milliseconds;
    for (;;) {
      await this.settle();
      const next = this.nextBefore(end);
      if (!next) break;
      const [id, { at, run }] = next;
      this.timers.delete(id);
      this.now = Math.max(this.now, at);
      run();
    }
    this.now = end;
  }

  private async settle(): Promise<void> {
    do {
      await Promise.allSettled(this.held);
      await new Promise((resolve) => setImmediate(resolve));
    } while (this.held.size > 0);
  }

  private nextBefore(end: number): [number, Timer] | undefined {
    let next: [number, Timer] | undefined;
    for (const each of this.timers) if (each[1].at <= (next ? next[1].at - 1e-9 : end)) next = each;
    return next;
  }

  /** A `Date` that tells this clock's time. */
  date(): DateConstructor {
    const now = () => this.now;
    return class extends Date {
      constructor(...values: []) {
        super(...((values.length > 0 ? values : [now()]) as []));
      }
      static override now = now;
    } as DateConstructor;
  }
}
