import type { PressableProps } from 'react-native';

/** Lets the keyboard press a control, where there is one. */
export const pressKeys: PressableProps = {};
