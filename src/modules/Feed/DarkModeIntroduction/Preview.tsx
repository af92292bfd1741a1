/*
 * Stacks a sun, a moon and two phones, and moves all four with one animated value. Each picture
 * has a Motion with its look at 0 and at 1, which `style` turns into interpolated opacity and
 * transforms. Later layers lie on top of earlier ones.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { darkPalette, lightPalette } from '@/shared/components';
import { AppPicture, MoonPicture, SunPicture } from './pictures';

type Range = readonly [light: number, dark: number];

interface Motion {
  readonly top?: Range;
  /** In degrees. */
  readonly rotation?: Range;
  readonly scale?: Range;
  readonly opacity: Range;
}

const sun: Motion = { opacity: [0.1, 0.2], rotation: [0, 90] };
const moon: Motion = { opacity: [0.1, 0.2], scale: [1, 1.5] };
/**
 * Halfway, at 0.5, the light phone is 220 down, turned by -45 degrees and half transparent.
 */
const lightApp: Motion = { top: [40, 400], rotation: [0, -90], opacity: [1, 0] };
const darkApp: Motion = { top: [-200, 40], rotation: [-20, 0], scale: [0.8, 1], opacity: [0, 1] };

interface Props {
  readonly darkness: Animated.Value;
}

/** The app in light, which tumbles away while the app in dark comes down in its place. */
export function Preview({ darkness }: Props) {
  const style = ({ top = [0, 0], rotation = [0, 0], scale = [1, 1], opacity }: Motion) => {
    // Takes numbers as well as strings such as "90deg". Nothing is clamped, so the elastic easing
    // carries the pictures slightly past their end values.
    const at = <Value extends number | string>(light: Value, dark: Value) =>
      darkness.interpolate({ inputRange: [0, 1], outputRange: [light, dark] as number[] });
    // The shift comes before the rotation, so a picture moves straight down however far it is
    // turned.
    return {
      opacity: at(...opacity),
      transform: [
        { translateY: at(...top) },
        { rotate: at(`${rotation[0]}deg`, `${rotation[1]}deg`) },
        { scale: at(...scale) },
      ],
    };
  };
  const layer = (motion: Motion, picture: ReactNode, place?: ViewStyle) => (
    <Animated.View style={[styles.layer, place, style(motion)]}>{picture}</Animated.View>
  );
  return (
    <View aria-hidden style={styles.area}>
      {layer(sun, <SunPicture />, styles.centred)}
      {layer(moon, <MoonPicture />, styles.centred)}
      {layer(lightApp, <AppPicture colors={lightPalette} />)}
      {layer(darkApp, <AppPicture colors={darkPalette} />)}
    </View>
  );
}

/**
 * Just fits a phone at rest: 40 from the top plus its height of 190.
 */
const height = 230;

const styles = StyleSheet.create({
  area: { height, marginBottom: 20, pointerEvents: 'none' },
  layer: { position: 'absolute', top: 0, alignSelf: 'center' },
  centred: { height, justifyContent: 'center' },
});
