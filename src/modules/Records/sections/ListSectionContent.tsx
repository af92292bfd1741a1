import { useDispatch, useSelector } from 'react-redux';
import { SharedStrings } from '../../../core/catalogs/SharedStrings';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { ListSectionItem } from '../../../shared/components';
import { getFieldName, isNothingNamedField } from '../../Fields/display';
import type { FieldType } from '../../Fields/model';
import { checkField, checkNothing } from '../editing';
import { ListFooter } from './ListFooter';
import { SectionBody, type SectionBodyProps } from './SectionBody';
import { selectChosen } from './selectEdited';
import { useListedValues } from './useListedValues';

interface Props extends SectionBodyProps {
  readonly field: FieldType;
}

/** A value list to tick. "Nothing" excludes the others. */
export function ListSectionContent({ field, expanded }: Props) {
  const dispatch = useDispatch<AppDispatch>();
  const chosen = useSelector((state: RootState) => selectChosen(state, field));
  const { items, hiddenCount } = useListedValues(field, chosen);
  const nothing = items.find(({ name }) => isNothingNamedField(name));
  const isNothing = nothing !== undefined && chosen.includes(nothing.id);
  return (
    <SectionBody expanded={expanded}>
      {items.map((item) => {
        const checked = chosen.includes(item.id);
        const press = () =>
          item === nothing
            ? dispatch(checkNothing(field, item.id, !checked))
            : dispatch(checkField(field, item.id, !checked));
        return (
          <ListSectionItem
            key={item.id}
            checkbox
            label={getFieldName(item)}
            secondaryLabel={
              item === nothing ? SharedStrings.text('list_section_content_nothing_item_subtitle') : undefined
            }
            brvicon={item.icon_code}
            checked={checked}
            disabled={isNothing && item !== nothing}
            onPress={press}
          />
        );
      })}
      <ListFooter hiddenCount={hiddenCount} screen="editList" field={field} tag={`edit_list_${field}`} />
    </SectionBody>
  );
}
