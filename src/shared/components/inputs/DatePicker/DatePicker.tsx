/*
 * Keeps the open state of a date dialog and draws what opens it. A press, or a call through the
 * reference, runs onPressDate, which mounts PickerDialog; that ends in report with a date or in
 * dismiss without one, and both unmount it. The picked date isn't stored here: it goes to
 * onDateChange, and the owner has to hand it back as date for the field to show it.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { DateTimeDialogProps, DateTimeMode } from '@/platform/DateTimeDialogProps';
import { useTouchArea } from '../../buttons/touchArea';
import { DateField, type FieldStyles } from './DateField';
import { dateText, type DateValue, formats, readDate } from './pickedDate';
import { PickerDialog } from './PickerDialog';

export interface DatePickerHandle {
  /** Opens the dialog. */
  readonly onPressDate: () => void;
}

interface Props {
  readonly ref?: Ref<DatePickerHandle>;
  readonly mode?: DateTimeMode;
  readonly date?: DateValue;
  /** A pattern of the date library, for texts in and out. */
  readonly format?: string;
  readonly minDate?: DateValue;
  readonly maxDate?: DateValue;
  readonly minuteInterval?: DateTimeDialogProps['minuteInterval'];
  readonly disabled?: boolean;
  readonly placeholder?: string;
  /** The question over the browser's dialog. */
  readonly label?: string;
  readonly onDateChange?: (text: string, date: Date) => void;
  readonly onOpenModal?: () => void;
  readonly onCloseModal?: () => void;
  readonly onCanceled?: () => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly customStyles?: FieldStyles;
  /** Stands in for the picker's own field. Null draws nothing: the picker opens through its reference. */
  readonly children?: ReactNode;
}

/**
 * Without a format the mode picks one: 'time' gives 'HH:mm'. The same pattern reads date and the
 * limits when they are texts, and writes the text for onDateChange.
 */
export function DatePicker({ ref, mode = 'date', format = formats[mode], ...props }: Props) {
  const { date, disabled, placeholder, onDateChange, children } = props;
  const touchArea = useTouchArea();
  const [isOpen, setOpen] = useState(false);

  // The check sits here, not on the Pressable, so that it also holds for calls through the
  // reference.
  const onPressDate = () => {
    if (disabled) return;
    setOpen(true);
    props.onOpenModal?.();
  };
  // There is no dependency list, so each render renews the handle. A handle made once would keep
  // the disabled and onOpenModal of the first render.
  useImperativeHandle(ref, () => ({ onPressDate }));

  const report = (picked: Date) => {
    setOpen(false);
    // The owner may open the next dialog at once, so this one has to be gone by then.
    if (onDateChange) setTimeout(() => onDateChange(dateText(picked, format), picked));
  };
  // A pick doesn't pass through here, so onCloseModal and onCanceled both mean that nothing was
  // chosen.
  const dismiss = () => {
    setOpen(false);
    props.onCloseModal?.();
    props.onCanceled?.();
  };
  // Undefined children bring up DateField. It gets no text only when there is a placeholder and no
  // date; a date that can't be read shows as now.
  return (
    <>
      {children !== null && (
        <Pressable
          role="button"
          aria-disabled={disabled}
          {...touchArea}
          onPress={onPressDate}
          style={props.style}
        >
          {children ?? (
            <DateField
              text={date || !placeholder ? dateText(readDate(date, format) ?? new Date(), format) : undefined}
              placeholder={placeholder}
              disabled={disabled}
              customStyles={props.customStyles}
            />
          )}
        </Pressable>
      )}
      {isOpen && (
        <PickerDialog
          mode={mode}
          format={format}
          date={date}
          minDate={props.minDate}
          maxDate={props.maxDate}
          minuteInterval={props.minuteInterval}
          label={props.label}
          onPick={report}
          onDismiss={dismiss}
        />
      )}
    </>
  );
}
