/*
 * Holds the styles that the parts of a text field share, with the side padding exported by itself
 * for parts that need the bare number. The inset comes from the design constants, so text and the
 * line below it stay aligned when that value changes.
 */
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { designConstants } from '../../../core/designConstants';
import { fontFamily } from '../fontFamily';

const { fontSizes, paddings } = designConstants;

/** The space beside a field's text, which the line under the box keeps too. */
export const sidePadding = paddings.textFieldHorizontalPadding;

/**
 * The three kinds of content keep the same least height, so a form does not jump between them:
 * `input` and `row` count their top padding within their 50, and `fixedText` reaches it as 24 of
 * margin plus 26.
 */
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
  centered: { textAlign: 'center' },
  customInput: { marginTop: 8 },
  fixedText: { minHeight: 26, marginTop: 24, marginRight: sidePadding },
  row: { minHeight: 50, paddingTop: 23 },
  rowText: { marginRight: 30 },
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
  line: { minHeight: 18, paddingHorizontal: sidePadding },
  hint: { marginTop: 2 },
});
