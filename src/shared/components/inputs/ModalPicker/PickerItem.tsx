/*
 * Draws one choice of a picker as a radio button, with its content first and a circle at the end.
 * `selected` alone decides the border colour, the icon and the state told to a screen reader. The
 * row keeps no state, so after a press it changes only when its owner passes a new value.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../../buttons/TouchableNative';
import { Icon } from '../../Icon';
import { useThemeContext } from '../../theme';

interface Props extends PropsWithChildren {
  readonly selected: boolean;
  readonly onPress: () => void;
}

/** A bordered row with a circle that tells whether it is the current choice. */
export function PickerItem({ selected, onPress, children }: Props) {
  const { colors } = useThemeContext();
  return (
    <TouchableNative
      role="radio"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.box, { borderColor: selected ? colors.buttonBlue : colors.liteGray }]}
      innerStyle={styles.row}
    >
      <View style={styles.content}>{children}</View>
      <View style={[styles.circle, { backgroundColor: colors.defaultBackground }]}>
        <Icon
          name={selected ? 'checkbox-marked-circle' : 'checkbox-blank-circle-outline'}
          color={selected ? colors.buttonBlue : colors.textSecondary}
        />
      </View>
    </TouchableNative>
  );
}

const { heights, icons, paddings } = designConstants;

/**
 * The border is 1 wide in both states and only changes its colour, so a row keeps its size when it
 * is chosen. Half the width as radius gives a full circle only while the two circle constants are
 * equal: 30 by 30, for example, would need 15.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: heights.listItemMinHeightMedium,
    marginBottom: paddings.paddingBetweenElementsSmall,
    borderWidth: 1,
    borderRadius: 4,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
  },
  content: { flex: 1 },
  circle: {
    width: icons.wrappingCircleWidth,
    height: icons.wrappingCircleHeight,
    borderRadius: icons.wrappingCircleWidth / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
