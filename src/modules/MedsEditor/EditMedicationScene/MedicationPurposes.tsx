/*
 * Lists the profile's visible pain conditions as checkboxes and marks those whose fid is among the
 * medication's purposes. The list and the counter both take their conditions from `usePurposes`,
 * so they agree on what is visible. A press dispatches the condition's fid to the buffer, and the
 * button below opens the screen for editing the conditions themselves.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { byConditionDates, conditionName, isConditionShown } from '@/modules/Meds/conditions';
import { Meds } from '@/modules/Meds/texts';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { Counter, ListSectionItem, SectionBody } from '@/shared/components';
import { EmptyList } from '../Lists/listParts';
import { editTemporaryMedicationPurpose } from '../medicationBuffer';
import { FormAction } from '../parts/fields';

interface Props {
  readonly selectedPurposesFids: readonly number[];
}

/** A hidden condition is neither offered nor counted, but stays among the medication's purposes. */
function usePurposes() {
  // `filter` returns a new array, so the in-place `sort` does not reorder the array held in the
  // store.
  return useAppSelector(selectPainConditions).filter(isConditionShown).sort(byConditionDates);
}

/** The conditions that the medication is taken for. */
export function MedicationPurposes({ selectedPurposesFids }: Props) {
  const dispatch = useAppDispatch();
  const purposes = usePurposes();
  // Checked and unchecked rows dispatch the same action with the fid alone.
  return (
    <SectionBody>
      {purposes.length === 0 && <EmptyList text={Meds.text('medication_purposes_purposes_list_is_empty')} />}
      {purposes.map((condition) => (
        <ListSectionItem
          key={condition.fid}
          checkbox
          noIcon
          label={conditionName(condition)}
          checked={selectedPurposesFids.includes(condition.fid)}
          onPress={() => dispatch(editTemporaryMedicationPurpose(condition.fid))}
        />
      ))}
      <FormAction
        text={Meds.text('medication_purposes_edit_purposes_list_button_text')}
        tag="purposes_edit_list"
        onPress={() => rootNavigation.navigate('common', { screen: 'editPainConditionsList' })}
      />
    </SectionBody>
  );
}

/**
 * Counts the visible conditions that are chosen, not the length of the prop. With fids 3 and 7
 * chosen and 7 hidden, it shows 1.
 */
export function MedicationPurposesCounter({ selectedPurposesFids }: Props) {
  return <Counter value={usePurposes().filter(({ fid }) => selectedPurposesFids.includes(fid)).length} />;
}
