/*
 * Puts the input for a new value and the sort tools into the header of the list, so they scroll
 * away with it. Once they do, a floating button appears that scrolls back up and then focuses the
 * input. The list's handle comes from the parent, the input's is kept here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingActionButton, type FloatingInputHandle } from '@/shared/components';
import { Fields } from '../texts';
import { AddFieldComponent } from './AddFieldComponent';
import { EditListComponent, type EditListProps } from './EditListComponent';
import { SortTools } from './SortTools';

/**
 * Milliseconds that the list gets to scroll up before the input takes the focus.
 */
const focusDelay = 500;

interface Props extends EditListProps {
  readonly onSortPress: () => void;
  readonly onSortByNamePress: () => void;
}

/** The list under its tools, and a button that leads back up to them. */
export function EditListContainer({ onSortPress, onSortByNamePress, ...rows }: Props) {
  const { field, sorting, list } = rows;
  const input = useRef<FloatingInputHandle>(null);
  // True as soon as the offset is above 0. At the very top the input is in view, and the button
  // stays hidden.
  const [scrolled, setScrolled] = useState(false);

  const goToTop = () => list.current?.componentRef?.scrollContentTo({ y: 0 });
  const onAddPress = () => {
    goToTop();
    setTimeout(() => input.current?.focus(), focusDelay);
  };

  return (
    <View style={styles.fill}>
      <EditListComponent
        {...rows}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
        renderHeader={() => (
          <>
            <AddFieldComponent field={field} inputRef={input} goToTop={goToTop} />
            <SortTools
              sorting={sorting}
              tag={field}
              onSortPress={onSortPress}
              onSortByNamePress={onSortByNamePress}
            />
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
