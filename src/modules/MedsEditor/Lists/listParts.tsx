import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Button, Text } from '@/shared/components';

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

export function AddButton(props: AddProps) {
  return <Button outlined {...props} style={styles.add} />;
}

const styles = StyleSheet.create({
  line: { marginVertical: designConstants.paddings.paddingBetweenElementsMedium },
  add: { alignSelf: 'flex-end', minHeight: designConstants.heights.touchableMinHeight },
});
