/*
 * Reports the fonts as loaded, without an error, from the first render on.
 */
import type { useFonts as realUseFonts } from '../fonts';

export const useFonts: typeof realUseFonts = () => [true, null];
