import type { ViewProps } from 'react-native';

/** Moves through a list of choices by keyboard, where there is one. */
export const choiceKeys: ViewProps = {};
