import { pointer, select } from 'd3-selection';
import type { Shape } from './svg';

/** A text, or a sign in the colour of a class, with the words that a screen reader says for it. */
export type Fragment = string | { readonly text: string; readonly className: string; readonly label: string };

export interface Tooltip {
  readonly title: string;
  readonly lines: readonly (readonly Fragment[])[];
  readonly color: string;
  /** The place in the drawing that it tells about. */
  readonly x: number;
  readonly y: number;
  /** Marks that place with a dot of this radius. */
  readonly dotRadius?: number;
}

const DISTANCE = 14;

export function hideTooltip(): void {
  select('body').selectAll('.tooltip, .selected-point').remove();
}

function showTooltip(drawing: Shape<'svg'>, { title, lines, color, x, y, dotRadius }: Tooltip): void {
  const box = select('body').append('div').attr('class', 'tooltip').attr('role', 'tooltip');
  box.style('border-color', color).append('div').attr('class', 'title').text(title);
  for (const fragments of lines) {
    const line = box.append('div');
    for (const fragment of fragments) {
      const span = line.append('span');
      if (typeof fragment === 'string') {
        span.text(fragment);
      } else {
        span.text(fragment.text).attr('class', `change ${fragment.className}`);
        span.attr('role', 'img').attr('aria-label', fragment.label);
      }
    }
  }
  // Above the finger where there is room, and always within the page.
  const { width, height } = box.node()!.getBoundingClientRect();
  const top = y - DISTANCE - height >= 0 ? y - DISTANCE - height : y + DISTANCE;
  box.style('left', `${Math.max(0, Math.min(x - width / 2, innerWidth - width))}px`);
  box.style('top', `${Math.max(0, Math.min(top, innerHeight - height))}px`);

  if (dotRadius) {
    const dot = drawing.append('circle').attr('class', 'selected-point').attr('fill', color);
    dot.attr('cx', x).attr('cy', y).attr('r', dotRadius);
  }
}

/** Shows what `find` has to tell about a place that is tapped or under the mouse. */
export function offerTooltips(
  drawing: Shape<'svg'>,
  find: (x: number, y: number) => Tooltip | undefined,
): void {
  const update = (event: MouseEvent) => {
    hideTooltip();
    const tooltip = find(...pointer(event, drawing.node()));
    if (tooltip) showTooltip(drawing, tooltip);
  };
  const isHovering = (event: PointerEvent) => event.pointerType === 'mouse' && event.buttons === 0;
  drawing
    // The second tap of a double tap is not meant for a point.
    .on('click', (event: MouseEvent) => (event.detail > 1 ? hideTooltip() : update(event)))
    .on('pointermove', (event: PointerEvent) => isHovering(event) && update(event))
    .on('pointerleave', (event: PointerEvent) => isHovering(event) && hideTooltip());
}
