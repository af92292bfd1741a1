/** One phone. It outlives every run of the app, and holds all that the Kotlin side remembers. */
export class Phone {
  /** What the app asked of the system, in order: the name of the call, then its arguments. */
  readonly calls: [name: string, ...values: unknown[]][] = [];
  private readonly memories = new Map<() => unknown, unknown>();

  /** The phone's own value of what `create` makes. A fake and a test that pass the same function share it. */
  memory<Value>(create: () => Value): Value {
    if (!this.memories.has(create)) this.memories.set(create, create());
    return this.memories.get(create) as Value;
  }

  /** A native function that notes its call and always gives the same answer. */
  noting(name: string, answer?: unknown) {
    return async (...values: unknown[]) => {
      this.calls.push([name, ...values]);
      return answer;
    };
  }
}

/** What a file in `kotlin/` exports as `fake`: native modules under the names that their Kotlin gives them. */
export type KotlinFake = (phone: Phone) => Record<string, object | null>;
