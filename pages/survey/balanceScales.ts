import type { Model } from 'survey-core';

/** How many of `count` items stand in each row when `room` fit into one: as even as can be, so that none is alone. */
export function rowLengths(count: number, room: number): number[] {
  const rows = Math.ceil(count / room);
  return Array.from({ length: rows }, (_, row) => Math.ceil((count - row) / rows));
}

/** Spreads a scale's steps over the rows that they need. Words of different lengths stay as they fall. */
function balance(scale: Element): void {
  const steps = [
    ...scale.querySelectorAll<HTMLElement>('.sd-rating__item--fixed-size, .sd-rating__item-smiley'),
  ];
  const texts = [...scale.querySelectorAll<HTMLElement>('.sd-rating__min-text, .sd-rating__max-text')];
  scale.classList.remove('in-rows');
  for (const step of steps) step.style.marginRight = '';

  const [first, second] = steps;
  const boxes = [...steps, ...texts].map((part) => part.getBoundingClientRect());
  const isOneRow = Math.max(...boxes.map(({ top }) => top)) < Math.min(...boxes.map(({ bottom }) => bottom));
  if (!first || !second || isOneRow) return;

  scale.classList.add('in-rows');
  const width = first.parentElement!.clientWidth;
  const stride = second.offsetLeft - first.offsetLeft;
  const room = steps.filter(({ offsetTop }) => offsetTop === first.offsetTop).length;
  if (room === 1) return;
  let end = 0;
  for (const length of rowLengths(steps.length, room).slice(0, -1)) {
    end += length;
    // Half a step stays free, which the next one doesn't fit into.
    const left = width - (length + 0.5) * stride;
    if (left > 0) steps[end - 1]!.style.marginRight = `${left}px`;
  }
}

/** Keeps the last step of a scale, such as the 10, from standing in a row of its own. */
export function balanceScales(survey: Model): void {
  const observer = new ResizeObserver((changes) => changes.forEach(({ target }) => balance(target)));
  survey.onAfterRenderQuestion.add((_survey, { question, htmlElement }) => {
    const scale = question.getType() === 'rating' && htmlElement.querySelector('.sd-rating');
    if (scale) observer.observe(scale);
  });
}
