/*
 * Lists interventions as checkboxes, where the answer is kept as membership in one of two lists of
 * the record. The section reads the chosen ids of both lists, works out which of them holds each
 * listed value, and hands that to the row. A row dispatches its own changes, and the new state
 * reaches it through the section's selectors.
 */
import { memo } from 'react';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getFieldName } from '@/modules/Fields/display';
import type { FieldItem } from '@/modules/Fields/model';
import { ListSectionItem, SectionBody, type SectionBodyProps } from '@/shared/components';
import { checkField, checkNothing } from '../editing';
import { Records } from '../texts';
import { EffectChoice } from './EffectChoice';
import { ListFooter } from './ListFooter';
import { NothingItem } from './NothingItem';
import { selectChosen } from './selectEdited';
import { useListedValues } from './useListedValues';

/** The interventions: each one that was tried helped or changed nothing. */
export function FactorsListSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  const helpful = useAppSelector((state) => selectChosen(state, 'alleviating_factor'));
  const useless = useAppSelector((state) => selectChosen(state, 'ineffective_factor'));
  // The ids of both lists are passed, because an intervention that changed nothing is as much a
  // part of the record as one that helped.
  const { nothing, items, hiddenCount } = useListedValues('alleviating_factor', [...helpful, ...useless]);
  // Looking at the helpful ids is enough, since the press below writes the nothing item to
  // 'alleviating_factor'.
  const isNothing = nothing !== undefined && helpful.includes(nothing.id);
  const listOf = (id: number): EffectList | undefined => {
    // Should an id be in both lists, the helpful one wins. An id in neither gives undefined, which
    // the row shows as unticked.
    if (helpful.includes(id)) return 'alleviating_factor';
    return useless.includes(id) ? 'ineffective_factor' : undefined;
  };
  return (
    <SectionBody expanded={expanded}>
      {nothing && (
        <NothingItem
          item={nothing}
          checked={isNothing}
          onPress={() => dispatch(checkNothing('alleviating_factor', nothing.id, !isNothing))}
        />
      )}
      {items.map((item) => (
        <Intervention key={item.id} item={item} list={listOf(item.id)} disabled={isNothing} />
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

/**
 * `memo` skips a row whose item, list and disabled state are unchanged. This works because
 * `listOf` gives a plain string or undefined, not a new object.
 */
const Intervention = memo(function Intervention({ item, list, disabled }: InterventionProps) {
  useRedrawOnLanguageChange();
  const dispatch = useAppDispatch();
  const moveTo = (next: EffectList) => {
    // Without this, pressing the answer that is already selected would take the value out of its
    // list and add it again.
    if (next === list) return;
    // The value leaves its old list before it enters the other, so that it ends up in one of them.
    // Id 5 moved from helped to no change leaves [] and [5].
    if (list) dispatch(checkField(list, item.id, false));
    dispatch(checkField(next, item.id, true));
  };
  const name = getFieldName(item);
  // A tick without an answer goes to 'alleviating_factor', which matches the preselected choice.
  // Unticking removes the value from the list that holds it.
  return (
    <ListSectionItem
      checkbox
      label={name}
      brvicon={item.icon_code}
      checked={list !== undefined}
      disabled={disabled}
      onPress={() => dispatch(checkField(list ?? 'alleviating_factor', item.id, !list))}
    >
      <EffectChoice
        subject={name}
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
