/*
 * Shows the strengths of a medication as a wrapping row of checkboxes, those typed by the user
 * among them. It holds no state: a press dispatches the id of the medication and that of the
 * strength, and the chip's colours and its aria state follow from selected when the store changes.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { selectMedicationStrength } from '@/modules/IntroState/actions';
import type { IntroMedication } from '@/modules/IntroState/model';
import { formatStrength } from '@/modules/Meds/units';
import { Text, TouchableNative, useThemeContext } from '@/shared/components';

/** The strengths to choose from. Each chosen one becomes a medication of its own. */
export function StrengthChips({ medication }: { readonly medication: IntroMedication }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Without strengths there is no empty row to take up space. The return has to stay below the
  // hooks, since React needs the same hooks in the same order on each render.
  if (medication.added_strengths.length === 0) return null;
  return (
    <View style={styles.chips}>
      {medication.added_strengths.map(({ id, strength, strength_units, selected }) => (
        <TouchableNative
          key={id}
          role="checkbox"
          aria-checked={selected}
          onPress={() => dispatch(selectMedicationStrength(medication.id, id))}
          style={[
            styles.chip,
            { borderColor: colors.white, backgroundColor: selected ? colors.white : colors.buttonBlue },
          ]}
        >
          <Text medium black={selected} white={!selected}>
            {formatStrength(strength, strength_units)}
          </Text>
        </TouchableNative>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 40,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 20,
  },
});
