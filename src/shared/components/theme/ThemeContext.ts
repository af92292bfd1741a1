/*
 * Holds the theme's context and works out from it what a component may draw with. The provider
 * supplies the user's choice, the phone's scheme and the forced light mode; `useThemeContext`
 * combines them into a palette and the name of the theme shown. It throws outside a provider or
 * while the choice is still loading.
 */
import { createContext, useContext } from 'react';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { darkPalette, lightPalette, type ThemeColors } from './palettes';

export type ThemeName = 'light' | 'dark';

interface ThemeContextValue {
  readonly loading: boolean;
  /** What the user chose; null follows the phone. */
  readonly theme: ThemeName | null;
  readonly setTheme: (theme: ThemeName | null) => void;
  readonly systemColorScheme: ThemeName | null;
  readonly forceLight: boolean;
  readonly setForceLight: (forceLight: boolean) => void;
}

export interface ThemeState {
  readonly colors: ThemeColors;
  /** The theme on the screen. */
  readonly colorTheme: ThemeName;
  /** The user's choice, which may differ from what is on the screen. */
  readonly theme: ThemeName | null;
  readonly isSystemTheme: boolean;
  /**
   * Tells of the choice, not of the screen: it stays true for a dark choice while light is forced,
   * and is false when a dark phone is followed.
   */
  readonly isDark: boolean;
  readonly systemTheme: ThemeName | null;
  readonly setForceLight: (forceLight: boolean) => void;
  readonly setColorTheme: (theme: ThemeName | null) => void;
}

export const ThemeContext = createContext<ThemeContextValue | undefined>(undefined);

export function useThemeContext(): ThemeState {
  useRedrawOnLanguageChange();
  const context = useContext(ThemeContext);
  if (!context) throw new Error('useThemeContext must be within ThemeProvider');
  if (context.loading) throw new Error('Tried to use ThemeContext before initialized');

  const { theme, systemColorScheme, forceLight, setForceLight, setTheme } = context;
  // Forced light comes first, then the choice, then the phone, then light.
  const colorTheme = forceLight ? 'light' : (theme ?? systemColorScheme ?? 'light');
  return {
    colors: colorTheme === 'dark' ? darkPalette : lightPalette,
    colorTheme,
    theme,
    isSystemTheme: theme === null,
    isDark: theme === 'dark',
    systemTheme: systemColorScheme,
    setForceLight,
    setColorTheme: setTheme,
  };
}
