/*
 * Turns the items of a list into rows of a SortableList and connects each row to its changes.
 * Showing, hiding and moving are reported to the parent through callbacks, while deleting and
 * renaming go to useValueChanges. What that hook reports as running comes back into the row as its
 * busy state.
 */
import type { ReactNode, RefObject } from 'react';
import { type ScrollViewProps, StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { type ContentHandle, type RowDrag, type RowMove, SortableList } from '@/shared/components';
import { getFieldName, isNothingNamedField } from '../display';
import { EditListItem } from '../EditListItem/EditListItem';
import type { FieldItem, FieldType } from '../model';
import { isNameTaken } from '../ownValues';
import { useValueChanges } from './useValueChanges';

export interface EditListProps {
  readonly field: FieldType;
  /**
   * In the order they are drawn, with changes that may not be stored yet.
   */
  readonly items: readonly FieldItem[];
  readonly list: RefObject<ContentHandle | null>;
  readonly sorting: boolean;
  readonly onFieldToggle: (id: number, show: boolean) => void;
  readonly onRowMoved: (move: RowMove) => void;
}

interface Props extends EditListProps {
  readonly renderHeader: () => ReactNode;
  readonly onScroll: ScrollViewProps['onScroll'];
}

/** The values as rows. "Nothing" stays on top, under the list's header. */
export function EditListComponent(props: Props) {
  const { field, items, list, sorting, onFieldToggle, onRowMoved, renderHeader, onScroll } = props;
  // Names are compared with the stored list and not with the items, which are the parent's view of
  // it.
  const stored = useAppSelector((state) => state.fields[field]);
  const { running, deleteValue, renameValue } = useValueChanges();

  const renderRow = (item: FieldItem, drag?: RowDrag) => {
    // One change at most is marked as running, so all rows but the one with its id get undefined
    // here.
    const change = running?.id === item.id ? running.kind : undefined;
    return (
      <EditListItem
        field={field}
        label={getFieldName(item)}
        icon={item.icon_code}
        checked={Boolean(item.show)}
        disabled={item.systemDefault}
        draggable={sorting}
        onDrag={drag}
        deleting={change === 'deleting'}
        editing={change === 'editing'}
        onPress={() => onFieldToggle(item.id, !item.show)}
        onDeletePressed={() => deleteValue(item)}
        isNameTaken={(name) => isNameTaken(stored, name)}
        onEditComplete={(name) => renameValue(item, name)}
      />
    );
  };
  // The item that isNothingNamedField recognises by its name is drawn in the header. If there is
  // none, the id is undefined and the list has only ordinary rows.
  return (
    <SortableList
      data={items}
      renderRow={renderRow}
      renderHeader={renderHeader}
      renderInHeaderId={items.find(({ name }) => isNothingNamedField(name))?.id}
      onRowMoved={onRowMoved}
      hasFloatingButton
      listRef={list}
      onScroll={onScroll}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 16, paddingHorizontal: designConstants.paddings.edgePadding },
});
