/*
 * Turns a picked or typed name into a condition, by way of the shared catalog search. Catalog rows
 * and names of the user's own both become a ConditionPick and meet in choose, which sends them to
 * the wizard's list, into the open editor or to a new editor. The list that a pick is compared
 * with changes with the wizard's flag, so both are read from the same state.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackTutorialConditionAdded } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { addUnsyncPainCondition } from '@/modules/IntroState/actions';
import { Meds } from '@/modules/Meds/texts';
import { removeNetworkErrorForPainConditionsAndMedications } from '@/modules/Profile/actions';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { Alert, Toast } from '@/shared/components';
import {
  addTemporaryPainConditionInfo,
  editTemporaryPainConditionInfoSubstituteFidAndValue,
} from '../conditionBuffer';
import { searchPainCondition } from '../search';
import { CatalogSearch, type SearchTexts } from './CatalogSearch';
import { type ConditionPick, holdsPick, picksOf } from './conditionPicks';

const texts: SearchTexts = {
  title: 'search_pain_condition_header_title',
  intro: 'search_pain_condition_text_before_search_bar',
  label: 'search_pain_condition_input_label',
  hint: 'search_pain_condition_search_bar_helper_text',
  found: 'search_pain_condition_secondary_text_above_results',
  notFound: 'search_pain_condition_secondary_text_above_not_found_results',
  missingLine: 'search_pain_condition_pain_condition_not_found',
  missingLink: 'search_pain_condition_add_new_button_text',
  missingButton: 'search_pain_condition_create_button_text',
  linkTag: 'add_new',
  buttonTag: 'condition_create_new',
};

/**
 * Both the wizard's entry and the editor's buffer start without dates.
 */
const noDates = { first_symptom: null, diagnosed: null };

function refuseDuplicate(): void {
  Alert.alert('', Meds.text('search_pain_condition_pain_condition_has_already_been_added_alert_title'), [
    { text: Meds.text('search_pain_condition_pain_condition_has_already_been_added_alert_ok_button_text') },
  ]);
}

/** Finds a condition for the wizard's list, for a new one in the editor, or as the edited one's new name. */
export function SearchPainConditionScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const profile = useAppSelector((state) => state.profile);
  const isWizardDone = useAppSelector(({ intro }) => intro.wizardSecondStepViewed);
  // What counts as a duplicate depends on this list: the wizard's own until the wizard is done,
  // the profile's afterwards.
  const held = useAppSelector((state) =>
    isWizardDone ? selectPainConditions(state) : state.intro.painConditions,
  );
  // A missing or non-string parameter becomes null, so the buffer and the next route get either a
  // string or null.
  const prevScene = typeof route.params?.prevScene === 'string' ? route.params.prevScene : null;
  const goBack = () => rootNavigation.goBack({ navigation });

  // A pick that the wizard already holds is not refused here. The toast says "selected" instead of
  // "successfully_added", and the action is dispatched in both cases.
  const addToWizard = (pick: ConditionPick) => {
    const outcome = holdsPick(held, pick) ? 'selected' : 'successfully_added';
    Toast.show({ text: Meds.text(`search_pain_condition_pain_condition_${outcome}_toast_text`) });
    trackTutorialConditionAdded();
    dispatch(
      addUnsyncPainCondition({ ...pick, ...noDates, matched_value: pick.value, new_created: !pick.fid }),
    );
    goBack();
  };
  // A name of the user's own has no fid and is passed on as null. On saving, a condition without a
  // fid takes a new offline one.
  const replaceName = ({ fid, value }: ConditionPick) => {
    dispatch(editTemporaryPainConditionInfoSubstituteFidAndValue({ fid: fid ?? null, value }));
    goBack();
  };
  // The buffer is filled before the navigation, since the route carries only prevScene and not the
  // pick.
  const openEditor = (pick: ConditionPick) => {
    dispatch(
      addTemporaryPainConditionInfo({
        data: { ...pick, ...noDates, isShow: 1 },
        new_created: !pick.fid,
        type_of_action: 'add',
        scene_key_to_return_after_save: prevScene,
      }),
    );
    navigation.navigate('common', { screen: 'addPainCondition', params: { prevScene } });
  };
  // The duplicate test stands before the edit test, so a replacement name that the profile already
  // holds is refused as well.
  const choose = (pick: ConditionPick) => {
    if (!isWizardDone) addToWizard(pick);
    else if (holdsPick(held, pick)) refuseDuplicate();
    else if (route.params?.edit_temporary_pain_condition) replaceName(pick);
    else openEditor(pick);
  };
  // The name is trimmed before it is compared, so " Knee " is a duplicate of "Knee". A held name
  // is refused here even in the wizard, where choose would have let it through.
  const addOwn = (typed: string) => {
    const pick = { value: typed.trim() };
    if (holdsPick(held, pick)) return refuseDuplicate();
    const question = Meds.text('search_pain_condition_add_new_pain_condition_alert_title');
    Alert.alert('', Meds.formatString(question, pick.value), [
      { text: Meds.text('search_pain_condition_add_new_pain_condition_no_button_text') },
      {
        text: Meds.text('search_pain_condition_add_new_pain_condition_yes_button_text'),
        // Only a confirmed name reaches choose, and from there it takes the same ways as a catalog
        // row.
        onPress: () => choose(pick),
      },
    ]);
  };
  // One result can give two rows with the same fid, one for each of its names. Once either is
  // stored, holdsPick finds the other by that fid.
  return (
    <CatalogSearch
      texts={texts}
      rows={picksOf(profile.conditions ?? []).map((pick) => ({
        name: pick.value,
        onPress: () => choose(pick),
      }))}
      busy={profile.pain_condition_requesting}
      failure={profile.pain_condition_requesting_failure}
      search={(text) => dispatch(searchPainCondition(text))}
      clearFailure={() => dispatch(removeNetworkErrorForPainConditionsAndMedications())}
      onMissing={addOwn}
      onBack={goBack}
    />
  );
}
