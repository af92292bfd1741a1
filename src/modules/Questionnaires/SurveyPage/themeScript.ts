/*
 * Turns the theme's colours and the app's font into CSS variables and wraps them in a script for
 * the survey page.
 */
import { designConstants } from '@/core/designConstants';
import { getWebViewStyleInjection } from '@/core/pageScripts';
import { errorColor, type ThemeState } from '@/shared/components';

/** The page's style sheet reads these variables, so another theme leaves the form as it is. */
export function themeScript(theme: ThemeState): string {
  const { colors } = theme;
  // The values are pasted in as they stand, so each must be valid CSS by itself. A variable
  // renamed here loses its value wherever the style sheet still reads the old name.
  const css = `:root {
    --font: ${designConstants.fontFamily};
    --window: ${colors.defaultWindowBg};
    --background: ${colors.defaultBackground};
    --field: ${colors.cardHeader};
    --active: ${colors.activeItemBackground};
    --text: ${colors.textPrimary};
    --text-secondary: ${colors.textSecondary};
    --border: ${colors.cardBorder};
    --light-border: ${colors.cardLightBorder};
    --accent: ${colors.buttonBlue};
    --accent-tint: ${colors.navItemActive};
    --on-accent: ${colors.white};
    --submit: ${colors.lightGreen};
    --error: ${errorColor(theme)};
    --scheme: ${theme.colorTheme};
  }`;
  return getWebViewStyleInjection(css, 'questionnaires_style');
}
