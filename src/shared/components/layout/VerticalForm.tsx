import { StyleSheet, View, type ViewProps } from 'react-native';

/** A column that fills its parent, with its children centred in it. */
export function VerticalForm({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.form, style]} />;
}

const styles = StyleSheet.create({ form: { flex: 1, alignSelf: 'stretch', alignItems: 'center' } });
