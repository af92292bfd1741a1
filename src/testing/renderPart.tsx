import { render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { ThemeProvider } from '@/shared/components';

function LightTheme({ children }: PropsWithChildren) {
  return <ThemeProvider splash>{children}</ThemeProvider>;
}

/** Draws a part of the kit in the light theme, without a store. */
export function renderPart(part: ReactElement) {
  return render(part, { wrapper: LightTheme });
}
