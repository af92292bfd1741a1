/*
 * Draws one outlined field in one of five forms, which content tries in order: date row, picker
 * row, the caller's own input, fixed text or a TextInput. useFieldText supplies the text to them
 * all. Typing goes through edit, clearing through clear and a picked date through onPick, and each
 * sets the text before it tells the owner. Focus and use steer the border and the label; an error
 * from the owner or the validator colours them and fills the line below.
 */
import { Children, cloneElement, isValidElement, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { omit } from '@/core/omit';
import { Icon } from '../../Icon';
import { Text } from '../../text/Text';
import { errorColor, useThemeContext } from '../../theme';
import { focusEnd, pressAboveText } from './caret';
import { DateRow } from './DateRow';
import { FieldButtons } from './FieldButtons';
import { FieldLine } from './FieldLine';
import { fieldStyles as styles, sidePadding, useTextTop } from './fieldStyles';
import { FloatingLabel } from './FloatingLabel';
import { PickerRow } from './PickerRow';
import { type FloatingInputHandle, type FloatingInputProps, ownProps } from './props';
import { useFieldText } from './useFieldText';

/**
 * In milliseconds.
 */
const refocusDelay = 500;
/**
 * Right padding that keeps the text clear of a button, which reaches 40 in from the edge.
 */
const iconRoom = 44;

/**
 * The app's field: an outlined box whose label makes way for the value. The line under it is always there, so that
 * a form stands still when an error appears.
 */
export function FloatingInput(props: FloatingInputProps) {
  const { label, placeholder, multiline, disabled, validator, children } = props;
  const { secureTextEntry, clearable, editIcon, datePicker, datePickerMode = 'date', picker } = props;
  const { elementBeforeTheTextWithWidth: before } = props;
  const theme = useThemeContext();
  const { colors } = theme;
  const red = errorColor(theme);
  const { text, setText, inUse, setInUse } = useFieldText(props);
  const [focused, setFocused] = useState(false);
  const [passwordHidden, setPasswordHidden] = useState(true);
  // Undefined until a resting label reports that it is too high; then the box grows to the label's
  // height.
  const [minHeight, setMinHeight] = useState<number>();
  const textTop = useTextTop();
  const [validatorError, setValidatorError] = useState<string | null>();
  const input = useRef<TextInput>(null);
  // Made once, so its identity never changes for the owner. It looks up the input at the time of
  // the call, which is why it can be made before the input exists.
  const [field] = useState<FloatingInputHandle>(() => ({ focus: () => focusEnd(input.current) }));
  useImperativeHandle(props.ref, () => field);

  // False, null and an empty text from the owner all fall through to the validator's error.
  const error = props.errorText || validatorError;
  const masked = (secureTextEntry && passwordHidden) || props.secureTextEntryWithoutIcon;
  // The label rises for a placeholder as well, since the two would otherwise lie on top of each
  // other.
  const makesWay = Boolean(text) || Boolean(placeholder) || inUse;
  // An element of width 24 before the text moves text and label 24 further in.
  const left = sidePadding + (before?.width ?? 0);
  const lines = multiline ? undefined : 1;

  // The text and inUse are set before the owner is called. The validator judges this edited text,
  // not the owner's value, so nothing is reported before the first edit.
  const edit = (edited = '') => {
    setText(edited);
    setInUse(true);
    props.onChangeText?.(edited);
    if (validator) setValidatorError(validator(edited));
  };
  // Unlike edit, this tells the owner through onClearPress alone and leaves onChangeText and the
  // validator out.
  const clear = () => {
    setText('');
    setInUse(false);
    props.onClearPress?.();
  };
  // The input is looked up when the timer fires, not now, so a field that is gone by then is
  // skipped.
  const switchEye = () => {
    setPasswordHidden(!passwordHidden);
    // The press has closed the keyboard, and the user is most likely still typing.
    setTimeout(() => input.current?.focus(), refocusDelay);
  };

  // The caret shares the right end with the clear button and the eye, so it gives way to both.
  const hasCaret = (picker || props.isPickerAnchor) && !clearable && !secureTextEntry;
  const hasButton = datePicker || clearable || secureTextEntry || editIcon;
  // Built once, placed in one of two spots: inside the pressable row of a date or picker, or
  // directly in the box. It is silent where the input already carries the label as its aria-label;
  // rows and disabled fields need it read out.
  const floatingLabel = !props.noLabel && (
    <FloatingLabel
      text={label}
      raised={disabled || makesWay}
      color={error ? red : makesWay ? colors.gray : colors.lightGray}
      left={left}
      right={hasButton || hasCaret ? 40 : 8}
      silent={!datePicker && !picker && !disabled}
      style={props.labelStyle}
      onTooHigh={setMinHeight}
    />
  );

  // The order decides who wins. The caller's props come after the defaults and can replace them,
  // for example autoComplete. Value, handlers and style come after the caller's, because the field
  // has to see every edit and focus change; it passes those on itself.
  const inputProps: TextInputProps = {
    ...(secureTextEntry && { autoComplete: 'off', autoCorrect: false, autoCapitalize: 'none' }),
    'aria-label': label,
    ...({ 'aria-invalid': Boolean(error) } as object),
    ...pressAboveText,
    ...omit(props, ownProps),
    value: String(text),
    onChangeText: edit,
    // The owner also gets the field's handle, so it can focus this field again later without a
    // reference of its own.
    onFocus: (event) => {
      setInUse(true);
      setFocused(true);
      props.onFocus?.(event, field);
    },
    onBlur: (event) => {
      setInUse(false);
      setFocused(false);
      props.onBlur?.(event);
    },
    placeholderTextColor: colors.gray,
    underlineColorAndroid: 'transparent',
    style: [
      styles.input,
      {
        color: colors.textPrimary,
        paddingTop: multiline ? textTop : textTop - 4,
        paddingLeft: left,
        paddingRight: hasButton ? iconRoom : sidePadding,
      },
      multiline && styles.multiline,
      props.textCentered && styles.centered,
      props.inputStyle,
    ],
  };

  // The first match wins, so datePicker beats picker, and both beat children. Only the first child
  // is treated as the input: its own props override the field's, except that the styles are
  // joined. The other children follow it unchanged.
  const content = () => {
    if (datePicker) {
      return (
        <DateRow
          value={text}
          mode={datePickerMode}
          label={label}
          disabled={disabled}
          numberOfLines={lines}
          left={left}
          iconColor={error ? red : colors.lightGray}
          onPick={(picked, pickedText, date) => {
            // Stored here at once, so the row shows the new date even before the owner draws the
            // field again.
            setText(picked);
            props.onDateChange?.(pickedText, date);
          }}
        >
          {floatingLabel}
        </DateRow>
      );
    }
    if (picker) {
      return (
        <PickerRow
          text={String(text)}
          label={label}
          items={props.pickerItems}
          selectedId={props.pickerSelectedId}
          onItemPress={props.pickerOnItemPress}
          numberOfLines={lines}
          left={left}
        >
          {floatingLabel}
        </PickerRow>
      );
    }
    if (children) {
      const [first, ...others] = Children.toArray(children);
      return (
        <View style={styles.customInput}>
          {isValidElement<TextInputProps>(first)
            ? cloneElement(first, {
                ...inputProps,
                ...first.props,
                style: [inputProps.style, first.props.style],
              })
            : first}
          {others}
        </View>
      );
    }
    // A masked value must not come this way, as it would be printed in plain text. It stays in a
    // TextInput that can't be edited.
    if (disabled && !masked) {
      return (
        <Text
          numberOfLines={lines}
          style={[styles.fixedText, { marginTop: textTop, marginLeft: left, color: colors.liteGray }]}
        >
          {String(text)}
        </Text>
      );
    }
    return (
      <TextInput
        {...inputProps}
        ref={(node) => {
          // The field needs the node for its own focus calls and shares it through innerRef, which
          // isn't told when the node goes away.
          input.current = node;
          if (node) props.innerRef?.(node);
        }}
        secureTextEntry={masked}
        editable={disabled ? false : props.editable}
      />
    );
  };

  // Focus outranks an error here, so a wrong field has a blue border while the user types; its
  // label and message still show the error.
  const borderColor = focused ? colors.buttonBlue : error ? red : colors.liteGray;
  const background = props.grayBackground && { backgroundColor: colors.defaultBackground };
  return (
    <View style={[styles.frame, props.disablePointerEvents && styles.blocked, props.style]}>
      <View
        aria-disabled={disabled}
        style={[styles.box, { borderColor, minHeight }, background]}
        // A pressed input gets the focus by itself. Given it earlier, it scrolls, and its caret lands in another line.
        onStartShouldSetResponder={({ target }) => !disabled && target !== input.current}
        onResponderRelease={field.focus}
      >
        {!datePicker && !picker && floatingLabel}
        {before && <View style={[styles.beforeText, { width: before.width }]}>{before.element}</View>}
        {content()}
        {Boolean(text) && (
          <FieldButtons {...props} passwordHidden={passwordHidden} onEyePress={switchEye} onClear={clear} />
        )}
        {hasCaret && (
          <Icon
            type="Ionicons"
            name="caret-down-sharp"
            size={18}
            color={text ? colors.buttonBlue : colors.gray}
            style={styles.caret}
          />
        )}
        {props.customInjectedElement}
      </View>
      <FieldLine error={error} hint={props.helperText} />
    </View>
  );
}
