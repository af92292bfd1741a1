import type { ViewProps } from 'react-native';

/** Lets a screen reader move a slider's value; `move` takes the number of steps. */
export function sliderKeys(move: (steps: number) => void): ViewProps {
  return {
    accessible: true,
    // Only of one with this role does React Native tell the new value after a step.
    accessibilityRole: 'adjustable',
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) => move(nativeEvent.actionName === 'increment' ? 1 : -1),
  };
}
