/*
 * Shows the values of one field as checkboxes, ticked where the edited record holds their ids. The
 * chosen ids decide, together with the field, which rows are listed and how many are reported as
 * hidden. Presses are dispatched, and the changed selection returns through the selector.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getFieldName } from '@/modules/Fields/display';
import type { FieldType } from '@/modules/Fields/model';
import { ListSectionItem, SectionBody, type SectionBodyProps } from '@/shared/components';
import { checkField, checkNothing } from '../editing';
import { ListFooter } from './ListFooter';
import { NothingItem } from './NothingItem';
import { selectChosen } from './selectEdited';
import { useListedValues } from './useListedValues';

interface Props extends SectionBodyProps {
  readonly field: FieldType;
}

/** A value list to tick. "Nothing" excludes the others. */
export function ListSectionContent({ field, expanded }: Props) {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector((state) => selectChosen(state, field));
  const { nothing, items, hiddenCount } = useListedValues(field, chosen);
  // A list without a nothing item leaves its rows enabled. While the item is ticked, the other
  // rows stay visible but disabled.
  const isNothing = nothing !== undefined && chosen.includes(nothing.id);
  return (
    <SectionBody expanded={expanded}>
      {nothing && (
        <NothingItem
          item={nothing}
          checked={isNothing}
          onPress={() => dispatch(checkNothing(field, nothing.id, !isNothing))}
        />
      )}
      {items.map((item) => {
        // A press asks for the opposite of what the row shows: with [3, 7] chosen, row 7
        // dispatches false and row 4 dispatches true.
        const checked = chosen.includes(item.id);
        return (
          <ListSectionItem
            key={item.id}
            checkbox
            label={getFieldName(item)}
            brvicon={item.icon_code}
            checked={checked}
            disabled={isNothing}
            onPress={() => dispatch(checkField(field, item.id, !checked))}
          />
        );
      })}
      <ListFooter hiddenCount={hiddenCount} screen="editList" field={field} tag={`edit_list_${field}`} />
    </SectionBody>
  );
}
