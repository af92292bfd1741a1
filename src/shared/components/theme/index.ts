export { errorColor } from './errorColor';
export { baseColors, type ThemeColors } from './palettes';
export { useThemeContext } from './ThemeContext';
