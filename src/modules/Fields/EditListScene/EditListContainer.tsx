import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import {
  FloatingActionButton,
  type FloatingInputHandle,
  Icon,
  Text,
  TextButton,
  useThemeContext,
} from '@/shared/components';
import { Fields } from '../texts';
import { AddFieldComponent } from './AddFieldComponent';
import { EditListComponent, type EditListProps } from './EditListComponent';

const focusDelay = 500;

interface Props extends EditListProps {
  readonly onSortPress: () => void;
  readonly onSortByNamePress: () => void;
}

/** The list under its tools, and a button that leads back up to them. */
export function EditListContainer({ onSortPress, onSortByNamePress, ...rows }: Props) {
  const { field, sorting, list } = rows;
  const { colors } = useThemeContext();
  const input = useRef<FloatingInputHandle>(null);
  const [scrolled, setScrolled] = useState(false);

  const onAddPress = () => {
    list.current?.componentRef?.scrollContentTo({ y: 0 });
    setTimeout(() => input.current?.focus(), focusDelay);
  };

  const tool = sorting
    ? {
        hint: Fields.text('edit_list_sorting_header'),
        icon: 'sort-by-alpha',
        button: {
          text: Fields.text('edit_list_sort_abc_button'),
          tag: `sort_alphabetical_${field}`,
          onPress: onSortByNamePress,
        },
      }
    : {
        hint: Fields.text('edit_list_items_header'),
        icon: 'sort',
        button: {
          text: Fields.text('edit_list_sort_button'),
          tag: `sort_begin_${field}`,
          onPress: onSortPress,
        },
      };
  return (
    <View style={styles.fill}>
      <EditListComponent
        {...rows}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
        renderHeader={() => (
          <>
            <AddFieldComponent field={field} inputRef={input} />
            <Text medium textSecondary style={styles.hint}>
              {tool.hint}
            </Text>
            <View style={styles.tool}>
              <Icon type="MaterialIcons" name={tool.icon} color={colors.buttonBlue} />
              <TextButton {...tool.button} style={styles.toolButton} />
            </View>
          </>
        )}
      />
      <FloatingActionButton
        label={Fields.text('edit_list_add_new_button')}
        icon="plus"
        hidden={!scrolled || sorting}
        onPress={onAddPress}
      />
    </View>
  );
}

const { paddings } = designConstants;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hint: { marginTop: paddings.paddingBetweenElementsLarge },
  tool: { flexDirection: 'row', alignItems: 'center', marginVertical: paddings.paddingBetweenElementsSmall },
  toolButton: { marginLeft: paddings.paddingBetweenElementsMedium, minHeight: 48 },
});
