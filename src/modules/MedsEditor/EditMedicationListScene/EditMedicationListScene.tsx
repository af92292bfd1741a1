/*
 * Shows the medications as a list to tick, sort, edit and delete. ListEditor keeps the edited list
 * and hands it to MedicationRows with the callbacks for ticking and moving. Editing, adding and
 * deleting go past it, straight to the store or the deletion dialog.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { getItemLabel } from '@/modules/Fields/display';
import { ValueRow } from '@/modules/Fields/EditListItem/ValueRow';
import { type EditedList, ListEditor } from '@/modules/Fields/EditListScene/ListEditor';
import { SortTools } from '@/modules/Fields/EditListScene/SortTools';
import type { FieldItem } from '@/modules/Fields/model';
import { Fields } from '@/modules/Fields/texts';
import { openMedicationSearch } from '@/modules/Meds/openMedicationSearch';
import { defaultDosageUnit } from '@/modules/Meds/units';
import { type ContentHandle, type RowDrag, SortableList, TextTooltip } from '@/shared/components';
import { useMedicationDeletion } from '../Lists/useDeletion';
import { openMedicationEditor } from '../openEditors';

/** Which medications the record editor offers, and in which order. Adding, editing and deleting don't wait for Apply. */
export function EditMedicationListScene({ navigation, route }: ScreenProps) {
  return (
    <ListEditor
      field="alleviating_factor"
      kind="medications"
      name={Fields.text('edit_list_medications_screen_header')}
      navigation={navigation}
      route={route}
    >
      {(edited) => <MedicationRows {...edited} />}
    </ListEditor>
  );
}

/**
 * What isn't named here is gathered in tools and passed on to SortTools; its sorting member also
 * switches the rows to dragging and hides the footer.
 */
function MedicationRows({ items, onFieldToggle, onRowMoved, ...tools }: EditedList) {
  const dispatch = useAppDispatch();
  const { deleteWithDialog, deletingTextOf } = useMedicationDeletion();
  const list = useRef<ContentHandle>(null);
  // Remembers the length from the last effect in a ref, so updating it causes no render. It starts
  // at the current length, so the list doesn't scroll when it opens.
  const count = useRef(items.length);
  useEffect(() => {
    // Scrolls to the top only when the list grew; after a deletion or a move the user stays at the
    // same place.
    if (items.length > count.current) list.current?.componentRef?.scrollContentTo({ y: 0 });
    count.current = items.length;
  }, [items.length]);

  const renderRow = (item: FieldItem, drag?: RowDrag) => {
    // The row shows the item's first medication, and an item without one gets no row. Ticking uses
    // the item's id, while editing and deleting use the medication's nid; the two must not be
    // mixed up. The icon name is built from the lower-cased unit, so mL gives dosage-ml, and a
    // missing unit counts as units.
    const first = item.medication?.[0];
    return (
      first && (
        <ValueRow
          label={getItemLabel(item)}
          icon={`dosage-${(first.units || defaultDosageUnit).toLowerCase()}`}
          checked={Boolean(item.show)}
          draggable={tools.sorting}
          onDrag={drag}
          busyText={deletingTextOf(first.nid)}
          onPress={() => onFieldToggle(item.id, !item.show)}
          onEditPressed={() => dispatch(openMedicationEditor(first.nid))}
          onDeletePressed={() => deleteWithDialog(first.nid)}
        />
      )
    );
  };
  // The button for adding is left out while sorting, when rows are only to be moved.
  return (
    <SortableList
      data={items}
      renderRow={renderRow}
      renderHeader={() => <SortTools {...tools} tag={tools.sorting ? 'medication' : 'medications'} />}
      renderFooter={() =>
        !tools.sorting && (
          <TextTooltip
            onWindow
            secondaryText={Fields.text('edit_list_add_new_header')}
            touchableText={Fields.text('edit_list_add_new_button')}
            onPress={() => dispatch(openMedicationSearch())}
          />
        )
      }
      onRowMoved={onRowMoved}
      listRef={list}
      contentContainerStyle={styles.list}
    />
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({ list: { paddingHorizontal: edgePadding, paddingBottom: edgePadding } });
