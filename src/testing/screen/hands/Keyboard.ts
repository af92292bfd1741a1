/*
 * Plays the phone's keyboard: it remembers which input has the focus and how much of the window it
 * covers, and tells the app about both through the device. Focusing an input raises it, and
 * blurring the input or losing it lowers it. Typing and submitting need a focused input and throw
 * without one. They look that input up again for each step, because the app may have rendered in
 * between.
 */
import { isScroller, isSideways, type ViewNode } from '../nodes';
import type { Device } from './Device';
import { scrollTo } from './scrolling';

/** It covers this part of the window. */
const share = 0.4;
const timeToShow = 300;
const timeToType = 15;

/** The phone's keyboard, which an input brings when it gets the focus. */
export class Keyboard {
  height = 0;
  private input?: ViewNode;
  private events = 0;

  constructor(private readonly device: Device) {}

  private get current(): ViewNode {
    const found = this.input && this.device.screen.current(this.input);
    if (!found) throw new Error('No input has the focus');
    return found;
  }

  focus(node: ViewNode): void {
    if (this.input?.tag === node.tag) return;
    // The old input hears of its loss before the new one hears of its focus. The height stays as
    // it is between the two, so resize sends no second event.
    if (this.input) this.device.send(this.input, 'topBlur');
    this.input = node;
    this.device.send(node, 'topFocus');
    this.resize(Math.round(this.device.screen.window.height * share));
    // The app gets this time to lay itself out above the keyboard; only then is it known what is
    // still hidden.
    this.device.clock.setTimeout(() => this.bringIntoView(node), timeToShow);
  }

  blur(node: ViewNode): void {
    // A blur for an input that has already lost the focus to another one must not close the
    // keyboard.
    if (this.input?.tag !== node.tag) return;
    this.device.send(node, 'topBlur');
    this.input = undefined;
    this.hide();
  }

  /** It goes with its input. */
  hideWithoutInput(): void {
    if (!this.input || this.device.screen.current(this.input)) return;
    this.input = undefined;
    this.hide();
  }

  /**
   * The input keeps the focus, unlike with blur, so typing still works afterwards.
   */
  hide(): void {
    this.resize(0);
  }

  async type(text: string): Promise<void> {
    const { screen, clock, send, change } = this.device;
    // This goes by code points, so an emoji made of two UTF-16 units is typed as one letter.
    for (const letter of text) {
      const written = (screen.propsOf(this.current).text ?? '') + letter;
      // The view shows the new text before the app hears of it, as with a native input. Typing
      // "ab" after "x" sends "xa", then "xab".
      change(this.current, { text: written });
      send(this.current, 'topChange', { text: written, eventCount: ++this.events });
      await clock.wait(timeToType);
    }
    await clock.wait(timeToShow);
  }

  /** Presses the key that ends the input. */
  async submit(): Promise<void> {
    const { text = '', submitBehavior } = this.device.screen.propsOf(this.current);
    this.device.send(this.current, 'topSubmitEditing', { text });
    if (submitBehavior !== 'submit') this.blur(this.current);
    await this.device.clock.wait(timeToShow);
  }

  private resize(height: number): void {
    if (this.height === height) return;
    this.height = height;
    const { window } = this.device.screen;
    // At a window height of 740 the keyboard is 296 high, so its upper edge is at 444.
    const endCoordinates = { screenX: 0, screenY: window.height - height, width: window.width, height };
    const event = height > 0 ? 'keyboardDidShow' : 'keyboardDidHide';
    this.device.emit(event, { duration: 0, easing: 'keyboard', endCoordinates });
  }

  /** Android scrolls the input up when the keyboard has made its window smaller. */
  private bringIntoView(node: ViewNode): void {
    const { screen } = this.device;
    const scroller = screen
      .around(screen.current(node))
      .find((each) => isScroller(each) && !isSideways(each));
    if (!scroller) return;
    const [inner, outer] = [screen.placeOf(node), screen.placeOf(scroller)];
    // An input from 500 to 550 in a scroller that ends at 444 has 106 hidden, and the scroller
    // moves on by just that. Zero or less means that its lower edge is in sight.
    const hidden = inner.y + inner.height - outer.y - outer.height;
    if (hidden > 0) scrollTo(this.device, scroller, { x: 0, y: screen.offsetOf(scroller).y + hidden });
  }
}
