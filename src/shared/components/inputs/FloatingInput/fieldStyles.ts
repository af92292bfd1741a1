import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';

const { fontFamily, fontSizes, paddings } = designConstants;

/** The space beside a field's text, which the line under the box keeps too. */
export const sidePadding = paddings.textFieldHorizontalPadding;

/** Every kind of field shows its first line at the same height. */
const textTop = 24;
const lineHeight = 22;

export const fieldStyles = StyleSheet.create({
  frame: { alignSelf: 'stretch' },
  blocked: { pointerEvents: 'none' },
  box: { borderWidth: 1, borderRadius: 4, paddingBottom: 4 },
  input: {
    minHeight: 50,
    paddingTop: 20,
    paddingBottom: 0,
    fontFamily,
    fontSize: fontSizes.default,
    // Phones let a field grow with its lines by themselves.
    ...(Platform.OS === 'web' && ({ outlineStyle: 'none', fieldSizing: 'content' } as object as TextStyle)),
  },
  multiline: { paddingTop: textTop, lineHeight, textAlignVertical: 'top' },
  centered: { textAlign: 'center' },
  customInput: { marginTop: 8 },
  fixedText: { minHeight: 26, marginTop: textTop, marginRight: sidePadding, lineHeight },
  row: { minHeight: 50, paddingTop: textTop },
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
