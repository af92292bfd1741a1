/*
 * Turns one seeded stream of numbers into chances, indexes and picks, so an added or dropped draw
 * shifts those that follow.
 */
import { seededRandom } from '../exampleDiary';

export class Dice {
  readonly random: () => number;
  private count = 100;

  constructor(seed: number) {
    this.random = seededRandom(seed);
  }

  chance(probability: number): boolean {
    return this.random() < probability;
  }

  below(limit: number): number {
    return Math.floor(this.random() * limit);
  }

  pick<Item>(items: readonly Item[]): Item | undefined {
    return items[this.below(items.length)];
  }

  /** Picks by the weights. */
  weigh<Item>(choices: readonly (readonly [weight: number, Item])[]): Item {
    // Weights 2 and 1 give the list [a, a, b]; a weight of 0 leaves its item out.
    return this.pick(choices.flatMap(([weight, item]) => Array<Item>(weight).fill(item)))!;
  }

  /** A number that was never given before. */
  fresh(): number {
    return (this.count += 1);
  }
}
