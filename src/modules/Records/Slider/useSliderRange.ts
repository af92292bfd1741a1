import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { ordered, type Range } from './sliderValues';

export interface SliderMotion {
  /** Moves the thumb visibly when `value` changes from outside. */
  readonly animateTransitions?: boolean;
  readonly animationType?: 'spring' | 'timing';
  readonly animationConfig?: Partial<Animated.TimingAnimationConfig & Animated.SpringAnimationConfig>;
}

function moveVisibly(
  thumb: Animated.Value,
  toValue: number,
  { animationType, animationConfig }: SliderMotion,
) {
  const common = { toValue, useNativeDriver: false };
  const motion =
    animationType === 'spring'
      ? Animated.spring(thumb, { ...common, friction: 7, tension: 100, ...animationConfig })
      : Animated.timing(thumb, {
          ...common,
          duration: 150,
          easing: Easing.inOut(Easing.ease),
          ...animationConfig,
        });
  motion.start();
}

/**
 * The values that the slider shows: set by the parent when its value changes, otherwise by dragging.
 * The thumbs use animated values, so that they move without waiting for a render.
 */
export function useSliderRange(given: Range, motion: SliderMotion) {
  const [range, setRange] = useState(given);
  const latest = useRef(range);
  const [thumbs] = useState(() => ({
    start: new Animated.Value(range.start),
    end: new Animated.Value(range.end),
  }));

  const show = (next: Range) => {
    latest.current = next;
    setRange(next);
  };
  const moveTo = (next: Range) => {
    thumbs.start.setValue(next.start);
    thumbs.end.setValue(next.end);
    show(next);
  };

  const followed = useRef(given);
  useLayoutEffect(() => {
    const before = followed.current;
    if (given.start === before.start && given.end === before.end) return;
    followed.current = given;
    const next = ordered({
      start: given.start === before.start ? latest.current.start : given.start,
      end: given.end === before.end ? latest.current.end : given.end,
    });
    // Most parents pass back the value that the drag has just set.
    if (next.start === latest.current.start && next.end === latest.current.end) return;
    if (!motion.animateTransitions) return moveTo(next);
    moveVisibly(thumbs.start, next.start, motion);
    moveVisibly(thumbs.end, next.end, motion);
    show(next);
  });
  return { range, latest, thumbs, moveTo };
}
