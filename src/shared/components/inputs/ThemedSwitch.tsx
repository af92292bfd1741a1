import { Platform, StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useThemeContext } from '../theme';

/**
 * The platform's switch in the theme's blue. Its whole 48 by 48 box takes the press. Without `onValueChange` it
 * only shows its value, and leaves the press to the row around it.
 */
export function ThemedSwitch(props: SwitchProps) {
  const { value = false, disabled, onValueChange } = props;
  const { colors } = useThemeContext();
  const thumb = disabled ? colors.lightGray : value ? colors.buttonBlue : colors.whiteBackground;
  const isPicture = onValueChange === undefined;
  return (
    <View
      style={styles.area}
      onStartShouldSetResponder={() => !disabled && !isPicture}
      onResponderRelease={() => void onValueChange?.(!value)}
    >
      <Switch
        thumbColor={thumb}
        trackColor={{ true: disabled ? colors.liteGray : colors.opacityBlue, false: colors.lightGray }}
        {...{ activeThumbColor: thumb }}
        {...props}
        // In a browser only this keeps the keyboard's focus off it; Android would dim it.
        disabled={disabled || (isPicture && Platform.OS === 'web')}
      />
    </View>
  );
}

const { touchableMinHeight } = designConstants.heights;

const styles = StyleSheet.create({
  area: {
    minWidth: touchableMinHeight,
    minHeight: touchableMinHeight,
    justifyContent: 'center',
    alignItems: 'center',
    pointerEvents: 'box-only',
  },
});
