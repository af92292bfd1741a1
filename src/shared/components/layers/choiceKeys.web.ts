import type { KeyboardEvent } from 'react';
import type { View, ViewProps } from 'react-native';

const steps: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

function onKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const choices = [...event.currentTarget.querySelectorAll<HTMLElement>('[tabindex="0"]')];
  const current = choices.indexOf(event.target as HTMLElement);
  const step = steps[event.key];
  if (!step) return;
  choices.at((current + step) % choices.length)?.focus();
  event.preventDefault();
}

/** Moves through a list of choices by keyboard: up and down. */
export const choiceKeys = { onKeyDown } as ViewProps;

/** Puts the keyboard focus on the current choice. */
export function focusChoice(list: View | null): void {
  (list as HTMLElement | null)?.querySelector<HTMLElement>('[aria-checked="true"]')?.focus();
}
