/*
 * Paints the laid-out views onto a canvas, from the roots down. `drawNode` handles one view in a
 * fixed order: surface, clip, text, then children or the shapes of an SVG. Places come from the
 * screen and are used as they are, without moving the pen for each parent. Opacity and clipping
 * reach the children through the pen's saved state.
 */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { clips, inDrawingOrder } from '../hands/findTouched';
import { lineSpacing } from '../layout/breakLines';
import { fontOf } from '../layout/fonts';
import { isAway, isDrawing, isModal, isSwitch, type ViewNode } from '../nodes';
import type { Place, Screen } from '../Screen';
import { black, cssColor } from './colors';
import { drawSvg } from './drawSvg';

/**
 * All drawing below is in points, and the pen's scale does the rest: a window of 400 by 800 gives
 * a picture of 800 by 1600.
 */
const pixelsPerPoint = 2;

/** How far the letters of Roboto reach above their line, for letters of size 1. */
const ascent = 0.928;

/** Draws what the phone shows, as a PNG. Web views stay empty, and pictures are a plain surface. */
export function draw(screen: Screen, { keyboardHeight = 0 } = {}): Buffer {
  const { width, height } = screen.window;
  const canvas = createCanvas(width * pixelsPerPoint, height * pixelsPerPoint);
  const pen = canvas.getContext('2d');
  pen.scale(pixelsPerPoint, pixelsPerPoint);
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, width, height);
  for (const node of screen.roots) drawNode(pen, screen, node);
  // `drawNode` leaves modals out among children, so each is drawn once, here, above all the roots
  // and free of its parents' clipping and opacity.
  for (const modal of screen.all().filter(isModal)) drawNode(pen, screen, modal);
  pen.fillStyle = 'silver';
  pen.fillRect(0, height - keyboardHeight, width, keyboardHeight);
  return canvas.toBuffer('image/png');
}

function drawNode(pen: SKRSContext2D, screen: Screen, node: ViewNode): void {
  const props = screen.propsOf(node);
  if (isAway(props) || props.opacity === 0) return;
  const place = screen.placeOf(node);
  pen.save();
  // Multiplied, not set, so that a view at 0.5 within another at 0.5 is drawn at 0.25. `restore`
  // brings the old value back.
  pen.globalAlpha *= props.opacity ?? 1;
  drawSurface(pen, screen, node, place);
  // Clips to the outline that `drawSurface` has left, so nothing may begin another path between
  // the two.
  if (clips(node, props)) pen.clip();
  if (place.text) drawText(pen, place, props.textAlign);
  if (isDrawing(node)) drawSvg(pen, screen, node);
  else {
    const children = node.children.filter((child) => !isModal(child));
    for (const child of inDrawingOrder(screen, children)) drawNode(pen, screen, child);
  }
  pen.restore();
}

/** Ground and border. Leaves their outline as the pen's path. */
function drawSurface(pen: SKRSContext2D, screen: Screen, node: ViewNode, place: Place): void {
  const { x, y, width, height } = place;
  const props = screen.propsOf(node);
  const { backgroundColor, borderWidth, borderColor, borderBottomWidth, borderBottomColor } = props;
  if (borderBottomWidth) {
    pen.fillStyle = cssColor(borderBottomColor ?? borderColor ?? black);
    pen.fillRect(x, y + height - borderBottomWidth, width, borderBottomWidth);
  }
  pen.beginPath();
  // The radius stops at half the shorter side: 999 on a view of 100 by 40 becomes 20, which gives
  // a pill.
  pen.roundRect(x, y, width, height, Math.min(Number(props.borderRadius) || 0, width / 2, height / 2));
  // A switch or picture has its own ground, which goes before `backgroundColor`. The colour 0 is
  // fully transparent, so skipping it loses nothing.
  const ground = groundOf(node, props.on ?? props.value) ?? (backgroundColor && cssColor(backgroundColor));
  if (ground) {
    pen.fillStyle = ground;
    pen.fill();
  }
  if (borderWidth) {
    pen.strokeStyle = cssColor(borderColor ?? black);
    pen.lineWidth = borderWidth;
    pen.stroke();
  }
}

/** Stands for what the phone's own views would draw. */
function groundOf(node: ViewNode, isOn: unknown): string | undefined {
  if (isSwitch(node)) return isOn ? 'steelblue' : 'darkgray';
  return node.viewName === 'RCTImageView' ? 'lightsteelblue' : undefined;
}

function drawText(pen: SKRSContext2D, { x, y, text }: Place, textAlign?: string): void {
  const { lines, left, top, room } = text!;
  for (const line of lines) {
    // In a room of 100, a line of 60 starts at 20 when centred and at 40 when right-aligned.
    const free =
      textAlign === 'center' ? (room - line.width) / 2 : textAlign === 'right' ? room - line.width : 0;
    for (const part of line.parts) {
      const { fontSize = 14, color = black } = part.style;
      pen.font = fontOf(part.style);
      pen.fillStyle = cssColor(color);
      // `fillText` wants the baseline. Height beyond the font's own spacing is split evenly above
      // and below the letters, then the ascent leads down to the baseline.
      const base = (line.height - fontSize * lineSpacing) / 2 + fontSize * ascent;
      pen.fillText(part.text, x + left + free + part.x, y + top + line.top + base);
    }
  }
}
