import type { View, ViewProps } from 'react-native';

/** Moves through a list of choices by keyboard, where there is one. */
export const choiceKeys: ViewProps = {};

/** Puts the keyboard focus on the current choice, where there is one. */
export const focusChoice: (list: View | null) => void = () => {};
