import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';

export const formStyles = StyleSheet.create({
  /** The parts of a step, one under another. */
  step: { flexGrow: 1, gap: 16 },
  paragraph: { lineHeight: 20 },
  button: { minHeight: designConstants.heights.touchableMinHeight },
  link: { marginTop: 12 },
});
