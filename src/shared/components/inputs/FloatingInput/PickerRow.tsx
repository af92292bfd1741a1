/*
 * Draws a picker field's text as a row and wraps it in `Select`, which receives the label and the
 * remaining list props unchanged. The top padding comes from `useTextTop`, so the text starts at
 * the height that the other kinds of field use, also with large letters.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Text } from '../../text/Text';
import { Select, type SelectItem } from '../Select';
import { fieldStyles, useTextTop } from './fieldStyles';

interface Props extends PropsWithChildren {
  readonly text: string;
  readonly label?: string;
  readonly items?: readonly SelectItem[];
  readonly selectedId?: string | number | null;
  readonly onItemPress?: (id: string | number) => void;
  readonly numberOfLines?: number;
  /**
   * Becomes the left margin of the text alone; the child label does not move with it.
   */
  readonly left: number;
}

/** Shows the choice, and opens the drop-down list. Its child is the field's label. */
export function PickerRow({ text, label, numberOfLines, left, children, ...select }: Props) {
  const paddingTop = useTextTop();
  return (
    <Select {...select} label={label}>
      <View style={[fieldStyles.row, { paddingTop }]}>
        {children}
        <Text numberOfLines={numberOfLines} style={[fieldStyles.rowText, { marginLeft: left }]}>
          {text}
        </Text>
      </View>
    </Select>
  );
}
