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

/** In pixels. A hand that clicks moves the mouse by less. */
const dragDistance = 6;

/** Ends with the next press or key, which moves the caret on its own account. */
let lastPress = new AbortController();

function onMouseDown(event: MouseEvent<Field>): void {
  const { currentTarget: field, button, detail, shiftKey, clientX, clientY } = event;
  lastPress.abort();
  const isAbove = clientY - field.getBoundingClientRect().top < topOfText(field);
  if (!isAbove || button !== 0) return;
  lastPress = new AbortController();
  const { signal } = lastPress;
  const onRelease = (release: globalThis.MouseEvent) => {
    const distance = Math.hypot(release.clientX - clientX, release.clientY - clientY);
    // A mouse that slips into the text selects up to there, and Chromium may keep a selection that a finger taps.
    const isClick = detail === 1 && !shiftKey && distance < dragDistance;
    const settle = () => {
      if (field === document.activeElement && (isClick || !isTextSelected(field))) moveBehindText(field);
    };
    settle();
    // Browsers take back what was selected only after the click. On a busy device a key can come before this.
    const finish = () => {
      settle();
      lastPress.abort();
    };
    addEventListener('keydown', finish, { capture: true, signal });
    setTimeout(() => !signal.aborted && finish());
  };
  // A press can slip off the field, which then gets no click.
  addEventListener('mouseup', onRelease, { once: true, capture: true, signal });
}

/** Moves the caret behind the text after a press above it, where the label stands. Browsers put it before the text. */
export const pressAboveText = { onMouseDown } as object as TextInputProps;

/** Lets the user type on behind a field's text. One that has the focus keeps its caret. */
export function focusEnd(input: TextInput | null): void {
  const field = input as unknown as Field | null;
  if (!field || field === document.activeElement) return;
  field.focus();
  moveBehindText(field);
}
