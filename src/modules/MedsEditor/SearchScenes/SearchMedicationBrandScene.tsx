/*
 * Searches for brands of one medication and hands the choice to whichever flow opened it. The
 * intro's state decides the target: once the wizard's second step has been viewed, the brand goes
 * into the medication buffer, before that into the wizard's entry with this nid. Typed text
 * reaches the catalog through searchBrand, and the results come back from the meds state as rows.
 * Choosing a brand and reporting a missing one both end in leaveWith.
 */
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { addBrandToMedicationIntro } from '@/modules/IntroState/actions';
import { Meds } from '@/modules/Meds/texts';
import { Text, Toast } from '@/shared/components';
import { editTemporaryMedicationSelectBrand } from '../medicationBuffer';
import { removeNetworkErrorForMedicationsBrands, searchBrand } from '../search';
import { CatalogSearch, type SearchTexts } from './CatalogSearch';
import { requestByMail } from './requestByMail';

/**
 * The link and the button share one text, and no buttonTag is given.
 */
const texts: SearchTexts = {
  title: 'search_medication_brand_header',
  intro: 'search_medication_brand_title',
  label: 'search_medication_brand_label',
  hint: 'search_medication_brand_three_letters_search_helper',
  found: 'search_medication_brand_similar_results_search_helper',
  notFound: 'search_medication_brand_no_similar_item_search_helper',
  missingLine: 'search_medication_brand_request_brand_label',
  missingLink: 'search_medication_brand_request_brand',
  missingButton: 'search_medication_brand_request_brand',
  missingNote: 'search_medication_brand_addition_of_brand_text',
  linkTag: 'contact_support_for_medication',
};

/** Finds a brand for the medication in the editor, or for one in the wizard's list. */
export function SearchMedicationBrandScene({ navigation, route }: ScreenProps) {
  // The screen may open without params; the name is then empty and nothing counts as a default
  // brand.
  const { nid, common_name = '', common_name_translation, default_brands } = route.params ?? {};
  const dispatch = useAppDispatch();
  const meds = useAppSelector((state) => state.meds);
  const isWizardDone = useAppSelector(({ intro }) => intro.wizardSecondStepViewed);
  const goBack = () => rootNavigation.goBack({ navigation });

  // Stores the brand first and then goes back, so the previous screen finds it in place.
  const leaveWith = (brand: string) => {
    dispatch(
      isWizardDone
        ? editTemporaryMedicationSelectBrand(brand)
        : addBrandToMedicationIntro(Number(nid), brand),
    );
    goBack();
  };
  // The toast belongs to the wizard. With default_brands of ["Advil"], choosing Advil reports it
  // as selected, while Motrin is reported as added.
  const choose = (brand: string) => {
    leaveWith(brand);
    if (isWizardDone) return;
    // The route's params don't guarantee a list, hence the check before includes.
    const wasOffered = Array.isArray(default_brands) && default_brands.includes(brand);
    Toast.show({ text: Meds.text(`search_medication_brand_${wasOffered ? 'selected' : 'added'}_toast`) });
  };
  const failure = meds.medications_brands_requesting_failure;
  // Brands from an earlier search are withheld after a failure, so they don't stand under its
  // message.
  const brands = failure === undefined ? (meds.brandsFound ?? []) : [];
  // The field gets the focus after 1000 ms. An empty translation falls back to the common name in
  // the heading, but the search always uses the common name.
  return (
    <CatalogSearch
      texts={texts}
      subject={
        <Text fontWeight="600" style={styles.subject}>
          {Meds.text('search_medication_brand_selected_medication_label_text')}
          {String(common_name_translation || common_name)}
        </Text>
      }
      focusDelay={1000}
      rows={brands.map((name) => ({ name, onPress: () => choose(name) }))}
      busy={meds.requestingBrands}
      failure={failure}
      search={(text) => dispatch(searchBrand(text, String(common_name)))}
      clearFailure={() => dispatch(removeNetworkErrorForMedicationsBrands())}
      onMissing={(typed) => {
        // Calls leaveWith rather than choose, so no toast appears. The medication goes on as
        // "Generic", which the list treats as having no brand, and the typed name goes only into
        // the request.
        leaveWith('Generic');
        void requestByMail('medication_brand', typed);
      }}
      onBack={goBack}
    />
  );
}

const styles = StyleSheet.create({
  subject: { marginBottom: designConstants.paddings.paddingBetweenElementsMedium },
});
