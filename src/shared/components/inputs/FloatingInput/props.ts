import type { ReactElement, ReactNode, Ref } from 'react';
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { DateTimeMode } from '@/platform/DateTimeDialogProps';
import type { SelectItem } from '../Select';
import type { FieldValue } from './useFieldText';

export interface FloatingInputHandle {
  readonly focus: () => void;
}

type FocusEvent = Parameters<NonNullable<TextInputProps['onFocus']>>[0];

interface OwnProps {
  readonly ref?: Ref<FloatingInputHandle>;
  /** A date field takes a moment of the date library. */
  readonly value?: FieldValue | null;
  readonly label?: string;
  readonly noLabel?: boolean;
  readonly onFocus?: (event: FocusEvent, field: FloatingInputHandle) => void;
  /** Tells what is wrong with a text; asked after each edit. */
  readonly validator?: (text: string) => string | null | undefined;
  /** Wins over the validator. True marks the field without a message. */
  readonly errorText?: string | boolean | null;
  readonly helperText?: string | null;
  readonly disabled?: boolean;
  readonly secureTextEntryWithoutIcon?: boolean;
  readonly clearable?: boolean;
  readonly onClearPress?: () => void;
  readonly editIcon?: boolean;
  readonly onEditIconPress?: () => void;

  /** A field that opens the date dialog. */
  readonly datePicker?: boolean;
  readonly datePickerMode?: DateTimeMode;
  readonly onDateChange?: (text: string, date: Date) => void;
  /** Has no effect: the dialog follows the device. */
  readonly is24Hour?: boolean;

  /** A field that opens a drop-down list; its text is the `value`. */
  readonly picker?: boolean;
  readonly pickerItems?: readonly SelectItem[];
  readonly pickerSelectedId?: string | number | null;
  pickerOnItemPress?(id: string | number): void;
  /** Shows the arrow of a drop-down list without being one. */
  readonly isPickerAnchor?: boolean;

  readonly grayBackground?: boolean;
  readonly textCentered?: boolean;
  readonly elementBeforeTheTextWithWidth?: { readonly element: ReactNode; readonly width: number } | null;
  /** Drawn over the field, placed by its own style. */
  readonly customInjectedElement?: ReactElement | null | false;
  readonly disablePointerEvents?: boolean;
  readonly innerRef?: (input: TextInput) => void;
  readonly inputStyle?: StyleProp<TextStyle>;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly style?: StyleProp<ViewStyle>;
  readonly tag?: string;
  /** The first child is used as the input. */
  readonly children?: ReactNode;
}

/** Everything else goes to the text input. */
export type FloatingInputProps = OwnProps & Omit<TextInputProps, keyof OwnProps>;

/** What the text input has no use for, or gets in another form. */
export const ownProps: ReadonlySet<keyof FloatingInputProps> = new Set([
  'ref',
  'label',
  'noLabel',
  'validator',
  'errorText',
  'helperText',
  'disabled',
  'secureTextEntryWithoutIcon',
  'clearable',
  'onClearPress',
  'editIcon',
  'onEditIconPress',
  'datePicker',
  'datePickerMode',
  'onDateChange',
  'is24Hour',
  'picker',
  'pickerItems',
  'pickerSelectedId',
  'pickerOnItemPress',
  'isPickerAnchor',
  'grayBackground',
  'textCentered',
  'elementBeforeTheTextWithWidth',
  'customInjectedElement',
  'disablePointerEvents',
  'innerRef',
  'inputStyle',
  'labelStyle',
  'tag',
  'children',
]);
