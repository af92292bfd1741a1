import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const steps: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 2,
  PageDown: -2,
  End: 10,
  Home: -10,
};

/** Lets the keyboard move a slider's value; `move` takes the number of steps. */
export function sliderKeys(move: (steps: number) => void): ViewProps {
  const onKeyDown = (event: KeyboardEvent) => {
    const distance = steps[event.key];
    if (!distance) return;
    event.preventDefault();
    move(distance);
  };
  return { tabIndex: 0, onKeyDown } as ViewProps;
}
