import type { Dayjs } from 'dayjs';
import { useState } from 'react';

/** A date field holds a moment, every other field a text. */
export type FieldValue = string | Dayjs;

interface Props {
  readonly value?: FieldValue | null;
}

/**
 * The field's text. Whenever the parent renders the field with a value, that value
 * replaces it. An undefined value leaves the text alone.
 */
export function useFieldText(props: Props) {
  const [text, setText] = useState<FieldValue>(props.value ?? '');
  const [inUse, setInUse] = useState(false);
  // The field's own re-renders keep the same props object, so they never undo what was typed.
  const [drawnWith, setDrawnWith] = useState(props);
  if (props !== drawnWith) {
    setDrawnWith(props);
    const value = props.value ?? '';
    if (props.value !== undefined && value !== text) {
      setText(value);
      setInUse(false);
    }
  }
  return { text, setText, inUse, setInUse };
}
