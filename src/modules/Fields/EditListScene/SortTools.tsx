/*
 * Renders the hint and the button above an editable list, in one of two states. The `sorting` flag
 * comes from the parent and no state is kept here: a press only calls one of the two callbacks,
 * and the look changes once the parent passes a new flag. Both states are built as one object of
 * the same shape, so the markup below has no branches.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Text, TextButton, useThemeContext } from '@/shared/components';
import { Fields } from '../texts';

interface Props {
  readonly sorting: boolean;
  /** What press reports call the list. */
  readonly tag: string;
  readonly onSortPress: () => void;
  readonly onSortByNamePress: () => void;
}

/** Tells what the rows below do, and offers the next step of sorting them. */
export function SortTools({ sorting, tag, onSortPress, onSortByNamePress }: Props) {
  const { colors } = useThemeContext();
  // Sorting already begun offers sorting by name; otherwise the button begins sorting. With the
  // tag "symptom" the presses are reported as sort_alphabetical_symptom and sort_begin_symptom.
  const tool = sorting
    ? {
        hint: Fields.text('edit_list_sorting_header'),
        icon: 'sort-by-alpha',
        button: {
          text: Fields.text('edit_list_sort_abc_button'),
          tag: `sort_alphabetical_${tag}`,
          onPress: onSortByNamePress,
        },
      }
    : {
        hint: Fields.text('edit_list_items_header'),
        icon: 'sort',
        button: {
          text: Fields.text('edit_list_sort_button'),
          tag: `sort_begin_${tag}`,
          onPress: onSortPress,
        },
      };
  return (
    <>
      <Text medium textSecondary style={styles.hint}>
        {tool.hint}
      </Text>
      <View style={styles.tool}>
        <Icon type="MaterialIcons" name={tool.icon} color={colors.textLinkOnWindow} />
        <TextButton {...tool.button} textColor={colors.textLinkOnWindow} style={styles.toolButton} />
      </View>
    </>
  );
}

/**
 * Stands below the component but above the styles that read it; the component needs both only when
 * it renders.
 */
const { paddings } = designConstants;

const styles = StyleSheet.create({
  hint: { marginTop: paddings.paddingBetweenElementsLarge },
  tool: { flexDirection: 'row', alignItems: 'center', marginVertical: paddings.paddingBetweenElementsSmall },
  toolButton: { marginLeft: paddings.paddingBetweenElementsMedium, minHeight: 48 },
});
