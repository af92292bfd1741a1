/*
 * Pads the children of a section and, on a tablet, puts an underlined heading above them.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Text, useThemeContext } from '@/shared/components';

/** The inside of a section. A tablet shows it apart from its header, so there it repeats the title. */
export function TitledSectionBody({ title, children }: PropsWithChildren<{ readonly title: string }>) {
  // The border colour depends on the theme of the moment, so it is added during rendering and not
  // in the static styles below.
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  return (
    <View style={isTablet ? styles.pane : styles.card}>
      {isTablet && (
        <Text headerSmall role="heading" style={[styles.title, { borderColor: colors.cardLightBorder }]}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const { edgePadding, textFieldHorizontalPadding } = designConstants.paddings;

/**
 * The card pads all four sides, the pane only left and right. The tablet title brings its own
 * vertical space: edgePadding above its line and the same again below it.
 */
const styles = StyleSheet.create({
  card: { padding: textFieldHorizontalPadding },
  pane: { paddingHorizontal: edgePadding },
  title: { marginBottom: edgePadding, paddingBottom: edgePadding, borderBottomWidth: 1 },
});
