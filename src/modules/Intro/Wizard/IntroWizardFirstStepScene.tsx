/*
 * Lists the pain conditions held in the intro state as checkboxes and lets the user add more by
 * search. Ticks and additions live in the store, not in this component, so the list follows the
 * state. Going on marks this step as viewed and pushes the second one.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackTutorialScreen } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { updateUnsyncPainCondition, wizardFirstStepViewed } from '@/modules/IntroState/actions';
import { conditionName } from '@/modules/Meds/conditions';
import { ListSectionItem } from '@/shared/components';
import { questions, WizardStep } from './WizardStep';

/** Asks for the user's pain conditions. The ticks reach the profile only when the wizard ends. */
export function IntroWizardFirstStepScene() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const painConditions = useAppSelector(({ intro }) => intro.painConditions);

  // The condition is named by its fid alone; the new tick comes back through the selector above.
  const selectCondition = (fid: number) => {
    trackTutorialScreen('click_select', questions.pain_conditions.page);
    dispatch(updateUnsyncPainCondition(fid));
  };
  // Marking the step does not remove it from the stack, since IntroNavigator keeps both wizard
  // screens until both are marked. A push adds a new copy each time, so the focus check stops a
  // second quick press from stacking the next step twice.
  const secondStep = () => {
    dispatch(wizardFirstStepViewed());
    if (navigation.isFocused()) navigation.dispatch(StackActions.push('wizardSecondStep'));
  };
  // The count is of conditions listed, not ticked: three listed with one ticked gives 3.
  return (
    <WizardStep
      question="pain_conditions"
      count={painConditions.length}
      onAddNew={() => rootNavigation.navigate('searchPainCondition', { prevScene: 'wizardFirstStep' })}
      onDone={secondStep}
    >
      {painConditions.map((condition) => (
        <ListSectionItem
          key={condition.fid}
          noIcon
          checkbox
          label={conditionName(condition)}
          checked={condition.checked}
          onPress={() => selectCondition(condition.fid)}
        />
      ))}
    </WizardStep>
  );
}
