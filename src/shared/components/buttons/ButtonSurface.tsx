import { type GestureResponderEvent, View } from 'react-native';
import { trackButtonPress } from '@/core/reporting/tracking';
import { setTestID } from './setTestID';
import { TouchableNative, type TouchableNativeProps } from './TouchableNative';

export interface ButtonSurfaceProps extends TouchableNativeProps {
  readonly disabled?: boolean;
  readonly text?: string | number;
  /** The button's name in press reports, instead of its text. */
  readonly tag?: string;
}

/** What every button does with a press. A disabled one is a plain view that takes none. */
export function ButtonSurface({
  disabled,
  text,
  tag,
  onPress,
  style,
  children,
  ...rest
}: ButtonSurfaceProps) {
  if (disabled) {
    return (
      <View accessible role="button" aria-disabled aria-label={rest['aria-label']} style={style}>
        {children}
      </View>
    );
  }
  const press = (event: GestureResponderEvent) => {
    trackButtonPress(`Button ${tag ?? text}`);
    onPress?.(event);
  };
  return (
    <TouchableNative {...setTestID(tag ?? text)} {...rest} style={style} onPress={press}>
      {children}
    </TouchableNative>
  );
}
