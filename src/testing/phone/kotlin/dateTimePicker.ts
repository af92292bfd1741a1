/*
 * Answers the date and the time dialog with a dismissal as soon as it opens, noting which one it
 * was.
 */
import type { KotlinFake } from '../Phone';

/** The user dismisses every dialog. */
export const fake: KotlinFake = (phone) => {
  const dialog = (name: string) => ({
    open: phone.noting(name, { action: 'dismissedAction' }),
    dismiss: async () => true,
  });
  return {
    RNCDatePicker: dialog('pickDate'),
    RNCTimePicker: dialog('pickTime'),
    RNCMaterialDatePicker: {},
    RNCMaterialTimePicker: {},
  };
};
