import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { DateTimeDialogProps } from './DateTimeDialogProps';

/** With a latest day but no earliest one, the library would stop at 1970. */
const earliestDate = new Date(Date.UTC(1900, 0, 1));

/** Android asks for a date or a time; for both it shows the date and keeps the time of day. */
export function DateTimeDialog({ mode, ...props }: DateTimeDialogProps): ReactNode {
  const dialog = mode === 'time' ? 'time' : 'date';
  // The library would reopen the dialog, and lose the selection, whenever a callback changes.
  const set = useEffectEvent((date: Date) => props.onSet(date));
  const dismiss = useEffectEvent(() => props.onDismiss());
  const open = useEffectEvent(() => {
    const { positiveLabel, negativeLabel, ...options } = props;
    DateTimePickerAndroid.open({
      ...options,
      mode: dialog,
      timeZoneName: 'GMT',
      minimumDate: options.minimumDate ?? earliestDate,
      positiveButton: { label: positiveLabel },
      negativeButton: { label: negativeLabel },
      onValueChange: (_event, date) => set(date),
      onDismiss: () => dismiss(),
      onError: (error) => {
        console.warn('The date dialog did not open', error);
        dismiss();
      },
    });
  });
  useEffect(() => {
    open();
    // It fails when the activity has gone, and the dialog with it.
    return () => void DateTimePickerAndroid.dismiss(dialog).catch(() => false);
  }, [dialog]);
  return null;
}
