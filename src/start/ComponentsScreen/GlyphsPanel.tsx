/*
 * Draws a wrapping gallery of icons, each above its own name. The names are the keys of glyphMap,
 * so a glyph added there turns up here by itself. Being unique, they serve as React keys too.
 */
import { StyleSheet, View } from 'react-native';
import { BRVIcon, glyphMap, Text, useThemeContext } from '@/shared/components';

export function GlyphsPanel() {
  const { colors } = useThemeContext();
  return (
    <View style={styles.glyphs}>
      {Object.keys(glyphMap).map((name) => (
        <View key={name} style={styles.glyph}>
          <BRVIcon name={name} size={40} color={colors.buttonBlue} />
          <Text small center>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  glyphs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  glyph: { width: 104, alignItems: 'center', gap: 4, marginBottom: 16, paddingHorizontal: 4 },
});
