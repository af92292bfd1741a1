/*
 * Edits the pain condition that the store's buffer holds and settles what happens to it when the
 * user leaves. useNamedItem first sees to it that the right condition is in the buffer, and a
 * loading frame stands in until then. Each date the user picks goes straight into the buffer, so
 * the form keeps no state of its own. useLeaving connects the back and Apply buttons to save and
 * discard; save asks, stores, toasts, navigates and closes the buffer in that order.
 */
import { StackActions } from '@react-navigation/native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { conditionName } from '@/modules/Meds/conditions';
import { isSameValue } from '@/modules/Meds/matching';
import type { EditedPainCondition } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { selectPainConditions } from '@/modules/Profile/selectors';
import { toastWhenStored } from '@/shared/components';
import { deleteTemporaryPainConditionInfo, editTemporaryPainConditionInfo } from '../conditionBuffer';
import { loadCondition } from '../loadStored';
import { EditorFrame, LoadingEditor } from '../parts/EditorFrame';
import { DayField, FormAction, NameField } from '../parts/fields';
import { FormContent } from '../parts/FormContent';
import { askToSave, confirmEdit } from '../parts/questions';
import { hasUnsavedChanges, idOf, useNamedItem } from '../parts/useNamedItem';
import { closeSaved, countAffectedMedications, saveCondition } from '../saving';

/** Completes a new condition or changes a stored one. Only Apply touches the profile. */
export function EditPainConditionScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const buffer = useAppSelector(({ meds }) => meds.temporary_pain_condition_info);
  // An empty list counts as a list here. Null or undefined makes useNamedItem wait instead of
  // looking for a condition that can't be found yet.
  const hasList = useAppSelector(({ profile }) => profile.content.condition != null);
  const isNew = buffer?.type_of_action === 'add';
  const returnTo = buffer?.scene_key_to_return_after_save ?? null;

  const id = idOf(route.params);
  const isOpen = useNamedItem({
    id,
    waits: !hasList,
    open() {
      // Without an id the buffer itself must bring the condition, and one whose save is already
      // running doesn't count.
      if (id === undefined) {
        if (buffer?.data && !buffer.saving) return true;
        // A link brings no condition along: it is found in the search.
        const isToBeFound = route.name === 'addPainCondition';
        if (isToBeFound) navigation.dispatch(StackActions.popTo('searchPainCondition'));
        return isToBeFound;
      }
      // Coming back to a condition with unsaved changes keeps them; loading it again would
      // overwrite them. A loaded condition gets the old return screen only if the buffer held this
      // same condition, so the target of another edit isn't carried over.
      const isHeld = isSameValue(buffer?.data?.original_fid, id);
      return (isHeld && hasUnsavedChanges(buffer)) || dispatch(loadCondition(id, isHeld ? returnTo : null));
    },
    notFound: Meds.text('edit_pain_condition_not_found'),
  });

  // Returns false when there is nothing to save or the user declines the question, and true once
  // the condition is stored. The medications are counted from getState() at the moment of the
  // call, not from the last render.
  const save = async () => {
    if (!buffer?.data) return false;
    if (!(await confirmEdit('pain_condition', countAffectedMedications(getState())))) return false;
    await dispatch(saveCondition());
    await pause(300);
    // Not awaited, so leaving the screen doesn't depend on when the toast appears.
    void toastWhenStored(
      Meds.text(`edit_pain_condition_pain_condition_successfully_${isNew ? 'added' : 'edited'}_toast_text`),
    );
    // The user may have moved on during the awaits above; navigating then would pull them off
    // another screen.
    if (navigation.isFocused()) returnAfterSave(navigation, returnTo);
    // Comes after the navigation because this screen falls back to the loading frame as soon as
    // the buffer has no data.
    dispatch(closeSaved('pain_condition'));
    return true;
  };
  // Changes count only while the condition is open, so leftovers in the buffer don't raise the
  // question while this screen is still loading.
  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: () => askToSave('edit_pain_condition_back_without_save_confirmation'),
    hasChanges: isOpen && hasUnsavedChanges(buffer),
    save,
    discard: () => dispatch(deleteTemporaryPainConditionInfo()),
  });

  if (!isOpen || !buffer?.data) return <LoadingEditor onBack={back} />;
  return (
    <EditorFrame
      title={Meds.text(`edit_pain_condition_header_${isNew ? 'add_new' : 'edit'}_title`)}
      onBack={back}
      onTablet={{ arrow: true }}
      applyText={Meds.text('edit_pain_condition_apply_button_text')}
      onApply={apply}
      busyText={
        buffer.saving ? Meds.text(`edit_pain_condition_${isNew ? 'adding' : 'editing'}_text`) : undefined
      }
    >
      <ConditionForm data={buffer.data} onSearchAgain={isNew ? back : undefined} />
    </EditorFrame>
  );
}

/** Back to the screen that began the edit, past the search. */
function returnAfterSave(navigation: ScreenProps['navigation'], screen: string | null): void {
  // The pop is used only when the screen is in this navigator's stack. With no new params, merge
  // keeps those that the screen already had.
  if (screen && navigation.getState().routes.some(({ name }) => name === screen)) {
    navigation.dispatch(StackActions.popTo(screen, undefined, { merge: true }));
  } else {
    // Replaces the whole history with home, so going back can't lead into the finished edit.
    rootNavigation.reset({ routes: [{ name: 'home' }] });
  }
}

/**
 * Opens the same search as the list's add button, but with a flag in place of prevScene.
 */
function replaceName(): void {
  const params = { edit_temporary_pain_condition: true };
  rootNavigation.navigate('common', { screen: 'searchPainCondition', params });
}

interface FormProps {
  readonly data: EditedPainCondition;
  /** Back to the search. Only a new condition has it; a stored one gets another name through its pencil. */
  readonly onSearchAgain?: () => void;
}

/**
 * Spreads the buffered data into each change, so picking a diagnosed day replaces that one member
 * and keeps first_symptom and the rest. A condition whose fid isn't in the profile is named from
 * the buffer.
 */
function ConditionForm({ data, onSearchAgain }: FormProps) {
  const dispatch = useAppDispatch();
  // The buffer lacks the names in other languages that the wizard's conditions bring along.
  const stored = useAppSelector(selectPainConditions).find(({ fid }) => fid === data.fid);
  return (
    <FormContent>
      <NameField
        label={Meds.text('edit_pain_condition_name_label')}
        name={conditionName(stored ?? data)}
        onEdit={onSearchAgain ? undefined : replaceName}
      />
      {onSearchAgain && (
        <FormAction
          text={Meds.text('edit_pain_condition_search_again_button')}
          tag="conditions_search_again"
          onPress={onSearchAgain}
        />
      )}
      {(['diagnosed', 'first_symptom'] as const).map((field) => (
        <DayField
          key={field}
          label={Meds.text(`edit_pain_condition_${field}_input_label`)}
          day={data[field]}
          onChange={(day) => dispatch(editTemporaryPainConditionInfo({ ...data, [field]: day }))}
        />
      ))}
    </FormContent>
  );
}
