/*
 * Puts a drop-down list into a line of text that can wrap: the words before it, the chosen item's
 * text as the part to press, and optional words after it. It keeps no choice of its own, so the
 * caller has to pass the new id back in as selected.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Icon, Select, Text, useThemeContext } from '@/shared/components';

/**
 * Id is inferred from the caller's items, so onSelect receives that exact union of ids and not
 * just any string.
 */
interface Props<Id extends string> {
  readonly before: string;
  readonly after?: string;
  readonly items: readonly { readonly id: Id; readonly text: string }[];
  /**
   * An id that none of the items has leaves the anchor with its icon but no text.
   */
  readonly selected: Id;
  readonly onSelect: (id: Id) => void;
}

/** A drop-down list between words. */
export function ChoiceInSentence<Id extends string>({ before, after, items, selected, onSelect }: Props<Id>) {
  const { colors } = useThemeContext();
  return (
    <View style={styles.sentence}>
      <Text style={styles.words}>{before} </Text>
      <Select label={before} items={items} selectedId={selected} onItemPress={onSelect}>
        <View style={styles.anchor}>
          <Text blue fontWeight="500" style={styles.words}>
            {items.find(({ id }) => id === selected)?.text}
          </Text>
          <Icon name="menu-down" size={20} color={colors.buttonBlue} />
        </View>
      </Select>
      {after ? <Text style={styles.words}>{after.trim()}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  words: { flexShrink: 1, paddingVertical: 6 },
  anchor: {
    minHeight: designConstants.heights.touchableMinHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 2,
  },
});
