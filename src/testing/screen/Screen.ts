import type { LaidOut, LayOut, Layout, PlacedText, Window } from './layout/layOut';
import { isModal, isScroller, isSideways, type Point, type Props, type ViewNode } from './nodes';

/** A view's place on the screen, with everything scrolled as it is. */
export interface Place extends Point {
  readonly width: number;
  readonly height: number;
  readonly text?: PlacedText;
}

const nowhere: Place = { x: 0, y: 0, width: 0, height: 0 };
const start: Point = { x: 0, y: 0 };

interface Shown {
  readonly node: ViewNode;
  readonly parent?: ViewNode;
  /** Where it lies within its parent, and on the screen. A view that isn't drawn lies nowhere. */
  readonly box?: LaidOut;
  readonly place?: Place;
}

/** What the phone shows: the views that React has asked for, and where they lie. */
export class Screen {
  private rendered: readonly ViewNode[] = [];
  private layout: Layout = new Map();
  private placed = new Map<number, Shown>();
  private isStale = false;
  /** What animations, the user and the app have set past React. */
  private readonly changes = new Map<number, Props>();
  private readonly offsets = new Map<number, Point>();

  constructor(
    private size: Window,
    private readonly layOutViews: LayOut,
  ) {}

  get window(): Window {
    return this.size;
  }

  get roots(): readonly ViewNode[] {
    return this.rendered;
  }

  resize(width: number, height: number): void {
    this.size = { ...this.size, width, height };
    this.isStale = true;
  }

  render(roots: readonly ViewNode[]): void {
    this.rendered = roots;
    this.isStale = true;
  }

  readonly propsOf = (node: ViewNode): Props => {
    const changes = this.changes.get(node.tag);
    return changes ? { ...node.props, ...changes } : node.props;
  };

  change({ tag }: { readonly tag: number }, props: Props): void {
    this.changes.set(tag, { ...this.changes.get(tag), ...props });
    this.isStale = true;
  }

  /** What React renders anew counts again. */
  forgetChanges({ tag }: ViewNode, names: readonly string[]): void {
    const changes = this.changes.get(tag);
    if (!changes) return;
    const kept = Object.entries(changes).filter(([name]) => !names.includes(name));
    this.changes.set(tag, Object.fromEntries(kept));
  }

  layOut({ asBrowser = false } = {}): Layout {
    return this.layOutViews(this.roots, { propsOf: this.propsOf, window: this.size, asBrowser });
  }

  /** The views by their tags. Only who looks has them laid out, because React often changes them several times. */
  private get views(): ReadonlyMap<number, Shown> {
    if (this.isStale) {
      this.isStale = false;
      this.layout = this.layOut();
      this.place();
      // Content that got shorter slides back.
      for (const node of this.all().filter(isScroller)) this.scroll(node, this.offsetOf(node));
    }
    return this.placed;
  }

  private place(): void {
    this.placed = new Map();
    for (const node of this.roots) this.placeNode(node, start);
  }

  private placeNode(node: ViewNode, origin: Point, parent?: ViewNode): void {
    const box = this.layout.get(node.tag);
    if (box) {
      const moved = isModal(node) ? start : this.moved(node, { x: origin.x + box.x, y: origin.y + box.y });
      const { x, y } = moved;
      const { width, height, text } = box;
      this.placed.set(node.tag, { node, parent, box, place: { x, y, width, height, text } });
      this.placeContent(node, moved);
    } else {
      this.placed.set(node.tag, { node, parent });
      this.placeContent(node, origin);
    }
  }

  private placeContent(node: ViewNode, { x, y }: Point): void {
    const offset = this.offsetOf(node);
    const origin = { x: x - offset.x, y: y - offset.y };
    for (const child of node.children) this.placeNode(child, origin, node);
  }

  private moved(node: ViewNode, { x, y }: Point): Point {
    const { transform } = this.propsOf(node);
    if (!Array.isArray(transform)) return { x, y };
    const by = (name: string) => transform.reduce((sum, each) => sum + (Number(each[name]) || 0), 0);
    return { x: x + by('translateX'), y: y + by('translateY') };
  }

  placeOf({ tag }: { readonly tag: number }): Place {
    return this.views.get(tag)?.place ?? nowhere;
  }

  boxOf({ tag }: { readonly tag: number }): LaidOut | undefined {
    return this.views.get(tag)?.box;
  }

  /** Every view, or every one within a given one and itself. */
  all(from?: ViewNode): ViewNode[] {
    const all = Array.from(this.views.values(), ({ node }) => node);
    return from ? all.filter((node) => this.around(node).includes(from)) : all;
  }

  /** The view as React has rendered it last. */
  current({ tag }: { readonly tag: number }): ViewNode | undefined {
    return this.views.get(tag)?.node;
  }

  parentOf({ tag }: ViewNode): ViewNode | undefined {
    return this.views.get(tag)?.parent;
  }

  /** The view and those around it, from the inside out. */
  around(node: ViewNode | undefined): ViewNode[] {
    return node ? [node, ...this.around(this.parentOf(node))] : [];
  }

  textOf(node: ViewNode): string {
    const runs = this.boxOf(node)?.text?.runs;
    if (runs) return runs.map(({ text }) => text).join('');
    return node.children
      .map((child) => this.textOf(child))
      .filter(Boolean)
      .join(' ');
  }

  /** The uppermost of the open dialogs and menus, which takes all touches. */
  modal(): ViewNode | undefined {
    return this.all().findLast(isModal);
  }

  offsetOf({ tag }: ViewNode): Point {
    return this.offsets.get(tag) ?? start;
  }

  /** How far a view's content can be scrolled. */
  rangeOf(node: ViewNode): Point {
    const [content] = node.children;
    const [inner, outer] = [content ? this.placeOf(content) : nowhere, this.placeOf(node)];
    return isSideways(node)
      ? { x: Math.max(0, inner.width - outer.width), y: 0 }
      : { x: 0, y: Math.max(0, inner.height - outer.height) };
  }

  /** Scrolls as far as there is content, and tells whether anything moved. */
  scroll(node: ViewNode, to: Point): boolean {
    const range = this.rangeOf(node);
    const limit = (wanted: number, most: number) => Math.min(most, Math.max(0, wanted));
    const offset = { x: limit(to.x, range.x), y: limit(to.y, range.y) };
    const before = this.offsetOf(node);
    if (offset.x === before.x && offset.y === before.y) return false;
    this.offsets.set(node.tag, offset);
    this.placeContent(node, this.placeOf(node));
    return true;
  }
}
