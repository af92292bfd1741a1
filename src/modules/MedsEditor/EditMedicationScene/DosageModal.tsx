/*
 * Lets the user enter one dosage, an amount with its schedule, in a modal. The amount lives in
 * state here, while FrequencySelector keeps the schedule and is asked for it through a ref on
 * saving. Nothing reaches the caller before save has checked both parts; then onDone gets the
 * dosage and onClose follows. Closing goes through a question that can lead to the same save.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shortestDecimal, tidyAmount } from '@/core/decimals';
import { designConstants } from '@/core/designConstants';
import type { FrequencyInfo } from '@/core/frequency';
import { formLabel } from '@/modules/Meds/formLabel';
import type { Dosage } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { findDosageUnit } from '@/modules/Meds/units';
import {
  Content,
  FrequencySelector,
  type FrequencySelectorHandle,
  Icon,
  ModalWrapper,
  NumberField,
  Text,
  TextButton,
  useThemeContext,
} from '@/shared/components';
import { askToSave } from '../parts/questions';
import { toStoredSchedule } from './dosages';

/**
 * Kept outside the component, so the selector gets the same object at each render.
 */
const required = { days_of_week: true, repeat_every: true };

function startingSchedule(dosage?: Dosage): FrequencyInfo {
  const stored = dosage?.frequency_info;
  // The defaults stand after the spread and fill in only what is null or undefined. A new dosage
  // starts as { frequency: 'daily', repeat_every: 1 }; a stored interval of 3 stays 3.
  return { ...stored, frequency: stored?.frequency ?? 'daily', repeat_every: stored?.repeat_every ?? 1 };
}

interface Props {
  readonly isVisible: boolean;
  /** The one to start from; without it the dosage is a new one. */
  readonly dosage?: Dosage;
  /**
   * An unknown unit is allowed: the icon and the name of the form are then left out beside the
   * amount.
   */
  readonly unit: string;
  readonly onDone: (dosage: Dosage) => void;
  readonly onClose: () => void;
}

/** Holds an amount and its schedule until the user is done with them. */
export function DosageModal({ isVisible, dosage, unit, onDone, onClose }: Props) {
  const { colors } = useThemeContext();
  const selector = useRef<FrequencySelectorHandle>(null);
  // Both this and the amount are read from the dosage on mounting only. Another dosage passed
  // later doesn't replace them, so the caller has to mount the modal anew for it.
  const [schedule] = useState(() => startingSchedule(dosage));
  const [value, setValue] = useState(tidyAmount(dosage?.value));
  const [savingAttempted, setSavingAttempted] = useState(false);
  // Derived at each render from the text in the field. This form is what gets stored, while the
  // field keeps what the user typed.
  const amount = shortestDecimal(value);
  const hasAmount = amount !== null && amount !== '0';
  const form = findDosageUnit(unit);
  const title = Meds.text(`medication_instructions_${dosage ? 'edit' : 'add'}_dosage_modal_header`);

  const save = () => {
    // Comes before the check, so that a refused save turns on the error texts of the amount and
    // the selector.
    setSavingAttempted(true);
    // The visibility check stops a press that arrives once the modal is rendered as closed, such
    // as a second tap on Done, from handing the dosage over twice. A selector that isn't mounted
    // counts as incorrect input.
    if (!isVisible || !hasAmount || !selector.current?.isInputCorrect()) return;
    const frequency_info = toStoredSchedule(selector.current.provideData(), dosage?.frequency_info);
    // The spread keeps the other members of an edited dosage; for a new one it adds nothing.
    onDone({ ...dosage, value: amount, frequency_info });
    onClose();
  };
  // Discarding closes without a call to onDone. Saving runs the same checks as the Done button, so
  // with a wrong amount the modal stays open and shows the error. After any other answer the user
  // simply goes on editing.
  const close = async () => {
    const answer = await askToSave('medication_instructions_close_dosage_modal_confirmation_popup');
    if (answer === 'discard') onClose();
    if (answer === 'save') save();
  };
  // Until then a "0" may be the beginning of "0.5".
  const isWrong = savingAttempted && !hasAmount;
  return (
    <ModalWrapper isVisible={isVisible} label={title} closeModal={() => void close()}>
      <View style={styles.header}>
        <Text role="heading" large fontWeight="500" style={styles.half}>
          {title}
        </Text>
        <TextButton
          lightGreen
          text={Meds.text('medication_instructions_done_button_dosage_modal_text')}
          tag="medication_instructions_done"
          onPress={save}
          style={styles.button}
        />
      </View>
      <Content contentContainerStyle={styles.body}>
        <View style={styles.row}>
          <NumberField
            grayBackground
            label={Meds.text('medication_instructions_add_dosage_modal_dosage_number_label')}
            number={value}
            errorText={isWrong && Meds.text('medication_instructions_add_dosage_modal_dosage_number_error')}
            onChangeNumber={setValue}
            style={styles.half}
          />
          {form && (
            <View style={styles.form}>
              <Icon type="BRVIcon" name={form.icon_code} size={24} color={colors.buttonBlue} />
              <Text medium style={styles.half}>
                {formLabel(form, '_plural')}
              </Text>
            </View>
          )}
        </View>
        <FrequencySelector
          ref={selector}
          grayBackground
          injectedState={schedule}
          validation={required}
          showValidationErrors={savingAttempted}
        />
      </Content>
      <TextButton
        gray
        text={Meds.text('medication_instructions_close_dosage_modal_footer_text')}
        onPress={() => void close()}
        style={[styles.button, styles.footer, { borderColor: colors.cardLightBorder }]}
      />
    </ModalWrapper>
  );
}

const { paddings, heights } = designConstants;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: paddings.edgePadding,
    paddingVertical: 8,
  },
  button: { minHeight: heights.touchableMinHeight, paddingHorizontal: paddings.edgePadding },
  footer: { borderTopWidth: 1, borderRadius: 0 },
  body: { paddingHorizontal: paddings.edgePadding },
  row: { flexDirection: 'row', gap: paddings.paddingBetweenElementsLarge },
  half: { flex: 1 },
  form: { flex: 1, height: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
