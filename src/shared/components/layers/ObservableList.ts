/*
 * Swaps its array for a new one on each change and then notifies, so a component reading one end
 * renders again only when that item differs.
 */
import { Listeners } from '@/core/Listeners';

/** A list outside the components, for `useSyncExternalStore`. */
export class ObservableList<Item> {
  private items: readonly Item[] = [];
  private readonly listeners = new Listeners();

  /**
   * Must follow `listeners`, as fields are initialised in order.
   */
  readonly subscribe = this.listeners.subscribe;

  readonly first = (): Item | undefined => this.items[0];

  readonly last = (): Item | undefined => this.items.at(-1);

  add(item: Item): void {
    this.change([...this.items, item]);
  }

  remove(item: Item): void {
    // Compares by identity, so an equal copy removes nothing.
    this.change(this.items.filter((candidate) => candidate !== item));
  }

  private change(items: readonly Item[]): void {
    this.items = items;
    this.listeners.notify();
  }
}
