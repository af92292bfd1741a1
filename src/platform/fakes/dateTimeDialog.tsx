import { useEffect } from 'react';
import type { DateTimeDialog as Real } from '../dateTimeDialog';
import type { DateTimeDialogProps } from '../DateTimeDialogProps';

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
