/*
 * Draws the eye, edit and clear buttons of a field and passes their presses on to callbacks. It
 * holds no state: passwordHidden and the text belong to the field that mounts it. The clear button
 * is left out of a secret field, where the eye takes its place, and out of a disabled one;
 * disabling doesn't remove the other two.
 */
import { StyleSheet } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { TouchableNative, type TouchableNativeProps } from '../../buttons/TouchableNative';
import { useGuardedPress } from '../../buttons/useGuardedPress';
import { Icon } from '../../Icon';
import { useThemeContext } from '../../theme';
import type { FloatingInputProps } from './props';

interface Props extends Pick<
  FloatingInputProps,
  'label' | 'secureTextEntry' | 'editIcon' | 'onEditIconPress' | 'clearable' | 'disabled'
> {
  /**
   * Screen readers get the opposite: the switch counts as checked while this is false.
   */
  readonly passwordHidden: boolean;
  readonly onEyePress: () => void;
  readonly onClear: () => void;
}

/** The small buttons at the right end of a field that holds something. */
export function FieldButtons(props: Props) {
  const { label, secureTextEntry, passwordHidden, onEyePress, editIcon, clearable, disabled, onClear } =
    props;
  const { colors } = useThemeContext();
  // The button shows by editIcon alone, so the handler may be missing and is called optionally.
  const edit = useGuardedPress(() => props.onEditIconPress?.());
  // Tells apart the same button on several fields: 'Edit' on a field labelled 'Name' becomes
  // 'Edit: Name'. Without a label the action stands alone.
  const nameOf = (action: string) => (label ? `${action}: ${label}` : action);
  return (
    <>
      {secureTextEntry && (
        <FieldButton
          role="switch"
          aria-checked={!passwordHidden}
          accessibilityLabel={phrase('Show Password')}
          onPress={onEyePress}
        >
          <Icon name={passwordHidden ? 'eye-off' : 'eye'} color={colors.textSecondary} />
        </FieldButton>
      )}
      {editIcon && (
        <FieldButton accessibilityLabel={nameOf(phrase('Edit'))} onPress={edit}>
          <Icon type="MaterialIcons" name="edit" color={colors.textSecondary} />
        </FieldButton>
      )}
      {clearable && !secureTextEntry && !disabled && (
        <FieldButton
          accessibilityLabel={nameOf(SharedStrings.text('datepicker_clear_button_text'))}
          onPress={onClear}
        >
          <Icon type="MaterialIcons" name="clear" color={colors.lightGray} />
        </FieldButton>
      )}
    </>
  );
}

/**
 * The style comes after the spread, so one in the props would be replaced.
 */
function FieldButton(props: TouchableNativeProps) {
  return <TouchableNative {...props} style={styles.button} />;
}

/**
 * The 8 at the right and the width of 32 take up 40, which fits the 44 that FloatingInput pads its
 * text by and the 40 it keeps clear of a resting label.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 12,
    right: 8,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
