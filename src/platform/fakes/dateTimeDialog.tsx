import { useEffect } from 'react';
import type { DateTimeDialogProps } from '../DateTimeDialogProps';
import type { DateTimeDialog as Real } from '../dateTimeDialog';

/** The dialog on the screen; a test answers through its `onSet` and `onDismiss`. */
export const dateTimeDialog: { shown: DateTimeDialogProps | null } = { shown: null };

export const DateTimeDialog: typeof Real = (props) => {
  useEffect(() => {
    dateTimeDialog.shown = props;
    return () => {
      dateTimeDialog.shown = null;
    };
  });
  return null;
};
