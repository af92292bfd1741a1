/*
 * Lists the profile's conditions for two kinds of host. Without editList a row shows its dates;
 * with it, a switch takes their place and the host decides what is shown and what a tap does.
 * Nothing about visibility is kept here, so the rows change when the host renders again. Editing
 * and deleting work the same way in both cases.
 */
import { View } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { conditionName, sortConditions } from '@/modules/Meds/conditions';
import { readStoredDay } from '@/modules/Meds/days';
import type { PainCondition } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { DateText, Text, TouchableIcon, useThemeContext } from '@/shared/components';
import { openConditionEditor } from '../openEditors';
import { ItemRow } from '../parts/ItemRow';
import { AddButton, EmptyList } from './listParts';
import { useConditionDeletion } from './useDeletion';

interface Props {
  /** Given by the screen that shows and hides conditions: each row has an eye instead of its dates. */
  readonly editList?: {
    /**
     * Answers with the state to display, which may differ from the one in the profile until the
     * host saves.
     */
    readonly isShown: (condition: PainCondition) => boolean;
    /**
     * Gets the whole condition because the host may need its name as well as its fid to remember
     * the choice.
     */
    readonly toggle: (condition: PainCondition) => void;
  };
}

/** The profile's conditions. Its host scrolls it and keeps it off the edges. */
export function PainConditionListContainer({ editList }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // The host's choices play no part in the order, so tapping an eye doesn't move a row.
  const conditions = sortConditions(useAppSelector(selectPainConditions));
  const { deleteWithDialog, deletingTextOf } = useConditionDeletion();

  const renderRow = (condition: PainCondition) => {
    const { fid } = condition;
    const name = conditionName(condition);
    // Without editList every row counts as shown, so a hidden condition isn't grayed there. A
    // false from the host is kept, because ?? replaces only null and undefined.
    const isShown = editList?.isShown(condition) ?? true;
    return (
      <ItemRow
        key={fid}
        name={name}
        control={
          editList && (
            <TouchableIcon
              role="switch"
              aria-checked={isShown}
              accessibilityLabel={name}
              icon={isShown ? 'eye' : 'eye-off'}
              blue={isShown}
              darkGray={!isShown}
              onPress={() => editList.toggle(condition)}
            />
          )
        }
        deletingText={deletingTextOf(fid)}
        onEdit={() => dispatch(openConditionEditor(fid))}
        onDelete={() => deleteWithDialog(fid)}
        style={!isShown && { borderColor: colors.gray }}
      >
        <Text gray={!isShown}>{name}</Text>
        {!editList && <DayLine condition={condition} field="diagnosed" />}
        {!editList && <DayLine condition={condition} field="first_symptom" />}
      </ItemRow>
    );
  };
  // Tells the search which screen it was opened from. The name is derived from editList alone, so
  // another host without editList would also be reported as myProfile.
  const params = { prevScene: editList ? 'editPainConditionsList' : 'myProfile' };
  return (
    <View>
      {conditions.map(renderRow)}
      {conditions.length === 0 && (
        <EmptyList text={Meds.text('pain_condition_list_no_pain_conditions_text')} />
      )}
      <AddButton
        text={Meds.text('pain_condition_list_add_new_button')}
        tag="conditions_add_new"
        onPress={() => rootNavigation.navigate('common', { screen: 'searchPainCondition', params })}
      />
    </View>
  );
}

interface DayLineProps {
  readonly condition: PainCondition;
  /**
   * Serves both as the member to read and as part of the text key: diagnosed gives
   * pain_condition_list_diagnosed_row.
   */
  readonly field: 'diagnosed' | 'first_symptom';
}

/**
 * Takes up no line when the stored value yields no day, so a condition without dates shows just
 * its name.
 */
function DayLine({ condition, field }: DayLineProps) {
  const day = readStoredDay(condition[field]);
  if (!day) return null;
  return (
    <Text small textSecondary>
      {Meds.text(`pain_condition_list_${field}_row`)}:{' '}
      <DateText small textSecondary date={day} dateFormat="medium" />
    </Text>
  );
}
