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

// A field for an e-mail address has no selection of its own to read or set.
const hasOwnSelection = (field: Field) => field.selectionEnd !== null;

function isTextSelected(field: Field): boolean {
  if (hasOwnSelection(field)) return field.selectionStart !== field.selectionEnd;
  return String(getSelection()) !== '';
}

function moveBehindText(field: Field): void {
  if (hasOwnSelection(field)) field.setSelectionRange(field.value.length, field.value.length);
  // Firefox ignores it.
  else getSelection()?.modify('move', 'forward', 'lineboundary');
}

function onClick(event: MouseEvent<Field, PointerEvent>): void {
  const { currentTarget: field, clientY, detail, nativeEvent } = event;
  const isAbove = clientY - field.getBoundingClientRect().top < topOfText(field);
  // Without a count it comes from a script or a screen reader, and has no place.
  if (!isAbove || detail === 0) return;
  // Chromium may keep a selection that a finger taps. A double tap makes one.
  const isTap = nativeEvent.pointerType === 'touch' && detail === 1;
  const settle = () => {
    if (field === document.activeElement && (isTap || !isTextSelected(field))) moveBehindText(field);
  };
  settle();
  // A selection that was pressed is taken back only after this event.
  setTimeout(settle);
}

/** Moves the caret behind the text after a press above it, where the label stands. Browsers put it before the text. */
export const pressAboveText = { onClick } as object as TextInputProps;

/** Lets the user type on behind a field's text. One that has the focus keeps its caret. */
export function focusEnd(input: TextInput | null): void {
  const field = input as unknown as Field | null;
  if (!field || field === document.activeElement) return;
  field.focus();
  moveBehindText(field);
}
