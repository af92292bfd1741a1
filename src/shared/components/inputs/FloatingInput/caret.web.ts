import type { MouseEvent } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** How far below the field's upper edge its text begins. */
function topOfText(field: Field): number {
  const { paddingTop, paddingBottom, fontSize } = getComputedStyle(field);
  const top = parseFloat(paddingTop);
  if (field instanceof HTMLTextAreaElement) return top - field.scrollTop;
  // A single line stands in the middle of what the padding leaves.
  return (top + field.clientHeight - parseFloat(paddingBottom) - parseFloat(fontSize)) / 2;
}

/** A field that has the focus keeps its caret. */
function focusBehindText(field: Field): void {
  if (field === document.activeElement) return;
  field.focus();
  // A field for an e-mail address has no selection to set.
  if (field.selectionEnd !== null) field.setSelectionRange(field.value.length, field.value.length);
}

function onMouseDown(event: MouseEvent<Field>): void {
  const { currentTarget: field, button, clientY } = event;
  const isAbove = clientY - field.getBoundingClientRect().top < topOfText(field);
  if (button !== 0 || !field.value || !isAbove) return;
  event.preventDefault();
  focusBehindText(field);
}

/** Keeps a press above the text, where the label stands, from putting the caret before it. */
export const pressAboveText = { onMouseDown } as object as TextInputProps;

/** Lets the user type on behind a field's text. */
export function focusEnd(input: TextInput | null): void {
  if (input) focusBehindText(input as unknown as Field);
}
