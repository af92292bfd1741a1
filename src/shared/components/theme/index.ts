export { errorColor } from './errorColor';
export { baseColors, type ThemeColors } from './palettes';
export { useThemeContext, type ThemeName, type ThemeState } from './ThemeContext';
export { ThemeProvider } from './ThemeProvider';
