/**
 * Both functions do nothing, so code that speaks to a screen reader runs without one.
 */
export function announce(_text: string): void {}

export function followView(_view: unknown, _place: string): void {}
