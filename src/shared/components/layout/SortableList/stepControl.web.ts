import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { RowDrag } from './RowDrag';

const steps: Readonly<Record<string, number>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  Home: -Infinity,
  End: Infinity,
};

/** Lets the keyboard move a row by its grip. Of a slider, screen readers hand the arrow keys on to the page. */
export function stepControl({ place, count, onStep }: RowDrag): ViewProps {
  const onKeyDown = (event: KeyboardEvent) => {
    const places = steps[event.key];
    if (!places) return;
    event.preventDefault();
    onStep(places);
  };
  return {
    role: 'slider',
    tabIndex: 0,
    'aria-valuemin': 1,
    'aria-valuemax': count,
    'aria-valuenow': place,
    'aria-orientation': 'vertical',
    onKeyDown,
  } as ViewProps;
}
