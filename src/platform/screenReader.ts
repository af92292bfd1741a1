import { AccessibilityInfo, type View } from 'react-native';

export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

/** Stays with a view that has moved, and tells its new place. */
export function followView(view: View, place: string): void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  announce(place);
}
