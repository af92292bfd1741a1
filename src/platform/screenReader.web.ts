import type { View } from 'react-native';

/** Browsers can't be told to speak. */
export function announce(_text: string): void {}

/** Browsers take the focus from an element that moves. With it, the screen reader tells the element's value. */
export function followView(view: View, _place: string): void {
  const element = view as unknown as HTMLElement;
  element.focus();
  element.scrollIntoView({ block: 'nearest' });
}
