/*
 * Offers the two pickers for a medication in the wizard, one for its brand and one for its form.
 * Both show what the store holds and dispatch the choice, so neither keeps a copy. The brand
 * picker ends with a link to the brand search, and gives way to a fixed text for medications that
 * aren't predefined.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppDispatch } from '@/core/store/hooks';
import { updateMedicationDosageUnits, updateMeditationBrandIntro } from '@/modules/IntroState/actions';
import type { IntroMedication } from '@/modules/IntroState/model';
import { shownName, translatedName } from '@/modules/Meds/names';
import { Meds } from '@/modules/Meds/texts';
import {
  Icon,
  ModalPicker,
  type ModalPickerHandle,
  Text,
  TextTooltip,
  useThemeContext,
} from '@/shared/components';

interface Props {
  readonly medication: IntroMedication;
}

/**
 * A function and not a constant, so the text is looked up when it is shown and not when the module
 * loads.
 */
const genericLabel = () => Meds.text('medication_list_generic_label');

/**
 * Reads the theme through a hook, so it must itself be called on each render and ahead of an early
 * return. The pickers and the fixed text share this look.
 */
function useField() {
  return [styles.field, { backgroundColor: useThemeContext().colors.defaultBackground }];
}

/** A medication from the search came with its brand; only a predefined one has a choice. */
export function BrandChoice({ medication }: Props) {
  // The brand is saved by nid, whereas FormChoice saves the form by id. The two aren't
  // interchangeable: the predefined ibuprofen in the tests has the id 15 and the nid -15.
  const { nid, common_name, brand_name, default_brands } = medication;
  const dispatch = useAppDispatch();
  const field = useField();
  const picker = useRef<ModalPickerHandle>(null);

  // The hooks above run in this case too, although the fixed text needs neither the dispatch nor
  // the ref. Moving them below would break React's rule on the order of hooks.
  if (!medication.is_default) {
    // 'Generic' is the stored value and stays the same in all languages; just the label shown for
    // it is looked up. The list of brands below treats it likewise.
    return (
      <View style={[field, styles.fixed]}>
        <Text>{brand_name === 'Generic' ? genericLabel() : shownName(medication)}</Text>
      </View>
    );
  }
  // Runs from the link at the end of the open list. The search gets the names and the default
  // brands along, and the toggle then closes the picker, which would otherwise still be open over
  // or behind the search page.
  const addBrand = () => {
    const common_name_translation = translatedName(medication);
    rootNavigation.navigate('searchMedicationBrand', {
      nid,
      common_name,
      common_name_translation,
      default_brands,
    });
    picker.current?.toggleModalVisibility();
  };
  // Stands both in the empty field and as the heading of the opened list.
  const prompt = Meds.text('medication_collapsible_form_choose_brand_placeholder');
  return (
    <ModalPicker
      ref={picker}
      placeholder={prompt}
      headerText={prompt}
      cancelButtonText={Meds.text('medication_collapsible_form_brand_modal_close_button')}
      selectedId={brand_name}
      onSelect={(brand) => dispatch(updateMeditationBrandIntro(nid, String(brand)))}
      endListToolTip={
        <TextTooltip
          secondaryText={Meds.text('medication_collapsible_form_add_new_brand_button_label')}
          touchableText={Meds.text('medication_collapsible_form_add_new_brand_button')}
          onPress={addBrand}
        />
      }
      style={field}
    >
      {default_brands.map((brand) => (
        <Text key={brand} id={brand}>
          {brand === 'Generic' ? genericLabel() : brand}
        </Text>
      ))}
    </ModalPicker>
  );
}

/** Tablets, drops, patches and so on. */
export function FormChoice({ medication }: Props) {
  // The forms come from the medication in its own order. What is stored is value, while
  // display_value is a text key and serves for display alone.
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const prompt = Meds.text('medication_collapsible_form_dosage_units_modal_picker_placeholder');
  return (
    <ModalPicker
      placeholder={prompt}
      headerText={prompt}
      cancelButtonText={Meds.text('medication_collapsible_form_dosage_units_modal_picker_close_button')}
      selectedId={medication.dosage_units}
      onSelect={(form) => dispatch(updateMedicationDosageUnits(medication.id, String(form)))}
      style={useField()}
    >
      {medication.dosage_units_in_order.map(({ value, icon_code, display_value }) => (
        <View key={value} id={value} style={styles.form}>
          <Icon type="BRVIcon" name={icon_code} size={24} color={colors.buttonBlue} />
          <Text style={styles.formName}>{Meds.text(display_value)}</Text>
        </View>
      ))}
    </ModalPicker>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  field: { borderRadius: 4 },
  fixed: {
    minHeight: heights.touchableMinHeight,
    justifyContent: 'center',
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
  },
  form: { flexDirection: 'row', alignItems: 'center', gap: paddings.paddingBetweenElementsMedium },
  formName: { flex: 1 },
});
