import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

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
  /** Comes in place of `onEnd`, as soon as the gesture turns out to be vertical. */
  readonly onCancel: () => void;
}

/** How far a finger moves before its direction counts. */
const slop = 10;

/** Follows a finger along a track. The area that gets the handlers reaches beyond the track by `reach`. */
export function useSliderTouch(options: Options) {
  const { thumbSize, touchWidth, travel, anywhere, thumbLeft, onStart, onMove, onEnd, onCancel } = options;
  const reach = Math.max(0, touchWidth - thumbSize) / 2;
  /** The thumb's left edge and the finger as they stood when the touch began. */
  const begin = useRef({ left: 0, pageX: 0, pageY: 0 });
  const direction = useRef<'horizontal' | 'vertical'>(undefined);

  const fractionAt = ({ nativeEvent }: GestureResponderEvent) =>
    (begin.current.left + nativeEvent.pageX - begin.current.pageX) / travel;
  const leftUnder = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX - reach - thumbSize / 2;
  const follow = (event: GestureResponderEvent, report: (fraction: number) => void) => {
    const across = Math.abs(event.nativeEvent.pageX - begin.current.pageX);
    const down = Math.abs(event.nativeEvent.pageY - begin.current.pageY);
    if (!direction.current && Math.max(across, down) > slop) {
      direction.current = down > across ? 'vertical' : 'horizontal';
      if (direction.current === 'vertical') onCancel();
    }
    if (direction.current !== 'vertical') report(fractionAt(event));
  };
  const finish = (event: GestureResponderEvent) => follow(event, onEnd);

  const handlers: ViewProps = {
    onStartShouldSetResponder: (event) =>
      anywhere || Math.abs(leftUnder(event) - thumbLeft()) <= touchWidth / 2,
    onResponderGrant: (event) => {
      begin.current = {
        left: anywhere ? leftUnder(event) : thumbLeft(),
        pageX: event.nativeEvent.pageX,
        pageY: event.nativeEvent.pageY,
      };
      direction.current = undefined;
      onStart();
      if (anywhere) onMove(fractionAt(event));
      // Keeps the native scroll view from taking over the gesture.
      return true;
    },
    onResponderMove: (event) => follow(event, onMove),
    onResponderRelease: finish,
    onResponderTerminate: finish,
    onResponderTerminationRequest: () => false,
  };
  return { reach, handlers };
}
