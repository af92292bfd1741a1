import type { PropsWithChildren } from 'react';
import {
  type GestureResponderEvent,
  Keyboard,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { designConstants } from '@/core/designConstants';
import { omit } from '@/core/omit';
import { useThemeContext } from '../theme';
import { pressKeys } from './pressKeys';
import { useTouchArea } from './touchArea';

/** These lay out the content; every other key of the caller's style places and paints the control. */
const contentOnly = new Set([
  'padding',
  'paddingVertical',
  'paddingHorizontal',
  'paddingLeft',
  'paddingRight',
  'paddingTop',
  'paddingBottom',
  'flexDirection',
] as const);
const shared = ['justifyContent', 'alignItems'] as const;

export function splitStyle(style: StyleProp<ViewStyle>): { outer: ViewStyle; inner: ViewStyle } {
  const whole: ViewStyle = StyleSheet.flatten(style) ?? {};
  const inner = Object.fromEntries(
    [...contentOnly, ...shared].filter((key) => whole[key]).map((key) => [key, whole[key]]),
  );
  return { outer: omit(whole, contentOnly), inner };
}

export interface TouchableNativeProps extends PropsWithChildren<Omit<PressableProps, 'style' | 'children'>> {
  readonly style?: StyleProp<ViewStyle>;
  readonly innerStyle?: StyleProp<ViewStyle>;
  readonly pointerEvents?: ViewProps['pointerEvents'];
}

/**
 * The surface under everything that can be pressed. It closes the on-screen keyboard, then reports the press.
 * Its children get no touches unless `pointerEvents` says otherwise.
 */
export function TouchableNative({
  style,
  innerStyle,
  onPress,
  onLayout,
  pointerEvents = 'box-only',
  ...rest
}: TouchableNativeProps) {
  const { colors } = useThemeContext();
  const touchArea = useTouchArea();
  const { outer, inner } = splitStyle(style);

  const press = (event: GestureResponderEvent) => {
    Keyboard.dismiss();
    onPress?.(event);
  };
  return (
    <View style={outer} onLayout={onLayout}>
      <Pressable
        role="button"
        {...touchArea}
        {...pressKeys}
        {...rest}
        onPress={press}
        android_ripple={{
          color: colors.nativeTouchFeedbackAndroid,
          borderless: Number(outer.width) > 0 && outer.width === outer.height,
        }}
        style={({ pressed }) => [
          styles.surface,
          // The press feedback and the focus ring keep to the control's corners.
          { borderRadius: outer.borderRadius },
          inner,
          innerStyle,
          { pointerEvents },
          pressed && Platform.OS !== 'android' && styles.dimmed,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { alignSelf: 'stretch', flexGrow: 1 },
  dimmed: { opacity: designConstants.activeOpacity },
});
