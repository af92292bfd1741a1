/*
 * Shows the basic kinds of floating input, told apart by their props and left without values; the
 * picker takes its choices from a constant list of id and text pairs.
 */
import { FloatingInput } from '@/shared/components';

const items = [
  { id: 'item1', text: 'Item 1' },
  { id: 'item2', text: 'Item 2' },
];

export function InputsPanel() {
  return (
    <>
      <FloatingInput label="Regular input" />
      <FloatingInput secureTextEntry label="Password input" />
      <FloatingInput disabled label="Disabled input" />
      <FloatingInput editIcon label="Input with edit button" />
      <FloatingInput datePicker label="Datepicker input" />
      <FloatingInput datePicker datePickerMode="time" label="Timepicker input" />
      <FloatingInput picker pickerItems={items} label="Picker input" />
    </>
  );
}
