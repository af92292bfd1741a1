import type { ComponentProps, ComponentType } from 'react';
import { useThemeContext, type ThemeState } from './ThemeContext';

/** Gives a component the prop `theme`. A reference reaches the component itself. */
export function withTheme<Props extends { readonly theme: ThemeState }>(Component: ComponentType<Props>) {
  return function Themed(props: Omit<ComponentProps<typeof Component>, 'theme'>) {
    const theme = useThemeContext();
    return <Component {...(props as Props)} theme={theme} />;
  };
}
