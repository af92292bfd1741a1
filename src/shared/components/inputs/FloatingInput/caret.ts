import type { TextInput, TextInputProps } from 'react-native';

/** Keeps a press on the label from putting the caret before the text, where that would happen. */
export const labelPress: TextInputProps = {};

/** Lets the user type on behind a field's text. Phones put the caret there by themselves. */
export const focusEnd = (input: TextInput | null): void => input?.focus();
