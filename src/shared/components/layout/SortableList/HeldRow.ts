import type { PanResponderGestureState, View } from 'react-native';
import type { ContentBody } from '../Content';
import { dropIndex } from './dropIndex';

/** Held this near to an edge, a row makes the list scroll on. */
const scrollZone = 72;
const scrollStep = 6;
const scrollInterval = 16;

interface Options {
  /** The row's index. */
  readonly from: number;
  readonly heights: readonly number[];
  readonly body: ContentBody;
  readonly frame: View;
  readonly onMove: (distance: number, to: number) => void;
}

/** A row being dragged, from the touch on its handle until it is released. */
export class HeldRow {
  /** Where the row would land now. */
  to: number;
  private moved = 0;
  private fingerY = 0;
  private edges = { top: -Infinity, bottom: Infinity };
  private readonly startScroll: number;
  private readonly timer = setInterval(() => this.scrollOn(), scrollInterval);

  constructor(private readonly options: Options) {
    this.to = options.from;
    this.startScroll = options.body.currentScroll;
    options.frame.measureInWindow((_x, top, _width, height) => {
      this.edges = { top, bottom: top + height };
    });
  }

  move({ dy, moveY }: PanResponderGestureState): void {
    this.moved = dy;
    this.fingerY = moveY;
    this.follow();
  }

  /** The list moves under the finger, too. */
  follow(): void {
    const { from, heights, body, onMove } = this.options;
    const distance = this.moved + body.currentScroll - this.startScroll;
    this.to = dropIndex(heights, from, distance);
    onMove(distance, this.to);
  }

  letGo(): void {
    clearInterval(this.timer);
  }

  private scrollOn(): void {
    const { body } = this.options;
    const up = this.moved < 0 && this.fingerY < this.edges.top + scrollZone;
    const down = this.moved > 0 && this.fingerY > this.edges.bottom - scrollZone;
    if (up || down) {
      body.scrollContentTo({ y: body.currentScroll + (up ? -scrollStep : scrollStep), animated: false });
    }
  }
}
