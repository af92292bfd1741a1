/*
 * Shows one form of a medication as a checkbox row with its dosage and its effect. The answers are
 * not kept here: they arrive in `taken`, and ticks, amounts and effects are dispatched together
 * with the variant they belong to. The dosage part holds just a counter, with which it replaces
 * its number field after a usual dose is picked.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { tidyAmount } from '@/core/decimals';
import { withDecimalMark } from '@/core/numbers';
import { useAppDispatch } from '@/core/store/hooks';
import { type MedicationForm, medicationLabels } from '@/modules/Fields/medicationForms';
import type { FactorMedication } from '@/modules/Fields/model';
import { formLabel } from '@/modules/Meds/formLabel';
import { defaultDosageUnit, findDosageUnit } from '@/modules/Meds/units';
import { Button, ListSectionItem, NumberField, Text } from '@/shared/components';
import { changeDosage, changeMedicationType, checkMedication, checkNoMedications } from '../editing';
import type { RecordMedication } from '../model';
import { Records } from '../texts';
import { EffectChoice } from './EffectChoice';

/**
 * `key` is left out because React keeps it for itself and does not pass it on to the component.
 */
interface Props extends Omit<MedicationForm, 'key'> {
  /** What the record says about it; absent when it wasn't taken. */
  readonly taken?: RecordMedication;
  readonly noneTaken: boolean;
}

export const MedicationItem = memo(function MedicationItem({ taken, noneTaken, ...medication }: Props) {
  // A change of language alters none of the props, so `memo` would leave the row with its old
  // texts without this.
  useRedrawOnLanguageChange();
  const dispatch = useAppDispatch();
  const { variant } = medication;
  // A variant with empty or absent units gets the default unit. If no unit is found, the number
  // field is drawn without one.
  const form = findDosageUnit(variant.units || defaultDosageUnit);

  const press = () => {
    // Should a press arrive while "none taken" is declared, the declaration goes first, so that it
    // does not stand beside a ticked medication.
    if (noneTaken) dispatch(checkNoMedications(false));
    // The action carries no wanted state: the same press ticks a medication and unticks it again.
    dispatch(checkMedication(variant));
  };
  const labels = medicationLabels(medication);
  // Until the record says otherwise, the dosage is empty and the effect is 'alleviating'.
  return (
    <ListSectionItem {...labels} checkbox checked={taken !== undefined} disabled={noneTaken} onPress={press}>
      <Dosage
        name={labels.label}
        variant={variant}
        dosage={taken?.dosage ?? ''}
        unit={form && formLabel(form, '_plural')}
      />
      <EffectChoice
        subject={labels.label}
        question={Records.text('medications_section_type_header')}
        effects={[
          { effect: 'alleviating', text: Records.text('medications_section_alleviating_button') },
          { effect: 'ineffective', text: Records.text('medications_section_ineffective_button') },
          { effect: 'aggravating', text: Records.text('medications_section_aggravating_button') },
        ]}
        selected={taken?.typeOfMedication ?? 'alleviating'}
        onSelect={(effect) => dispatch(changeMedicationType(variant, effect))}
      />
    </ListSectionItem>
  );
});

interface DosageProps {
  readonly name: string;
  readonly variant: FactorMedication;
  readonly dosage: string;
  readonly unit?: string;
}

function Dosage({ name, variant, dosage, unit }: DosageProps) {
  const dispatch = useAppDispatch();
  // The visible label is the same in each medication's row, so the accessible one adds the name to
  // tell the fields apart.
  const label = Records.text('medications_section_dosage_label');
  // Amounts are tidied before they enter the set, so two that come out as the same text share one
  // button. The texts also serve as keys below and must therefore differ. Amounts that come out
  // empty are dropped.
  const usual = [...new Set(variant.dosages.map(tidyAmount).filter(Boolean))];
  // Counts the picked usual doses and is the key of the number field.
  const [picks, setPicks] = useState(0);
  const setDosage = (amount: string) => dispatch(changeDosage(variant, amount, false));
  // The new key makes React mount a fresh field, which starts from the stored amount and not from
  // text typed before. Typing calls `setDosage` alone: a new key there would replace the field
  // under the user's fingers.
  const pick = (amount: string) => {
    setDosage(amount);
    setPicks(picks + 1);
  };
  return (
    <>
      <NumberField
        key={picks}
        label={label}
        aria-label={`${label}: ${name}`}
        number={tidyAmount(dosage)}
        onChangeNumber={setDosage}
        customInjectedElement={
          unit ? (
            <Text textSecondary style={styles.unit}>
              {unit}
            </Text>
          ) : null
        }
      />
      {usual.length > 0 && (
        <>
          <Text small textSecondary>
            {Records.text('medications_section_dosage_helper_label')}
          </Text>
          <View style={styles.usual}>
            {usual.map((value) => (
              <Button
                key={value}
                outlined
                text={withDecimalMark(value)}
                onPress={() => pick(value)}
                style={styles.usualDose}
              />
            ))}
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unit: { position: 'absolute', right: 12, bottom: 14, pointerEvents: 'none' },
  usual: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 8 },
  usualDose: { minWidth: 56, minHeight: 48 },
});
