import { useRef } from 'react';
import type { GestureResponderEvent, NativeTouchEvent, ViewProps } from 'react-native';

interface Options {
  readonly thumbSize: number;
  /** The width around the thumb that takes touches. */
  readonly touchWidth: number;
  /** How far the thumb can move. */
  readonly travel: number;
  /** A touch anywhere brings the thumb there. */
  readonly anywhere: boolean;
  /** Where the thumb's left edge stands. */
  readonly thumbLeft: () => number;
  readonly onStart: () => void;
  /** Takes a fraction of the travel; it lies beyond 0 or 1 when the finger does. */
  readonly onMove: (fraction: number) => void;
  readonly onEnd: (fraction: number) => void;
  /** Comes in place of `onEnd` when the touch turns out to be for the page, as in a vertical gesture. */
  readonly onCancel: () => void;
}

/** How far a finger moves before its direction counts. */
const slop = 10;

/** In browsers the event itself has no place when the finger is at the glass's left edge. */
const firstTouch = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.changedTouches[0]!;

/** Follows a finger along a track. The area that gets the handlers reaches beyond the track by `reach`. */
export function useSliderTouch(options: Options) {
  const { thumbSize, touchWidth, travel, anywhere, thumbLeft, onStart, onMove, onEnd, onCancel } = options;
  const reach = Math.max(0, touchWidth - thumbSize) / 2;
  /** The thumb's left edge and the finger as they stood when the touch began. */
  const begin = useRef({ left: 0, pageX: 0, pageY: 0 });
  /** The finger that began, and where it was last. */
  const finger = useRef({ identifier: '', pageX: 0, pageY: 0 });
  const direction = useRef<'horizontal' | 'vertical'>(undefined);

  const fraction = () => (begin.current.left + finger.current.pageX - begin.current.pageX) / travel;
  const leftUnder = ({ locationX }: NativeTouchEvent) => locationX - reach - thumbSize / 2;
  /** Only the finger that began counts: the hand that holds the phone touches the glass too. */
  const follow = ({ nativeEvent }: GestureResponderEvent, report: (fraction: number) => void) => {
    const { identifier } = finger.current;
    finger.current =
      nativeEvent.changedTouches.find((touch) => touch.identifier === identifier) ?? finger.current;
    const across = Math.abs(finger.current.pageX - begin.current.pageX);
    const down = Math.abs(finger.current.pageY - begin.current.pageY);
    if (!direction.current && Math.max(across, down) > slop) {
      direction.current = down > across ? 'vertical' : 'horizontal';
      if (direction.current === 'vertical') onCancel();
    }
    if (direction.current !== 'vertical') report(fraction());
  };

  const handlers: ViewProps = {
    onStartShouldSetResponder: (event) =>
      anywhere || Math.abs(leftUnder(firstTouch(event)) - thumbLeft()) <= touchWidth / 2,
    onResponderGrant: (event) => {
      const start = firstTouch(event);
      const { pageX, pageY } = start;
      begin.current = { left: anywhere ? leftUnder(start) : thumbLeft(), pageX, pageY };
      finger.current = start;
      direction.current = undefined;
      onStart();
      if (anywhere) onMove(fraction());
      // Keeps the native scroll view from taking over the gesture.
      return true;
    },
    onResponderMove: (event) => follow(event, onMove),
    onResponderRelease: (event) => follow(event, onEnd),
    // The system took the touch away, to scroll for example. Its event may not tell where the finger is.
    onResponderTerminate: () => {
      if (direction.current === 'horizontal') onEnd(fraction());
      else if (!direction.current) onCancel();
    },
    onResponderTerminationRequest: () => false,
  };
  return { reach, handlers };
}
