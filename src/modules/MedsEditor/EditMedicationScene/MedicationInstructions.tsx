/*
 * Edits the period, the way of taking, the dosages and the special instructions of a medication.
 * Values are read from the `medication` prop and changes are dispatched to the buffer, except that
 * a day which would put the end before the start is refused with an alert. `Dosages` keeps local
 * state for its modal alone: which dosage is open, whether it is visible and how often it was
 * opened. A finished dosage goes from the modal to the buffer by its index in the list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch } from '@/core/store/hooks';
import { endsBeforeStart, isTaken, toStoredDay } from '@/modules/Meds/days';
import type { Dosage, EditedMedication } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { Alert, FloatingInput, ListSectionItem, SectionBody, SwitchSection, Text } from '@/shared/components';
import { EmptyList, ListHeading } from '../Lists/listParts';
import {
  editTemporaryMedicationAddDosage,
  editTemporaryMedicationDeleteDosage,
  editTemporaryMedicationEditDosage,
  editTemporaryMedicationEndDate,
  editTemporaryMedicationSpecialInstructions,
  editTemporaryMedicationStartDate,
  editTemporaryMedicationTakeAsValue,
} from '../medicationBuffer';
import { DayField, FormAction } from '../parts/fields';
import { ItemRow } from '../parts/ItemRow';
import { confirmDeletion } from '../parts/questions';
import { DosageModal } from './DosageModal';
import { amountLine, scheduleLine } from './dosages';

/**
 * `value` is what the buffer holds and is compared exactly, while `key` names the text to show. A
 * medication with another value, or none, has no box checked.
 */
const takeAsValues = [
  { value: 'needed', key: 'medication_instructions_take_as_value_needed' },
  { value: 'scheduled', key: 'medication_instructions_take_as_value_scheduled' },
  { value: 'scheduled & needed', key: 'medication_instructions_take_as_value_scheduled_and_needed' },
] as const;

interface Props {
  readonly medication: EditedMedication;
}

/** When the medication is taken, how, and how much of it. */
export function MedicationInstructions({ medication }: Props) {
  const dispatch = useAppDispatch();
  // The checkboxes work as a single choice: pressing one replaces the value, and pressing the
  // checked one sets it again without clearing it. Clearing the special instructions stores null,
  // which the field shows as empty text.
  return (
    <SectionBody>
      <Period medication={medication} />
      <ListHeading text={Meds.text('medication_instructions_take_as_header')} />
      {takeAsValues.map(({ value, key }) => (
        <ListSectionItem
          key={value}
          checkbox
          noIcon
          label={Meds.text(key)}
          checked={medication.take_as_value === value}
          onPress={() => dispatch(editTemporaryMedicationTakeAsValue(value))}
        />
      ))}
      <Dosages medication={medication} />
      <FloatingInput
        clearable
        label={Meds.text('medication_instructions_special_instructions_label')}
        value={medication.special_instructions ?? ''}
        onChangeText={(text) => dispatch(editTemporaryMedicationSpecialInstructions(text))}
        onClearPress={() => dispatch(editTemporaryMedicationSpecialInstructions(null))}
      />
    </SectionBody>
  );
}

function Period({ medication }: Props) {
  const dispatch = useAppDispatch();
  // Checks the period as it would be after the change, before anything is dispatched. With a start
  // on the 10th, moving the end to the 9th brings the alert and the buffer keeps its old end. Null
  // removes the day.
  const setDay = (field: 'start_date' | 'end_date', day: string | null) => {
    if (endsBeforeStart({ ...medication, [field]: day })) {
      Alert.alert('', Meds.text('medication_instructions_start_after_end_date_validation_failed_alert'));
    } else {
      dispatch(
        field === 'start_date' ? editTemporaryMedicationStartDate(day) : editTemporaryMedicationEndDate(day),
      );
    }
  };
  // The switch has no field of its own. Turning it off sets the end to today, turning it on
  // removes the end, and both pass through `setDay`. For a medication that starts next week,
  // turning it off therefore leads to the alert and stores no end.
  return (
    <>
      <SwitchSection
        text={Meds.text('medication_instructions_taking_medication_button_text')}
        switchValue={isTaken(medication)}
        onSwitchValueChange={(takes) => setDay('end_date', takes ? null : toStoredDay(Date.now()))}
      />
      <View style={styles.row}>
        {(['start_date', 'end_date'] as const).map((field) => (
          <DayField
            key={field}
            label={Meds.text(`medication_instructions_${field}_label`)}
            day={medication[field]}
            onChange={(day) => setDay(field, day)}
            style={styles.day}
          />
        ))}
      </View>
    </>
  );
}

function Dosages({ medication }: Props) {
  const dispatch = useAppDispatch();
  // A medication without a dosage list is treated like one with an empty list.
  const dosages = medication.dosage ?? [];
  // The modal keeps its content while it fades, and starts anew with each opening.
  const [modal, setModal] = useState({ isVisible: false, opening: 0, index: -1 });

  // Each opening raises `opening`, which is the modal's key, so React mounts a new modal without
  // the entries of the previous one. Closing changes only `isVisible`, so key and dosage stay the
  // same during the fade.
  const open = (index: number) => setModal({ isVisible: true, opening: modal.opening + 1, index });
  // Index -1 stands for a new dosage: `dosages[-1]` is undefined, so the modal gets none to start
  // from, and the result is added. From 0 on it replaces the dosage at that index.
  const store = (dosage: Dosage) =>
    dispatch(
      modal.index < 0
        ? editTemporaryMedicationAddDosage(dosage)
        : editTemporaryMedicationEditDosage(modal.index, dosage),
    );
  // The deletion waits for the user's answer and then uses the index of the row that was pressed.
  const remove = async (index: number) => {
    if (await confirmDeletion('medication_instructions_delete_dosage_confirmation_popup')) {
      dispatch(editTemporaryMedicationDeleteDosage(index));
    }
  };
  return (
    <>
      <ListHeading text={Meds.text('medication_instructions_dosages_header')} />
      {dosages.length === 0 && <EmptyList text={Meds.text('medication_instructions_no_dosages_text')} />}
      {dosages.map((dosage, index) => {
        // Both lines are needed twice, for the row's name and for its content. An empty part is
        // dropped from the name, so "3 tablets" without a schedule gets no trailing comma, while a
        // full one reads "3 tablets, 07:30, Every week, Monday".
        const amount = amountLine(dosage, medication.dosage_units);
        const schedule = scheduleLine(dosage);
        return (
          <ItemRow
            key={index}
            name={[amount, schedule].filter(Boolean).join(', ')}
            onEdit={() => open(index)}
            onDelete={() => void remove(index)}
          >
            <Text>{amount}</Text>
            {schedule !== '' && (
              <Text medium blue fontWeight="500">
                {schedule}
              </Text>
            )}
          </ItemRow>
        );
      })}
      <FormAction
        text={Meds.text('medication_instructions_add_dosage_button_text')}
        tag="medication_instructions_add_dosage"
        onPress={() => open(-1)}
      />
      <DosageModal
        key={modal.opening}
        isVisible={modal.isVisible}
        dosage={dosages[modal.index]}
        unit={medication.dosage_units}
        onDone={store}
        onClose={() => setModal({ ...modal, isVisible: false })}
      />
    </>
  );
}

/**
 * Two days at a basis of 145 need 290 plus the gap to share a line. With less width the second
 * wraps, and `flexGrow` stretches each over its own line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: designConstants.paddings.paddingBetweenElementsMedium,
  },
  // On the narrowest phones a date would run into its clear button: there the two stand one under the other.
  day: { flexGrow: 1, flexBasis: 145 },
});
