import { Children, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

interface Props extends PropsWithChildren {
  readonly style?: StyleProp<ViewStyle>;
}

/** Two fields side by side, or one below the other where their texts wouldn't fit. */
export function FieldPair({ style, children }: Props) {
  const flexBasis = Math.max(150, 110 * useWindowDimensions().fontScale);
  return (
    <View style={[styles.pair, style]}>
      {Children.map(children, (field) => (
        <View style={[styles.half, { flexBasis }]}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  half: { flexGrow: 1 },
});
