/*
 * Lets the user type a strength of their own for a medication and puts it on that medication's
 * list in the store. What is typed stays in local state: an amount for each ingredient by index,
 * the places marked unclear, and one shared unit. Pressing the button adds it, and so does the
 * callback given to useTypedText, which can instead refuse with a reason for onRefused. Either way
 * addDosage joins the amounts into one strength, adds or selects it, and empties the form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch } from '@/core/store/hooks';
import { useTypedText } from '@/core/typedTexts';
import { addMedicationStrength, selectMedicationStrength } from '@/modules/IntroState/actions';
import type { IntroMedication } from '@/modules/IntroState/model';
import { Meds } from '@/modules/Meds/texts';
import { defaultStrengthUnit, getStrengthUnits } from '@/modules/Meds/units';
import { ingredientsOf } from '@/modules/MedsEditor/ingredients';
import {
  Button,
  Icon,
  LiveRegion,
  ModalPicker,
  NumberField,
  Text,
  Toast,
  useThemeContext,
} from '@/shared/components';

interface TypedStrength {
  /** By the place of the ingredient. */
  readonly amounts: Readonly<Record<number, string>>;
  /** The places where something stands that is no number. */
  readonly unclear: readonly number[];
  /** One unit serves all ingredients. */
  readonly unit: string;
}

/**
 * Serves as the first state and as the state after an addition, so the unit goes back to the
 * default together with the amounts.
 */
const noTypedStrength: TypedStrength = { amounts: {}, unclear: [], unit: defaultStrengthUnit };

interface Props {
  readonly medication: IntroMedication;
  /** Told why the wizard can't go on without a change to what was typed. */
  readonly onRefused: (reason: string) => void;
}

/** Adds a strength that isn't on offer: an amount for each ingredient, and their unit. */
export function OwnStrength({ medication, onRefused }: Props) {
  const [typed, setTyped] = useState(noTypedStrength);
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const names = ingredientsOf(medication);
  // Gives one string for each ingredient, in the order of names. Places not yet typed in are
  // absent from typed.amounts and become '': with two ingredients and just the second typed as
  // 325, this is ['', '325'].
  const amounts = names.map((_, index) => typed.amounts[index] ?? '');
  // An empty string is falsy, so one missing amount keeps the button disabled and makes the typed
  // text refusable. The text '0' counts as filled, since it isn't empty.
  const isFilled = amounts.every(Boolean);
  // New fields after each addition: the old ones would go on showing what was typed.
  const [additions, setAdditions] = useState(0);

  // Takes the index out of the unclear places before it may be put back, so a place stands there
  // once at the most, and a corrected field clears its own mark without touching those of the
  // others.
  const edit = (index: number, amount: string, isUnclear: boolean) => {
    const unclear = typed.unclear.filter((place) => place !== index);
    setTyped({
      ...typed,
      amounts: { ...typed.amounts, [index]: amount },
      unclear: isUnclear ? [...unclear, index] : unclear,
    });
  };
  const addDosage = () => {
    // The amounts are joined in the order of the ingredients: 5 and 325 give '5/325', while a
    // single ingredient gives plain '200'. It starts out selected, because whoever types a
    // strength means to use it.
    const own = { strength: amounts.join('/'), strength_units: typed.unit, selected: true };
    // Amount and unit must both be the same text. A '200' in another unit than the listed '200' is
    // a new strength.
    const listed = medication.added_strengths.find(
      ({ strength, strength_units }) => strength === own.strength && strength_units === own.strength_units,
    );
    if (listed) {
      Toast.show({ text: Meds.text('medication_collapsible_form_dosage_unit_strength_already_exists') });
      // The chips dispatch this same action whether a strength is chosen or not, so it is held
      // back here when the strength is chosen already; otherwise the user's choice could be
      // undone.
      if (!listed.selected) dispatch(selectMedicationStrength(medication.id, listed.id));
    } else {
      dispatch(addMedicationStrength(medication.id, own));
    }
    setTyped(noTypedStrength);
    // The count is part of the key of each row. Going from 0 to 1 turns the key '0-0' into '1-0',
    // so React drops the old row and mounts a new one with an empty field.
    setAdditions(additions + 1);
  };
  // Holds either the message or false. The live region shows it at once, and the refusal below
  // prefers it to the general error about a missing strength.
  const unclearError = typed.unclear.length > 0 && SharedStrings.text('number_field_unclear_error');
  // Unclear places count as typed text too, since such a field may have no amount to show for it.
  // The callback adds a complete strength as the button would; an incomplete one stays in the form
  // and its reason goes to onRefused. The result tells whether the text was taken over.
  useTypedText(Boolean(unclearError) || amounts.some(Boolean), () => {
    if (isFilled) addDosage();
    else onRefused(unclearError || Meds.text('medication_description_strength_error'));
    return isFilled;
  });
  return (
    <View>
      <Text medium white style={styles.title}>
        {Meds.text('medication_collapsible_form_dose_title')}
      </Text>
      {names.map((name, index) => (
        <View key={`${additions}-${index}`}>
          {names.length > 1 && (
            <Text medium white fontWeight="500" style={styles.line}>
              {name}
            </Text>
          )}
          <View style={styles.row}>
            <NumberField
              noLabel
              silent
              grayBackground
              label={names.length > 1 ? name : Meds.text('medication_description_strength_label')}
              number={amounts[index] ?? ''}
              onChangeNumber={(amount, isUnclear) => edit(index, amount, isUnclear)}
              style={[styles.half, styles.amount]}
              inputStyle={styles.input}
            />
            {index === 0 ? (
              <UnitChoice
                medication={medication}
                unit={typed.unit}
                onChange={(unit) => setTyped({ ...typed, unit })}
              />
            ) : (
              <View style={[styles.half, styles.unit]}>
                <Text white>{getStrengthUnits(typed.unit)}</Text>
              </View>
            )}
          </View>
        </View>
      ))}
      <LiveRegion>
        {unclearError && (
          <Text small white style={styles.line}>
            {unclearError}
          </Text>
        )}
      </LiveRegion>
      <Button
        primary={isFilled}
        outlined={!isFilled}
        disabled={!isFilled}
        text={Meds.text('medication_collapsible_form_add_strength_button')}
        textColor={isFilled ? undefined : colors.skyBlue}
        onPress={isFilled ? addDosage : undefined}
        style={[styles.add, !isFilled && { borderColor: colors.skyBlue }]}
      />
    </View>
  );
}

interface UnitProps {
  readonly medication: IntroMedication;
  readonly unit: string;
  readonly onChange: (unit: string) => void;
}

/**
 * Keeps no unit itself: the choice goes up through onChange and comes back as unit. That way the
 * plain unit labels beside the second and later ingredients change along with it.
 */
function UnitChoice({ medication, unit, onChange }: UnitProps) {
  const { colors } = useThemeContext();
  return (
    <ModalPicker
      headerText={Meds.text('medication_collapsible_form_strength_units_modal_picker_header')}
      cancelButtonText={Meds.text('medication_collapsible_form_strength_units_modal_picker_close_button')}
      selectedId={unit}
      onSelect={(selected) => onChange(String(selected))}
      customPickerElement={
        <View style={[styles.unit, styles.underlined, { borderColor: colors.white }]}>
          <Text white>{getStrengthUnits(unit)}</Text>
          <Icon type="MaterialIcons" name="expand-more" color={colors.white} />
        </View>
      }
      style={styles.half}
    >
      {medication.strength_units_in_order.map(({ value }) => (
        <Text key={value} id={value}>
          {getStrengthUnits(value)}
        </Text>
      ))}
    </ModalPicker>
  );
}

const { heights, paddings } = designConstants;
/** The field's frame takes some of its own. */
const fieldHeight = heights.touchableMinHeight + 6;

const styles = StyleSheet.create({
  title: { marginVertical: paddings.textFieldVerticalPadding },
  line: { marginBottom: paddings.paddingBetweenElementsSmall },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: paddings.paddingBetweenElementsMedium },
  half: { flex: 1, maxWidth: 120 },
  // The field keeps a line free for its error, but red can't be read on the blue card.
  amount: { marginBottom: -12 },
  input: { minHeight: heights.touchableMinHeight, paddingTop: 4 },
  unit: {
    height: fieldHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  underlined: { borderBottomWidth: 1 },
  add: { alignSelf: 'flex-end', minWidth: 96, minHeight: 40 },
});
