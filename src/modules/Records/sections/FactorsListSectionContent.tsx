import { memo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { SharedStrings } from '../../../core/catalogs/SharedStrings';
import type { AppDispatch, RootState } from '../../../core/store/types';
import { ListSectionItem } from '../../../shared/components';
import { getFieldName, isNothingNamedField } from '../../Fields/display';
import type { FieldItem } from '../../Fields/model';
import { checkField, checkNothing } from '../editing';
import { Records } from '../texts';
import { EffectChoice } from './EffectChoice';
import { ListFooter } from './ListFooter';
import { SectionBody, type SectionBodyProps } from './SectionBody';
import { selectChosen } from './selectEdited';
import { useListedValues } from './useListedValues';

/** The interventions: each one that was tried helped or changed nothing. */
export function FactorsListSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useDispatch<AppDispatch>();
  const helpful = useSelector((state: RootState) => selectChosen(state, 'alleviating_factor'));
  const useless = useSelector((state: RootState) => selectChosen(state, 'ineffective_factor'));
  const { items, hiddenCount } = useListedValues('alleviating_factor', [...helpful, ...useless]);
  const nothing = items.find(({ name }) => isNothingNamedField(name));
  const isNothing = nothing !== undefined && helpful.includes(nothing.id);
  return (
    <SectionBody expanded={expanded}>
      {nothing && (
        <ListSectionItem
          checkbox
          label={getFieldName(nothing)}
          secondaryLabel={SharedStrings.text('list_section_content_nothing_item_subtitle')}
          brvicon={nothing.icon_code}
          checked={isNothing}
          onPress={() => dispatch(checkNothing('alleviating_factor', nothing.id, !isNothing))}
        />
      )}
      {items
        .filter((item) => item !== nothing)
        .map((item) => (
          <Intervention
            key={item.id}
            item={item}
            list={
              helpful.includes(item.id)
                ? 'alleviating_factor'
                : useless.includes(item.id)
                  ? 'ineffective_factor'
                  : undefined
            }
            disabled={isNothing}
          />
        ))}
      <ListFooter
        hiddenCount={hiddenCount}
        screen="editList"
        field="alleviating_factor"
        tag="edit_list_factors"
      />
    </SectionBody>
  );
}

type EffectList = 'alleviating_factor' | 'ineffective_factor';

interface InterventionProps {
  readonly item: FieldItem;
  /** The list in which the record holds it. */
  readonly list?: EffectList;
  readonly disabled: boolean;
}

const Intervention = memo(function Intervention({ item, list, disabled }: InterventionProps) {
  const dispatch = useDispatch<AppDispatch>();
  const moveTo = (next: EffectList) => {
    if (next === list) return;
    if (list) dispatch(checkField(list, item.id, false));
    dispatch(checkField(next, item.id, true));
  };
  return (
    <ListSectionItem
      checkbox
      label={getFieldName(item)}
      brvicon={item.icon_code}
      checked={list !== undefined}
      disabled={disabled}
      onPress={() => dispatch(checkField(list ?? 'alleviating_factor', item.id, !list))}
    >
      <EffectChoice
        question={Records.text('factors_section_type_header')}
        effects={[
          { effect: 'alleviating', text: Records.text('factors_section_alleviating_button') },
          { effect: 'ineffective', text: Records.text('factors_section_ineffective_button') },
        ]}
        selected={list === 'ineffective_factor' ? 'ineffective' : 'alleviating'}
        onSelect={(effect) => moveTo(`${effect}_factor`)}
      />
    </ListSectionItem>
  );
});
