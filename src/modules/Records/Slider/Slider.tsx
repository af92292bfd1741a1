/*
 * Lets the user pick a value with one thumb, or a range with two, by touch, by key or through a
 * screen reader. A touch arrives as a fraction of the thumb's travel, becomes a value on the scale
 * and is stored by moveTo; the callbacks then report what latest holds, since the rendered range
 * may lag behind within the same event. Each slide has to begin by saving the range, because a
 * cancelled touch returns to it. Animated values place the thumbs, while the badges and masks
 * follow the range.
 */
import { useRef, useState } from 'react';
import { Animated, Dimensions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SeverityMode } from '@/shared/components';
import { sliderKeys } from './sliderKeys';
import { SliderTrack, TrackMask } from './SliderTrack';
import { fractionOf, moveEnd, moveNearerEnd, type Range, valueAfterKey, valueAt } from './sliderValues';
import { type SliderMotion, useSliderRange } from './useSliderRange';
import { useSliderTouch } from './useSliderTouch';
import { badgeWidth, ValueBadge } from './ValueBadge';

/**
 * The whole object goes to useSliderRange as well, hence the inherited motion props.
 */
interface Props extends SliderMotion {
  /** The value, or the start of the range. Null: none is given yet, and the thumb waits at the start. */
  readonly value?: number | null;
  /**
   * Read only in betweenMode; when it is missing, the range reaches to the maximum.
   */
  readonly valueEnd?: number;
  readonly minimumValue?: number;
  readonly maximumValue?: number;
  /** Touches give multiples of it; 0 gives every value in between. */
  readonly step?: number;
  readonly mode?: SeverityMode;
  /** Two thumbs choose a range. */
  readonly betweenMode?: boolean;
  /** A touch anywhere on the track brings a thumb there. */
  readonly trackClickable?: boolean;
  readonly disabled?: boolean;
  /** The area around the thumb that takes touches. */
  readonly thumbTouchSize?: { readonly width: number; readonly height: number };
  /**
   * Gets the start of the range as it was before the slide, in betweenMode too.
   */
  readonly onSlidingStart?: (value: number) => void;
  /**
   * Comes while a finger moves, not for steps by key, and not in betweenMode.
   */
  readonly onValueChange?: (value: number) => void;
  readonly onSlidingComplete?: (value: number) => void;
  /** Comes last in place of a value when the touch only scrolled the page. */
  readonly onSlidingCancel?: () => void;
  readonly onValueBetweenChange?: (range: Range) => void;
  readonly onSlidingBetweenComplete?: (range: Range) => void;
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Null and undefined take the fallback before the conversion, because Number(null) would be 0.
 * Text such as "7" becomes 7, and what can't be read as a number falls back too.
 */
function toNumber(value: unknown, fallback: number): number {
  const number = Number(value ?? fallback);
  return Number.isNaN(number) ? fallback : number;
}

/** Picks a value, or a range of them, on the colour scale of severities and scores. */
export function Slider(props: Props) {
  const { minimumValue = 0, maximumValue = 1, step = 0, mode, disabled, accessibilityLabel, style } = props;
  const { betweenMode = false, trackClickable = false, thumbTouchSize = defaultTouchSize } = props;
  const scale = { minimumValue, maximumValue, step };
  const given = {
    start: toNumber(props.value, 0),
    end: betweenMode ? toNumber(props.valueEnd, maximumValue) : maximumValue,
  };
  const { range, latest, thumbs, moveTo } = useSliderRange(given, props);
  // Only null counts as not given. An owner that starts with null has to pass the new value back
  // during the slide, or the badge keeps its dash.
  const isGiven = props.value !== null;
  const [trackWidth, setTrackWidth] = useState(unmeasuredWidth);
  // How far a thumb's left edge can go: a track of 330 leaves 300.
  const travel = trackWidth - thumbSize;

  const before = useRef(range);
  const begin = () => {
    // Saved before the owner hears of the start and before the first move changes the range.
    before.current = latest.current;
    props.onSlidingStart?.(latest.current.start);
  };
  const change = () => {
    if (betweenMode) props.onValueBetweenChange?.(latest.current);
    else props.onValueChange?.(latest.current.start);
  };
  const finish = () => {
    if (betweenMode) props.onSlidingBetweenComplete?.(latest.current);
    else props.onSlidingComplete?.(latest.current.start);
  };
  const slideTo = (fraction: number) => {
    const value = valueAt(fraction, scale);
    // In betweenMode the nearer thumb is chosen anew at each move: from 2 to 8, a touch at 6 gives
    // 2 to 6.
    moveTo(betweenMode ? moveNearerEnd(latest.current, value) : { ...latest.current, start: value });
  };
  const touch = useSliderTouch({
    thumbSize,
    touchWidth: thumbTouchSize.width,
    travel,
    anywhere: trackClickable,
    // A function, so that a touch finds the thumb where it is now: a value of 2 on a scale to 10,
    // with 300 to travel, puts it at 60.
    thumbLeft: () => fractionOf(latest.current.start, scale) * travel,
    onStart: begin,
    onMove: (fraction) => {
      slideTo(fraction);
      change();
    },
    // The release may bring a value that no move had, so it slides once more, but it reports only
    // the completion.
    onEnd: (fraction) => {
      slideTo(fraction);
      finish();
    },
    // No change is reported for the way back; an owner that kept the values in between has to
    // reset them itself.
    onCancel: () => {
      moveTo(before.current);
      props.onSlidingCancel?.();
    },
  });

  /** What makes an element a slider for the keyboard and for screen readers. */
  const control = (end: keyof Range) => ({
    role: 'slider' as const,
    'aria-label': accessibilityLabel,
    'aria-disabled': disabled,
    'aria-valuemin': minimumValue,
    'aria-valuemax': maximumValue,
    'aria-valuenow': isGiven ? Math.round(range[end]) : undefined,
    ...(!disabled &&
      sliderKeys((steps) => {
        // One key press is a complete slide, with a start and a completion. From 3.7 one step up
        // leads to 4, and in a range an end stops at the other one.
        begin();
        moveTo(moveEnd(latest.current, end, valueAfterKey(latest.current[end], steps, scale)));
        finish();
      })),
  });
  const shift = (end: keyof Range) => ({
    transform: [
      {
        translateX: thumbs[end].interpolate({
          inputRange: [minimumValue, maximumValue],
          outputRange: [0, travel],
        }),
      },
    ],
  });
  // The masks reach to the middle of a thumb: with 300 to travel, a start of 2 gives 60 + 15 = 75.
  const centre = (end: keyof Range) => fractionOf(range[end], scale) * travel + thumbSize / 2;
  const ends: readonly (keyof Range)[] = betweenMode ? ['start', 'end'] : ['start'];
  return (
    <View style={styles.outer}>
      {betweenMode ? (
        <View style={styles.badges}>
          <ValueBadge value={range.start} mode={mode} />
          <ValueBadge value={range.end} mode={mode} />
        </View>
      ) : (
        <Animated.View style={[styles.badge, shift('start')]}>
          <ValueBadge value={isGiven ? range.start : null} mode={mode} pointer />
        </Animated.View>
      )}
      <View style={[styles.track, style]} onLayout={(event) => setTrackWidth(event.nativeEvent.layout.width)}>
        <SliderTrack mode={mode} />
        {betweenMode && (
          <>
            <TrackMask side="left" width={centre('start')} />
            <TrackMask side="right" width={trackWidth - centre('end')} />
          </>
        )}
        {ends.map((end) => (
          <Animated.View
            key={end}
            {...(betweenMode && control(end))}
            renderToHardwareTextureAndroid
            style={[styles.thumb, shift(end)]}
          >
            <View style={styles.thumbCentre} />
          </Animated.View>
        ))}
        <View
          {...(!betweenMode && control('start'))}
          {...(!disabled && touch.handlers)}
          renderToHardwareTextureAndroid
          style={[
            styles.touchArea,
            browserTouchArea,
            { height: thumbTouchSize.height, left: -touch.reach, right: -touch.reach },
          ]}
        />
      </View>
    </View>
  );
}

/** Browsers would scroll the page or select text instead. */
const browserTouchArea = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as object;

const sidePadding = 30;
/**
 * Serves both the drawn thumb and the travel, which must agree for the thumb to stop flush with
 * the track's ends.
 */
const thumbSize = 30;
/** Taller than the track, so that an imprecise touch still hits it. */
const defaultTouchSize = { width: 40, height: 50 };
/**
 * Stands in until the first layout event. It is computed as the module loads, so it has to stay
 * below sidePadding.
 */
const unmeasuredWidth = Dimensions.get('window').width - 2 * sidePadding;

const styles = StyleSheet.create({
  outer: { paddingHorizontal: sidePadding, overflow: 'hidden' },
  badges: { flexDirection: 'row', justifyContent: 'space-between' },
  // The frame of a focused slider passes behind it.
  badge: { zIndex: 1, width: badgeWidth, marginLeft: (thumbSize - badgeWidth) / 2, pointerEvents: 'none' },
  track: { height: 40, justifyContent: 'center' },
  thumb: {
    position: 'absolute',
    width: thumbSize,
    height: thumbSize,
    borderRadius: thumbSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#626262',
  },
  thumbCentre: { width: 18, height: 18, borderRadius: 9, backgroundColor: '#ffffff' },
  touchArea: { position: 'absolute', bottom: 0 },
});
