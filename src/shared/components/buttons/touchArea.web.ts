import type { PressableProps } from 'react-native';
import { designConstants } from '@/core/designConstants';

const size = `max(100%, ${designConstants.heights.touchableMinHeight}px)`;

// Browsers know no hit slop; an invisible layer behind the control's content takes its place.
const sheet = document.createElement('style');
sheet.textContent = `[data-toucharea]::before {
  content: ''; position: absolute; z-index: -1; top: 50%; left: 50%;
  width: ${size}; height: ${size}; transform: translate(-50%, -50%);
}`;
document.head.append(sheet);

/** Lets a thumb hit a small control: the area that takes touches is never under 48 by 48. */
export function useTouchArea(): Pick<PressableProps, 'hitSlop' | 'onLayout'> {
  return { dataSet: { toucharea: '' } } as object;
}
