/*
 * Measures a control and widens its touch area where it is too small. `onLayout` works out the
 * missing margin, state keeps it, and the next render hands it to the pressable as `hitSlop`.
 */
import { useState } from 'react';
import type { Insets, LayoutChangeEvent, PressableProps } from 'react-native';
import { designConstants } from '@/core/designConstants';

const { touchableMinHeight } = designConstants.heights;

/** Lets a thumb hit a small control: the area that takes touches is never under 48 by 48. */
export function useTouchArea(): Pick<PressableProps, 'hitSlop' | 'onLayout'> {
  const [hitSlop, setHitSlop] = useState<Insets>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // With a minimum of 48, a height of 30 gives (48 - 30) / 2 = 9 above and below; a height of 60
    // gives 0 instead of a negative inset.
    const vertical = Math.max(0, (touchableMinHeight - layout.height) / 2);
    const horizontal = Math.max(0, (touchableMinHeight - layout.width) / 2);
    // Returning the same object lets React skip the update when the insets have not changed.
    setHitSlop((before) =>
      (before?.top ?? 0) === vertical && (before?.left ?? 0) === horizontal
        ? before
        : { top: vertical, bottom: vertical, left: horizontal, right: horizontal },
    );
  };
  return { hitSlop, onLayout };
}
