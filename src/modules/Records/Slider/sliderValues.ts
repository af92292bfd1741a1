export interface Scale {
  readonly minimumValue: number;
  readonly maximumValue: number;
  /** 0: every value in between. */
  readonly step: number;
}

export interface Range {
  readonly start: number;
  readonly end: number;
}

function withinScale(value: number, { minimumValue, maximumValue }: Scale): number {
  return Math.min(Math.max(value, minimumValue), maximumValue);
}

/** The value at a fraction of the thumb's way from the left end to the right one. */
export function valueAt(fraction: number, scale: Scale): number {
  const { minimumValue, maximumValue, step } = scale;
  const distance = fraction * (maximumValue - minimumValue);
  return withinScale(minimumValue + (step > 0 ? Math.round(distance / step) * step : distance), scale);
}

export function fractionOf(value: number, { minimumValue, maximumValue }: Scale): number {
  return (value - minimumValue) / (maximumValue - minimumValue);
}

/** Moves the end of the range that is nearer to a value. A thumb pushed past the other takes it along. */
export function moveNearerEnd({ start, end }: Range, value: number): Range {
  const resting = Math.abs(value - end) < Math.abs(value - start) ? start : end;
  return ordered({ start: resting, end: value });
}

export function ordered({ start, end }: Range): Range {
  return { start: Math.min(start, end), end: Math.max(start, end) };
}

/** Moves one end of the range, at most to the other one. */
export function moveEnd({ start, end }: Range, moved: keyof Range, value: number): Range {
  return moved === 'start' ? { start: Math.min(value, end), end } : { start, end: Math.max(value, start) };
}

/** Keys move by tenths of the scale: smaller steps show no other number. */
export function valueAfterKey(value: number, steps: number, scale: Scale): number {
  const tenth = (scale.maximumValue - scale.minimumValue) / 10;
  const position = (value - scale.minimumValue) / tenth;
  const from = steps > 0 ? Math.floor(position) : Math.ceil(position);
  return withinScale(scale.minimumValue + (from + steps) * tenth, scale);
}
