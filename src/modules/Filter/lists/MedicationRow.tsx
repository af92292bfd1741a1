import { StyleSheet } from 'react-native';
import { getMedicationNameAndBrand } from '@/modules/Fields/medicationDisplay';
import type { FactorMedication, FieldItem } from '@/modules/Fields/model';
import { defaultDosageUnit, findDosageUnit } from '@/modules/Meds/units';
import type { EffectType } from '@/modules/Records/model';
import { Records } from '@/modules/Records/texts';
import { ListSectionItem, Text } from '@/shared/components';
import { EffectToggles } from './EffectToggles';
import { medicationEffects } from './listedValues';

interface Props {
  readonly item: FieldItem;
  /** The one of the item's strengths that the row stands for. */
  readonly variant: FactorMedication;
  readonly chosen: readonly EffectType[];
  /** Without an effect, the press was on the medication itself. */
  readonly onPress: (effect?: EffectType) => void;
}

/** A medication to tick, and under it the effects that count. */
export function MedicationRow({ item, variant, chosen, onPress }: Props) {
  const { name, brand } = getMedicationNameAndBrand(item, variant);
  const form = findDosageUnit(variant.units || defaultDosageUnit);
  return (
    <ListSectionItem
      checkbox
      label={name}
      secondaryLabel={brand}
      brvicon={form?.icon_code}
      checked={chosen.length > 0}
      onPress={onPress}
    >
      <Text small textSecondary style={styles.question}>
        {Records.text('medications_section_type_header')}
      </Text>
      <EffectToggles label={name} effects={medicationEffects} chosen={chosen} onPress={onPress} />
    </ListSectionItem>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 8 } });
