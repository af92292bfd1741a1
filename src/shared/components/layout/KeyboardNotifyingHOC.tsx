import { type ComponentType, useEffect } from 'react';
import { Keyboard } from 'react-native';
import { designConstants } from '@/core/designConstants';

/** Tells a component whether the on-screen keyboard is open, and closes the keyboard when it goes. */
export function KeyboardNotifyingHOC<Props extends { readonly keyboardIsShown: boolean }>(
  Component: ComponentType<Props>,
) {
  return function KeyboardNotifyingView(props: Omit<Props, 'keyboardIsShown'>) {
    const keyboardIsShown = designConstants.useKeyboardVisible();
    useEffect(() => () => Keyboard.dismiss(), []);
    return <Component {...(props as Props)} keyboardIsShown={keyboardIsShown} />;
  };
}
