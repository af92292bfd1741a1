import type { ThemeState } from './ThemeContext';

/** The red of what is wrong. The dark theme needs a lighter one to stay legible. */
export function errorColor({ colorTheme, colors }: ThemeState): string {
  return colorTheme === 'dark' ? colors.redSoft : colors.red;
}
