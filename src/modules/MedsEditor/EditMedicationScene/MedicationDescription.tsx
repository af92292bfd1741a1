/*
 * Draws the fields for brand, common name, strengths and form of the medication being edited. The
 * values come from the `medication` prop and each edit is dispatched to the buffer, whose new
 * content returns as the next prop, so no field value is kept in local state. Names are not typed
 * here: the brand opens a search screen, and the common name sets the buffer to name editing,
 * which makes the scene show its search. `Strengths` handles the ingredients, one row for each.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppDispatch } from '@/core/store/hooks';
import { formLabel } from '@/modules/Meds/formLabel';
import type { EditedMedication } from '@/modules/Meds/model';
import { shownName, translatedName } from '@/modules/Meds/names';
import { Meds } from '@/modules/Meds/texts';
import { getStrengthUnits, medicationsDosageUnits, strengthUnits } from '@/modules/Meds/units';
import { FloatingInput, Icon, NumberField, SectionBody, Text, useThemeContext } from '@/shared/components';
import {
  editMedicationName,
  editTemporaryMedicationDosageUnits,
  editTemporaryMedicationStrength,
  editTemporaryMedicationStrengthUnits,
} from '../medicationBuffer';
import { FormAction, NameField } from '../parts/fields';
import { strengthErrors } from '../prepareMedication';
import { formOf } from './dosages';

export interface MedicationDescriptionProps {
  readonly medication: EditedMedication;
  /** Back to the search. Only a new medication has it. */
  readonly onSearchAgain?: () => void;
}

/** Which drug it is, how strong, and in which form. */
export function MedicationDescription({ medication, onSearchAgain }: MedicationDescriptionProps) {
  const { nid, brand_name, common_name, dosage_units } = medication;
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // A unit that is not found gets the last row of the table, so "vials" is shown as "Units". The
  // stored unit itself stays "vials" until the user picks another one.
  const form = formOf(dosage_units);

  // Hands over the nid and both the stored and the translated common name, so the brand search
  // knows which drug it is for. No callback goes along, since a brand can reach this form through
  // the buffer.
  const searchBrand = () => {
    const params = { nid, common_name, common_name_translation: translatedName(medication) };
    rootNavigation.navigate('common', { screen: 'searchMedicationBrand', params });
  };
  // "Generic" is compared as the stored English word and then shown in the app's language, as is a
  // missing brand.
  return (
    <SectionBody>
      <NameField
        label={Meds.text('medication_description_brand_name_label')}
        name={
          brand_name && brand_name !== 'Generic' ? brand_name : Meds.text('medication_list_generic_label')
        }
        onEdit={searchBrand}
      />
      <NameField
        label={Meds.text('medication_description_medication_common_name_label')}
        name={shownName(medication)}
        onEdit={() => dispatch(editMedicationName())}
      />
      {onSearchAgain && (
        <FormAction
          text={Meds.text('medication_description_search_again_button_text')}
          tag="medication_description_search_again"
          onPress={onSearchAgain}
        />
      )}
      <Strengths medication={medication} />
      <FloatingInput
        picker
        label={Meds.text('medication_description_form_label')}
        value={formLabel(form)}
        pickerItems={medicationsDosageUnits.map((unit) => ({
          id: unit.value,
          text: Meds.text(unit.display_value),
        }))}
        pickerSelectedId={dosage_units}
        pickerOnItemPress={(unit: string) => dispatch(editTemporaryMedicationDosageUnits(unit))}
        elementBeforeTheTextWithWidth={{
          element: <Icon type="BRVIcon" name={form.icon_code} size={24} color={colors.buttonBlue} />,
          width: 44,
        }}
      />
    </SectionBody>
  );
}

/**
 * Shows one row for each entry of `strengths_array`, with `medication_names` and the errors
 * matched by index, so the three must keep the same order. All ingredients share one unit: the
 * first row has the picker and the later ones repeat its text. The list of units is built once at
 * mount, and the Set keeps a current unit such as "mg" from appearing twice if the table already
 * has it.
 */
function Strengths({ medication }: Pick<MedicationDescriptionProps, 'medication'>) {
  const { medication_names, strengths_array, strength_units } = medication;
  const dispatch = useAppDispatch();
  // A unit that the table lacks, such as "IU", stays on offer after another one was tried.
  const [units] = useState(() => [...new Set([...strengthUnits.map(({ value }) => value), strength_units])]);
  // The scene runs the same check before saving, so a field marked here is also what makes Apply
  // refuse.
  const errors = strengthErrors(medication);
  const unitText = getStrengthUnits(strength_units);
  const strengthLabel = Meds.text('medication_description_strength_label');
  // With two or more names each row gets its ingredient as a heading, and its accessible label
  // carries the name too, since "Strength" alone would not tell the fields apart. A single
  // ingredient needs neither.
  const isMixture = medication_names.length > 1;

  // The index can serve as the key because rows are changed in place here, not added, removed or
  // reordered. A missing strength is shown as an empty field.
  return strengths_array.map((strength, index) => (
    <View key={index}>
      {isMixture && (
        <Text medium fontWeight="500" style={styles.ingredient}>
          {medication_names[index]}
        </Text>
      )}
      <View style={styles.row}>
        <NumberField
          grayBackground
          label={strengthLabel}
          aria-label={isMixture ? `${strengthLabel}: ${medication_names[index]}` : strengthLabel}
          number={strength ?? ''}
          errorText={errors[index] && Meds.text('medication_description_strength_error')}
          onChangeNumber={(amount) => dispatch(editTemporaryMedicationStrength(index, amount))}
          style={styles.half}
        />
        {index === 0 ? (
          <FloatingInput
            picker
            label={Meds.text('medication_description_strength_units_picker_header')}
            value={unitText}
            pickerItems={units.map((unit) => ({ id: unit, text: getStrengthUnits(unit) }))}
            pickerSelectedId={strength_units}
            pickerOnItemPress={(unit: string) => dispatch(editTemporaryMedicationStrengthUnits(unit))}
            style={styles.half}
          />
        ) : (
          <View style={styles.half}>
            <Text style={styles.unit}>{unitText}</Text>
          </View>
        )}
      </View>
    </View>
  ));
}

const { paddings } = designConstants;

/**
 * Both columns use `half`, so they share the width equally and the plain unit text of later rows
 * lines up under the picker of the first.
 */
const styles = StyleSheet.create({
  ingredient: { marginBottom: paddings.paddingBetweenElementsSmall },
  row: { flexDirection: 'row', gap: paddings.paddingBetweenElementsMedium },
  half: { flex: 1 },
  unit: { marginTop: 25, marginLeft: paddings.textFieldHorizontalPadding },
});
