/*
 * Lays out the closed picker as a row in which the children take the width that is left and the
 * arrow keeps its own size at the end. It takes no presses itself; ModalPicker puts it inside a
 * touchable.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon } from '../../Icon';
import { useThemeContext } from '../../theme';

/** The look of a closed picker: the current choice, and an arrow that promises more. */
export function ModalPickerDefaultComponent({ children }: PropsWithChildren) {
  const { colors } = useThemeContext();
  return (
    <View style={styles.row}>
      <View style={styles.content}>{children}</View>
      <Icon type="MaterialIcons" name="expand-more" color={colors.textPrimary} style={styles.arrow} />
    </View>
  );
}

const { heights, icons, paddings } = designConstants;

/**
 * A minimum height instead of a fixed one lets the row grow with a tall choice, and `flex: 1` on
 * the content keeps a long one from pushing the arrow out.
 */
const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: heights.touchableMinHeight,
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
  },
  content: { flex: 1 },
  arrow: { marginRight: icons.expandIconCorrectingMarginRight },
});
