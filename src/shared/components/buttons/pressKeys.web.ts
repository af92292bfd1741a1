import type { KeyboardEvent } from 'react';
import type { PressableProps } from 'react-native';

/** Browsers scroll at the space bar, unless it presses something: buttons see to that themselves, links never do. */
const others = ['button', 'link'];

function onKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const { currentTarget, target, key } = event;
  if (key !== ' ' || target !== currentTarget || others.includes(currentTarget.getAttribute('role') ?? ''))
    return;
  event.preventDefault();
  currentTarget.click();
}

/** Lets the space bar press check boxes, switches, choices and menu items. */
export const pressKeys = { onKeyDown } as object as PressableProps;
