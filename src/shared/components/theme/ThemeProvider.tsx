/*
 * Supplies the theme context to everything below it. The stored choice, the phone's scheme and the
 * state of onboarding meet in `ThemeChannel`, and `PageTheme` passes the resulting theme on to the
 * page.
 */
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { useColorScheme } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { setPageTheme } from '@/platform/pageRoot';
import { ThemeContext, useThemeContext } from './ThemeContext';
import { useStoredTheme } from './useStoredTheme';

interface Props extends PropsWithChildren {
  /** Before the store exists: always light. */
  readonly splash?: boolean;
}

/** Draws nothing until the stored choice is read. */
export function ThemeProvider({ splash = false, children }: Props) {
  // The splash skips the component that reads the store, and so must not get a selector.
  const Provider = splash ? ThemeChannel : OnboardingAwareProvider;
  return <Provider>{children}</Provider>;
}

/** Onboarding is drawn light, whatever the choice. */
function OnboardingAwareProvider({ children }: PropsWithChildren) {
  const onboarding = useAppSelector(({ intro }) => !intro.wizardSecondStepViewed);
  return <ThemeChannel onboarding={onboarding}>{children}</ThemeChannel>;
}

function ThemeChannel({ onboarding = true, children }: PropsWithChildren<{ onboarding?: boolean }>) {
  const { loading, theme, setTheme } = useStoredTheme();
  // Starts with the right value so that the first drawing is not in the wrong theme. The effect
  // follows later changes of `onboarding`; in between, a component below may set it through the
  // context.
  const [forceLight, setForceLight] = useState(onboarding);
  useEffect(() => setForceLight(onboarding), [onboarding]);

  const scheme = useColorScheme();
  const systemColorScheme = scheme === 'dark' || scheme === 'light' ? scheme : null;

  const value = useMemo(
    () => ({ loading, theme, setTheme, systemColorScheme, forceLight, setForceLight }),
    [loading, theme, setTheme, systemColorScheme, forceLight],
  );
  // `useThemeContext` throws while loading, so no child may be drawn yet.
  if (loading) return null;
  return (
    <ThemeContext value={value}>
      <PageTheme />
      {children}
    </ThemeContext>
  );
}

function PageTheme() {
  const { colorTheme } = useThemeContext();
  useEffect(() => setPageTheme(colorTheme), [colorTheme]);
  return null;
}
