/*
 * Draws the resting look of a date picker from plain props, with no state and no press handling of
 * its own. A defined text, even an empty one, gets the dark text style; undefined brings up the
 * grey placeholder. Each part pairs a built-in style with the caller's, and the caller's comes
 * last so that it wins.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';

export interface FieldStyles {
  readonly dateTouchBody?: StyleProp<ViewStyle>;
  readonly dateInput?: StyleProp<ViewStyle>;
  readonly disabled?: StyleProp<ViewStyle>;
  readonly dateText?: StyleProp<TextStyle>;
  readonly placeholderText?: StyleProp<TextStyle>;
}

interface Props {
  /** Without a text the placeholder shows. */
  readonly text?: string;
  readonly placeholder?: string;
  readonly disabled?: boolean;
  readonly customStyles?: FieldStyles;
}

/** The look of a date picker that was given nothing else to press. */
export function DateField({ text, placeholder, disabled, customStyles = {} }: Props) {
  // When disabled, this pair comes first in the list, so the built-in '#eee' also covers a
  // background from customStyles.dateInput; customStyles.disabled is the place to override it.
  const field = [styles.dateInput, customStyles.dateInput];
  return (
    <View style={[styles.dateTouchBody, customStyles.dateTouchBody]}>
      <View style={disabled ? [field, styles.disabled, customStyles.disabled] : field}>
        {text === undefined ? (
          <Text style={[styles.placeholderText, customStyles.placeholderText]}>{placeholder}</Text>
        ) : (
          <Text style={[styles.dateText, customStyles.dateText]}>{text}</Text>
        )}
      </View>
    </View>
  );
}

const { fontFamily } = designConstants;

const styles = StyleSheet.create({
  dateTouchBody: { flexDirection: 'row', height: 40, alignItems: 'center', justifyContent: 'center' },
  dateInput: {
    flex: 1,
    height: 40,
    borderWidth: 1,
    borderColor: '#aaa',
    backgroundColor: '#fff',
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { backgroundColor: '#eee' },
  dateText: { fontFamily, color: '#333' },
  placeholderText: { fontFamily, color: '#c9c9c9' },
});
