import type { TextInput, TextInputProps } from 'react-native';

/** In browsers, keeps a press above the text from putting the caret before it. Phones don't need that. */
export const pressAboveText: TextInputProps = {};

/** Lets the user type on behind a field's text. Phones put the caret there by themselves. */
export const focusEnd = (input: TextInput | null): void => input?.focus();
