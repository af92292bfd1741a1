import type * as real from '../backButton';

let listener: (() => boolean) | undefined;

/** Presses the phone's back button; false means that the app was left. */
export const pressBackButton = (): boolean => listener?.() ?? false;

export const onBackButton: typeof real.onBackButton = (press) => {
  listener = press;
  return () => {
    listener = undefined;
  };
};

export const exitApp: typeof real.exitApp = () => undefined;

export const askBeforeExit: typeof real.askBeforeExit = () => () => undefined;
