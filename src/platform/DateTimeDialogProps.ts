import type { AndroidNativeProps } from '@react-native-community/datetimepicker';

export type DateTimeMode = 'date' | 'time' | 'datetime';

/**
 * The dialog shows while it is drawn, and reports once. Its dates are what a clock shows, as if it stood at UTC: so
 * no time zone, change of the clocks or journey moves what the user picks.
 */
export interface DateTimeDialogProps {
  readonly mode: DateTimeMode;
  readonly value: Date;
  readonly minimumDate?: Date;
  readonly maximumDate?: Date;
  readonly minuteInterval?: AndroidNativeProps['minuteInterval'];
  readonly is24Hour: boolean;
  readonly locale?: string;
  /** What is asked for. The phone's dialog speaks for itself. */
  readonly label: string;
  readonly positiveLabel: string;
  readonly negativeLabel: string;
  readonly onSet: (date: Date) => void;
  readonly onDismiss: () => void;
}
