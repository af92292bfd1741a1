import { isShown } from '../hands/controls';
import { clips } from '../hands/findTouched';
import { isOwnFont } from '../layout/fonts';
import { isScroller, isSideways, type ViewNode } from '../nodes';
import type { Place, Screen } from '../Screen';
import { labelOf } from './labelOf';

interface Area {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

interface ShownText {
  readonly name: string;
  readonly area: Area;
  /** What lies around it, from the inside out. */
  readonly around: readonly ViewNode[];
}

const tolerance = 2;

const areaOf = ({ x, y, width, height }: Place): Area => ({
  left: x,
  top: y,
  right: x + width,
  bottom: y + height,
});

const overlap = (one: Area, other: Area): Area => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

const isLarger = ({ left, top, right, bottom }: Area, size: number) =>
  right - left > size && bottom - top > size;

/** Icons are letters too, of a font that the app brings along. */
const isWords = ({ text }: Place) => text?.runs.some((run) => run.text.trim() && !isOwnFont(run.style));

/** Finds the texts that are cut, broken inside a word, outside the screen or over each other. */
export function textFaults(screen: Screen): string[] {
  const texts = screen
    .all(screen.modal())
    .filter((node) => node.viewName === 'RCTText' && isWords(screen.placeOf(node)) && isShown(screen, node));
  const shown = texts.map((node) => shownText(screen, node)).filter(({ area }) => isLarger(area, 0));
  return [...texts.flatMap((node) => misfits(screen, node)), ...overlaps(screen, shown)];
}

function misfits(screen: Screen, node: ViewNode): string[] {
  const place = screen.placeOf(node);
  const { isCut, brokenWord, lines, top, height } = place.text!;
  const around = screen.around(node).slice(1);
  const name = labelOf(screen, node);
  const area = lettersOf(place);
  const isOnStrip = around.some((each) => isScroller(each) && isSideways(each));
  const isOutside = area.left < -tolerance || area.right > screen.window.width + tolerance;

  // The next view around it that the user sees as a surface.
  const frame = around.find((each) => {
    const { backgroundColor, borderWidth } = screen.propsOf(each);
    return each.viewName !== 'RCTView' || backgroundColor || borderWidth;
  });
  const surface = frame?.viewName === 'RCTView' ? areaOf(screen.placeOf(frame)) : undefined;
  const sticksOut =
    surface && (area.bottom > surface.bottom + tolerance || area.top < surface.top - tolerance);
  return [
    ...(isCut ? [`cut after line ${lines.length}: ${name}`] : []),
    ...(top + height > place.height + tolerance ? [`higher than the room that it has: ${name}`] : []),
    ...((brokenWord?.length ?? 0) > 1 ? [`broken inside "${brokenWord}": ${name}`] : []),
    ...(isOutside && !isOnStrip ? [`outside the screen: ${name}`] : []),
    ...(sticksOut ? [`higher than its frame: ${name}`] : []),
  ];
}

/** Letters can reach below a box that is too low for them. */
function lettersOf(place: Place): Area {
  const area = areaOf(place);
  const { top, height } = place.text!;
  return { ...area, bottom: Math.max(area.bottom, area.top + top + height) };
}

/** The part of a text that no scroll view and no clipping parent hides. */
function shownText(screen: Screen, node: ViewNode): ShownText {
  const around = screen.around(node).slice(1);
  const clipping = around.filter((each) => clips(each, screen.propsOf(each)));
  const area = clipping.reduce(
    (shown, each) => overlap(shown, areaOf(screen.placeOf(each))),
    lettersOf(screen.placeOf(node)),
  );
  return { name: labelOf(screen, node), area, around };
}

function overlaps(screen: Screen, texts: readonly ShownText[]): string[] {
  /** A panel or a toast lies over other things, and is meant to. */
  const isOnPanel = ({ around }: ShownText, common: ViewNode | undefined) => {
    const own = around.slice(0, common ? around.indexOf(common) : undefined).map(screen.propsOf);
    return (
      own.some(({ position }) => position === 'absolute') &&
      own.some(({ backgroundColor }) => backgroundColor)
    );
  };
  return texts.flatMap((text, place) =>
    texts
      .slice(0, place)
      .filter((other) => {
        if (!isLarger(overlap(text.area, other.area), tolerance + 1)) return false;
        const common = text.around.find((each) => other.around.includes(each));
        return !isOnPanel(text, common) && !isOnPanel(other, common);
      })
      .map((other) => `over each other: ${other.name} and ${text.name}`),
  );
}
