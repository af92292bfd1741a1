/** Runs tasks one after the other. One that takes longer than the limit no longer holds up the next. */
export class TaskQueue {
  private last: Promise<void> = Promise.resolve();

  constructor(private readonly timeLimit: number) {}

  /** A task tells of its failure itself. */
  add(task: () => Promise<unknown>): void {
    this.last = this.last.then(
      () =>
        new Promise((next) => {
          const timer = setTimeout(next, this.timeLimit);
          void Promise.allSettled([Promise.resolve().then(task)]).then(() => {
            clearTimeout(timer);
            next();
          });
        }),
    );
  }

  /** Resolves when the tasks added so far have ended. */
  ended(): Promise<void> {
    return this.last;
  }
}
