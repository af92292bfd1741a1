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
}

/** Follows a finger along a track. The area that gets the handlers reaches beyond the track by `reach`. */
export function useSliderTouch(options: Options) {
  const { thumbSize, touchWidth, travel, anywhere, thumbLeft, onStart, onMove, onEnd } = options;
  const reach = Math.max(0, touchWidth - thumbSize) / 2;
  /** The thumb's left edge and the finger as they stood when the touch began. */
  const begin = useRef({ left: 0, pageX: 0 });

  const fractionAt = ({ nativeEvent }: GestureResponderEvent) =>
    (begin.current.left + nativeEvent.pageX - begin.current.pageX) / travel;
  const leftUnder = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX - reach - thumbSize / 2;
  const finish = (event: GestureResponderEvent) => onEnd(fractionAt(event));

  const handlers: ViewProps = {
    onStartShouldSetResponder: (event) =>
      anywhere || Math.abs(leftUnder(event) - thumbLeft()) <= touchWidth / 2,
    onResponderGrant: (event) => {
      begin.current = {
        left: anywhere ? leftUnder(event) : thumbLeft(),
        pageX: event.nativeEvent.pageX,
      };
      onStart();
      if (anywhere) onMove(fractionAt(event));
      // Keeps the native scroll view from taking over the gesture.
      return true;
    },
    onResponderMove: (event) => onMove(fractionAt(event)),
    onResponderRelease: finish,
    onResponderTerminate: finish,
    onResponderTerminationRequest: () => false,
  };
  return { reach, handlers };
}
