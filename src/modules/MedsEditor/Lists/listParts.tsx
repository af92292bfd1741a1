/*
 * Holds the heading, the empty note and the add button for the lists, so that their spacing and
 * touch height stay alike.
 */
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Button, Text, useThemeContext } from '@/shared/components';

export function ListHeading({ text }: { readonly text: string }) {
  return (
    <Text role="heading" medium fontWeight="500" style={styles.line}>
      {text}
    </Text>
  );
}

/** Stands where a list has no rows. */
export function EmptyList({ text }: { readonly text: string }) {
  return (
    <Text medium textSecondary style={styles.line}>
      {text}
    </Text>
  );
}

interface AddProps {
  readonly text: string;
  readonly tag: string;
  readonly onPress: () => void;
}

/**
 * The background comes from the theme at render time and can't move into the style sheet, which is
 * created once when the module loads.
 */
export function AddButton(props: AddProps) {
  const { colors } = useThemeContext();
  return <Button outlined {...props} style={[styles.add, { backgroundColor: colors.defaultBackground }]} />;
}

const styles = StyleSheet.create({
  line: { marginVertical: designConstants.paddings.paddingBetweenElementsMedium },
  add: { alignSelf: 'flex-end', minHeight: designConstants.heights.touchableMinHeight },
});
