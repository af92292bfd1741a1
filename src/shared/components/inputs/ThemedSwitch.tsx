import { Platform, StyleSheet, Switch } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { InertView } from '../layout/InertView';
import { useThemeContext } from '../theme';

interface Props {
  readonly value?: boolean;
  readonly disabled?: boolean;
  readonly onValueChange?: (value: boolean) => void;
  readonly accessibilityLabel?: string;
}

/**
 * The platform's switch in the theme's blue, within a 48 by 48 box that takes the press as a button does. Without
 * `onValueChange` it only shows its value, and leaves the press to the row around it.
 */
export function ThemedSwitch({ value = false, disabled, onValueChange, accessibilityLabel }: Props) {
  const { colors } = useThemeContext();
  const thumb = disabled ? colors.lightGray : value ? colors.buttonBlue : colors.whiteBackground;
  const picture = (
    // Keeps the keyboard's focus off the browser's own checkbox. Firefox would lay a white box over a disabled one.
    <InertView inert style={styles.picture}>
      <Switch
        value={value}
        thumbColor={thumb}
        trackColor={{ true: disabled ? colors.liteGray : colors.opacityBlue, false: colors.lightGray }}
        {...{ activeThumbColor: thumb }}
        disabled={disabled && Platform.OS !== 'web'}
      />
    </InertView>
  );
  if (!onValueChange) return picture;
  return (
    <TouchableNative
      role="switch"
      aria-checked={value}
      aria-label={accessibilityLabel}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={styles.control}
    >
      {picture}
    </TouchableNative>
  );
}

const { touchableMinHeight } = designConstants.heights;

const styles = StyleSheet.create({
  control: { borderRadius: touchableMinHeight / 2 },
  picture: {
    minWidth: touchableMinHeight,
    minHeight: touchableMinHeight,
    justifyContent: 'center',
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
