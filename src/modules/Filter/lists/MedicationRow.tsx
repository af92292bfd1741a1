/*
 * Renders a medication as a checkbox row whose tick follows from its chosen effects, with toggles
 * for those effects underneath. It keeps no state: both kinds of press go to the same `onPress`,
 * and the caller hands back the new `chosen`.
 */
import { StyleSheet } from 'react-native';
import type { medicationLabels } from '@/modules/Fields/medicationForms';
import type { EffectType } from '@/modules/Records/model';
import { Records } from '@/modules/Records/texts';
import { ListSectionItem, Text } from '@/shared/components';
import { EffectToggles } from './EffectToggles';
import { medicationEffects } from './listedValues';

interface Props {
  readonly labels: ReturnType<typeof medicationLabels>;
  /**
   * An empty list means that the medication is not ticked.
   */
  readonly chosen: readonly EffectType[];
  /** Without an effect, the press was on the medication itself. */
  readonly onPress: (effect?: EffectType) => void;
}

/** A medication to tick, and under it the effects that count. */
export function MedicationRow({ labels, chosen, onPress }: Props) {
  return (
    <ListSectionItem {...labels} checkbox checked={chosen.length > 0} onPress={onPress}>
      <Text small textSecondary style={styles.question}>
        {Records.text('medications_section_type_header')}
      </Text>
      <EffectToggles label={labels.label} effects={medicationEffects} chosen={chosen} onPress={onPress} />
    </ListSectionItem>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 8 } });
