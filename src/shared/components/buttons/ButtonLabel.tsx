/*
 * Draws a button's text, with an icon before it if one is named, both in the one colour that the
 * caller has worked out.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';

export interface ButtonLabelProps {
  readonly text?: string | number;
  /** Stands before the text. */
  readonly icon?: string;
  /** Shows the text as it is written. */
  readonly ignoreSentenceCase?: boolean;
}

/**
 * The text may shrink, so a long one wraps inside the button instead of pushing past its edge.
 */
export function ButtonLabel({ text, icon, ignoreSentenceCase, color }: ButtonLabelProps & { color: string }) {
  return (
    <>
      {icon && <Icon name={icon} size={18} color={color} style={styles.icon} />}
      <Text medium center fontWeight="500" style={[styles.text, { color }]}>
        {ignoreSentenceCase ? text : toSentenceCase(text)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { marginRight: 8 },
  text: { flexShrink: 1 },
});
