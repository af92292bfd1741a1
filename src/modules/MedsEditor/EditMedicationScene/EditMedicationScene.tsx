/*
 * Edits one medication held in the store's temporary buffer, and shows a loading frame, the search
 * or the form depending on what that buffer holds. The route's id decides what is opened: with an
 * id a stored medication is loaded, without one a new medication begins. The form sections
 * dispatch their changes to the buffer, and this scene reads it back and passes it down. Apply and
 * the way out both run through `useLeaving`, which gets the `save`, `discard` and `ask` steps
 * defined here.
 */
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { isSameValue } from '@/modules/Meds/matching';
import { Meds } from '@/modules/Meds/texts';
import { showErrorDialog, Toast, toastWhenStored, useTouchPause } from '@/shared/components';
import { loadMedication } from '../loadStored';
import {
  clearTemporaryMedicationInfo,
  deleteTemporaryMedicationInfo,
  keepMedicationName,
} from '../medicationBuffer';
import { EditorFrame, LoadingEditor } from '../parts/EditorFrame';
import { askToSave, confirmEdit } from '../parts/questions';
import { hasUnsavedChanges, idOf, useNamedItem } from '../parts/useNamedItem';
import { strengthErrors } from '../prepareMedication';
import { closeSaved, countAffectedRecords, saveMedication } from '../saving';
import { SearchMedicationScene } from '../SearchScenes/SearchMedicationScene';
import { MedicationSections } from './MedicationSections';

/**
 * Completes a new medication or changes a stored one; only Apply touches the profile. Until there is a medication,
 * and while its name is being replaced, the search stands in place of the form.
 */
export function EditMedicationScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const buffer = useAppSelector(({ meds }) => meds.temporary_medication_info);
  const hasList = useAppSelector(({ profile }) => profile.content.medications != null);
  const data = buffer?.data;
  const isNew = buffer?.type_of_action === 'add';
  // One `true` among the strength errors is enough to block saving, and so is a buffer without
  // data.
  const isValid = data != null && !strengthErrors(data).includes(true);

  const id = idOf(route.params);
  const isOpen = useNamedItem({
    id,
    waits: !hasList,
    open() {
      // Tells whether the buffer already belongs to this route: an "add" buffer when there is no
      // id, otherwise one with the same nid. Unsaved changes in it are then kept, where a fresh
      // load would overwrite them.
      const isHeld = id === undefined ? isNew : isSameValue(data?.nid, id);
      if (isHeld && hasUnsavedChanges(buffer)) return true;
      if (id !== undefined) return dispatch(loadMedication(id, null));
      dispatch(clearTemporaryMedicationInfo());
      return true;
    },
    notFound: Meds.text('edit_medication_not_found'),
  });

  // Resolves to false whenever the medication was not saved, and to true after success. The checks
  // run from cheap to final: valid strengths, then the user's consent given the count of affected
  // records, then the store.
  const save = async () => {
    if (!isValid) {
      Toast.show({ text: Meds.text('medication_description_strength_error') });
      return false;
    }
    if (!(await confirmEdit('medication', countAffectedRecords(getState())))) return false;
    if (!(await dispatch(saveMedication()))) {
      showErrorDialog(null, Meds.text('edit_medication_medication_duplication_toast_text'));
      return false;
    }
    // The screen is gone by then; with its buffer closed it would turn into the search.
    setTimeout(() => dispatch(closeSaved('medication')), 1000);
    // The timer above is already running, so about 700 ms remain after this pause to leave the
    // screen before the buffer closes.
    await pause(300);
    // `isNew` comes from the render that created `save`, so the wording stays right even if the
    // buffer changes meanwhile.
    void toastWhenStored(
      Meds.text(`edit_medication_medication_successfully_${isNew ? 'added' : 'edited'}_toast_text`),
    );
    // The user may have left during the pause. Going back without this check would then close a
    // different screen.
    if (navigation.isFocused()) rootNavigation.goBack({ navigation });
    return true;
  };
  const ask = () => askToSave('edit_medication_back_without_save_confirmation');
  const discard = () => dispatch(deleteTemporaryMedicationInfo());
  // While a name is being replaced, going back cancels the replacement and returns to the form.
  // Otherwise `onBack` is undefined and back leaves the editor.
  const { back, apply } = useLeaving({
    navigation,
    route,
    ask,
    hasChanges: isOpen && hasUnsavedChanges(buffer),
    save,
    discard,
    onBack: isOpen && data?.edit_medication_name ? () => dispatch(keepMedicationName()) : undefined,
  });
  // Asks only if there are changes to lose. An answer other than "save" or "discard" leaves the
  // form as it is.
  const searchAgain = async () => {
    const answer = hasUnsavedChanges(buffer) ? await ask() : 'discard';
    if (answer === 'save') apply();
    else if (answer === 'discard') discard();
  };
  const showsSearch = !data || Boolean(data.edit_medication_name);
  useTouchPause(showsSearch);

  // This test comes first because the buffer may still hold another medication until opening has
  // finished. The early returns stand below the hooks, which must run in the same order on each
  // render.
  if (!isOpen) return <LoadingEditor onBack={back} />;
  if (showsSearch) return <SearchMedicationScene navigation={navigation} onBack={back} />;
  return (
    <EditorFrame
      title={Meds.text(`edit_medication_header_${isNew ? 'add_new' : 'edit'}_title`)}
      onBack={back}
      onTablet={{ arrow: true, backText: SharedStrings.text('go_back_button') }}
      applyText={Meds.text('edit_medication_apply_button_text')}
      onApply={apply}
      busyText={buffer.saving ? Meds.text(`edit_medication_${isNew ? 'adding' : 'editing'}_text`) : undefined}
    >
      <MedicationSections
        key={id}
        medication={data}
        onSearchAgain={isNew ? () => void searchAgain() : undefined}
      />
    </EditorFrame>
  );
}
