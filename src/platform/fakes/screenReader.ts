export function followView(_view: unknown, _place: string): void {}
