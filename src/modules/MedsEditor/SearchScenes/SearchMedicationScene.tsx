/*
 * Joins the shared catalog search to the store: typed text is dispatched as a search, the results
 * come back through the profile state as rows, and a pressed row dispatches one of three actions.
 * Two values read from the store pick that action, the name replacement first and the wizard's
 * flag second. Text that finds no match can leave as a mail request instead.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackTutorialMedicationAdded } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { addUnsyncMedication } from '@/modules/IntroState/actions';
import type { MedicationSearchResult } from '@/modules/Meds/model';
import { shownName } from '@/modules/Meds/names';
import { Meds } from '@/modules/Meds/texts';
import { removeNetworkErrorForPainConditionsAndMedications } from '@/modules/Profile/actions';
import {
  addTemporaryMedicationFromSearch,
  editTemporaryMedicationSelectMedication,
} from '../medicationBuffer';
import { searchMedication } from '../search';
import { CatalogSearch, type SearchTexts } from './CatalogSearch';
import { requestByMail } from './requestByMail';

const texts: SearchTexts = {
  title: 'search_medication_header_title',
  intro: 'search_medication_text_before_search_bar',
  label: 'search_medication_input_label',
  hint: 'search_medication_search_bar_helper_text',
  found: 'search_medication_secondary_text_above_results',
  notFound: 'search_medication_secondary_text_above_not_found_results',
  missingLine: 'search_medication_medication_not_found',
  missingLink: 'search_medication_request_medication',
  missingButton: 'search_medication_request_medication',
  linkTag: 'contact_support_for_medication',
  buttonTag: 'medications_contact_support',
};

interface Props extends Pick<ScreenProps, 'navigation'> {
  /** Given by the editor, which shows the search in place of its form. */
  readonly onBack?: () => void;
}

/** Finds a medication for the wizard's list, for a new one in the editor, or as the edited one's new name. */
export function SearchMedicationScene({ navigation, onBack }: Props) {
  const dispatch = useAppDispatch();
  const profile = useAppSelector((state) => state.profile);
  const isWizardDone = useAppSelector(({ intro }) => intro.wizardSecondStepViewed);
  // Undefined while no medication is open in the editor, which counts as not replacing a name.
  const replacesName = useAppSelector(
    ({ meds }) => meds.temporary_medication_info?.data?.edit_medication_name,
  );
  // Inside the editor the search is not a screen of its own, so going back through the navigation
  // would leave the editor as well.
  const goBack = onBack ?? (() => rootNavigation.goBack({ navigation }));

  const choose = (med: MedicationSearchResult) => {
    // Asked before the wizard's flag, because the other two branches add a medication instead of
    // renaming the open one. Only the wizard's branch calls goBack.
    if (replacesName) {
      dispatch(editTemporaryMedicationSelectMedication(med));
    } else if (isWizardDone) {
      dispatch(addTemporaryMedicationFromSearch({ med, scene_key_to_return_after_save: null }));
    } else {
      trackTutorialMedicationAdded();
      dispatch(addUnsyncMedication(med));
      goBack();
    }
  };
  // A result with the brand "Generic" is named by its shown name, with the generic label as
  // detail. For another brand the brand is the name and the shown name the detail.
  return (
    <CatalogSearch
      texts={texts}
      rows={(profile.medications ?? []).map((med) => ({
        ...(med.brand_name === 'Generic'
          ? { name: shownName(med), detail: Meds.text('medication_list_generic_label') }
          : { name: med.brand_name, detail: shownName(med) }),
        onPress: () => choose(med),
      }))}
      busy={profile.medication_requesting}
      failure={profile.medication_requesting_failure}
      search={(text) => dispatch(searchMedication(text))}
      clearFailure={() => dispatch(removeNetworkErrorForPainConditionsAndMedications())}
      onMissing={(typed) => {
        // The search is left first, so it is no longer in front when the user comes back from the
        // mail.
        goBack();
        void requestByMail('medication', typed);
      }}
      onBack={goBack}
    />
  );
}
