import { isInput, isModal, isScroller, isSideways, isSwitch, type Point, type ViewNode } from '../nodes';
import { isControl, isShown, nameOf, placeOfControl } from './controls';
import type { Device } from './Device';
import { findTouched } from './findTouched';
import { Keyboard } from './Keyboard';
import { reveal, scrollTo } from './scrolling';

/** Until an animation has ended and the screen takes touches again. */
const pause = 1000;
const patience = 10_000;

interface TouchOptions {
  /** How long the finger stays. */
  readonly milliseconds?: number;
}

/** What a user can do to the phone. Each step waits until the app has answered. */
export class User {
  readonly keyboard: Keyboard;

  constructor(private readonly device: Device) {
    this.keyboard = new Keyboard(device);
  }

  /** Touches a point, and tells what was there. */
  async touch(point: Point, { milliseconds = 60 }: TouchOptions = {}): Promise<ViewNode | undefined> {
    const touched = await this.move([point], milliseconds);
    if (touched) this.finish(touched);
    await this.device.clock.wait(pause);
    return touched;
  }

  /** Moves a finger over what isn't a scroll view, such as a slider. */
  async drag(from: Point, to: Point): Promise<void> {
    const steps = Array.from({ length: 11 }, (_, step) => ({
      x: from.x + ((to.x - from.x) * step) / 10,
      y: from.y + ((to.y - from.y) * step) / 10,
    }));
    await this.move(steps, 20);
    await this.device.clock.wait(pause);
  }

  /** Puts a finger down at the first point, moves it through the others, and lifts it. */
  private async move(points: readonly Point[], milliseconds: number): Promise<ViewNode | undefined> {
    const { screen, clock, send } = this.device;
    const node = findTouched(screen, points[0]!);
    if (!node) return undefined;
    const place = screen.placeOf(node);
    const tell = (type: string, { x, y }: Point) => {
      const finger = {
        identifier: 0,
        target: node.tag,
        pageX: x,
        pageY: y,
        locationX: x - place.x,
        locationY: y - place.y,
        timestamp: clock.now,
      };
      send(node, type, {
        ...finger,
        touches: type === 'topTouchEnd' ? [] : [finger],
        changedTouches: [finger],
      });
    };
    for (const [step, point] of points.entries()) {
      tell(step === 0 ? 'topTouchStart' : 'topTouchMove', point);
      await clock.wait(milliseconds);
    }
    tell('topTouchEnd', points.at(-1)!);
    return node;
  }

  /** What Android's own controls do by themselves. */
  private finish(node: ViewNode): void {
    const { screen, send } = this.device;
    const { disabled, editable, on, value } = screen.propsOf(node);
    if (isSwitch(node) && !disabled) send(node, 'topChange', { value: !(on ?? value) });
    if (isInput(node) && editable !== false) this.keyboard.focus(node);
  }

  /** Waits for a control of that name, scrolls to it and touches its middle. With several, it is the last one. */
  async tap(name: RegExp, options?: TouchOptions): Promise<void> {
    const { screen, clock } = this.device;
    const find = () =>
      screen
        .all()
        .findLast(
          (node) => isControl(screen, node) && isShown(screen, node) && name.test(nameOf(screen, node)),
        );
    let control = find();
    for (let waited = 0; !control && waited < patience; waited += 100) {
      await clock.wait(100);
      control = find();
    }
    if (!control) throw new Error(`Nothing to press: ${name}`);
    const touched = await this.press(control, options);
    if (!screen.around(touched).some(({ tag }) => tag === control.tag)) {
      throw new Error(`${name} is covered by ${touched ? `"${screen.textOf(touched)}"` : 'nothing'}`);
    }
  }

  /** Scrolls to a control, touches its middle, and tells what was there. */
  async press(control: ViewNode, options?: TouchOptions): Promise<ViewNode | undefined> {
    const { screen, clock } = this.device;
    reveal(screen, control, (scroller, to) => scrollTo(this.device, scroller, to));
    // A touch right after it would only stop the scrolling.
    await clock.wait(100);
    const { x, y, width, height } = placeOfControl(screen, control);
    return this.touch({ x: x + width / 2, y: y + height / 2 }, options);
  }

  /** Scrolls what lies under a point, down or, with a scroller that lies on its side, to the right. */
  async scroll(point: Point, distance: number): Promise<void> {
    const { screen, clock } = this.device;
    const canScroll = (node: ViewNode) => {
      const { x, y } = screen.rangeOf(node);
      return isScroller(node) && x + y > 0;
    };
    const scroller = screen.around(findTouched(screen, point)).find(canScroll);
    if (!scroller) throw new Error('Nothing scrolls there');
    const { x, y } = screen.offsetOf(scroller);
    scrollTo(this.device, scroller, isSideways(scroller) ? { x: x + distance, y } : { x, y: y + distance });
    await clock.wait(pause);
  }

  async goBack(): Promise<void> {
    const { screen, send, emit, clock } = this.device;
    const modal = screen.all().findLast(isModal);
    if (this.keyboard.height > 0) this.keyboard.hide();
    else if (modal) send(modal, 'topRequestClose');
    else emit('hardwareBackPress');
    await clock.wait(pause);
  }
}
