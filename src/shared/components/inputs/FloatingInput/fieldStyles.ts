import { Platform, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import { designConstants } from '@/core/designConstants';

const { fontFamily, fontSizes, paddings } = designConstants;

/** The space beside a field's text, which the line under the box keeps too. */
export const sidePadding = paddings.textFieldHorizontalPadding;

const lineHeight = 22;

/** How much higher than usual the label over a text is for a user with large letters. */
export function useLabelGrowth(): number {
  return fontSizes.small * 1.2 * (useWindowDimensions().fontScale - 1);
}

/** Every kind of field shows its first line at the same height. */
export function useTextTop(): number {
  return 24 + useLabelGrowth();
}

const webInput = {
  outlineStyle: 'none',
  // Phones let a field grow with its lines by themselves.
  fieldSizing: 'content',
  // The line fills the room under the label: Firefox selects a word only when its line is double-clicked.
  lineHeight: 30,
} as object as TextStyle;

export const fieldStyles = StyleSheet.create({
  frame: { alignSelf: 'stretch' },
  blocked: { pointerEvents: 'none' },
  box: { borderWidth: 1, borderRadius: 4, paddingBottom: 4 },
  input: {
    minHeight: 50,
    paddingBottom: 0,
    fontFamily,
    fontSize: fontSizes.default,
    ...(Platform.OS === 'web' && webInput),
  },
  multiline: { lineHeight, textAlignVertical: 'top' },
  centered: { textAlign: 'center' },
  customInput: { marginTop: 8 },
  fixedText: { minHeight: 26, marginRight: sidePadding, lineHeight },
  row: { minHeight: 50 },
  rowText: { marginRight: 30, lineHeight },
  beforeText: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  caret: { position: 'absolute', top: 18, right: 8, pointerEvents: 'none' },
  line: { minHeight: 18, marginBottom: 4, paddingHorizontal: sidePadding },
  lineText: { marginTop: 2 },
});
