/*
 * Makes the grip an accessible button with two actions for a screen reader, each of which calls
 * onStep for one place.
 */
import type { ViewProps } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import type { RowDrag } from './RowDrag';

/** Lets a screen reader move a row by its grip. */
export function stepControl({ onStep }: RowDrag): ViewProps {
  return {
    accessible: true,
    role: 'button',
    accessibilityActions: [
      { name: 'up', label: SharedStrings.text('sortable_list_up') },
      { name: 'down', label: SharedStrings.text('sortable_list_down') },
    ],
    // An action other than 'up' counts as a step down.
    onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'up' ? -1 : 1),
  };
}
