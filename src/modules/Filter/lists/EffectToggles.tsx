import { StyleSheet, View } from 'react-native';
import type { EffectType } from '@/modules/Records/model';
import { EffectButton } from '@/modules/Records/sections/EffectChoice';
import { Records } from '@/modules/Records/texts';

interface Props {
  /** What a screen reader calls the group: the thing that had the effect. */
  readonly label: string;
  readonly effects: readonly EffectType[];
  readonly chosen: readonly EffectType[];
  readonly onPress: (effect: EffectType) => void;
}

/** Unlike in a record, several effects can be chosen at once. */
export function EffectToggles({ label, effects, chosen, onPress }: Props) {
  return (
    <View role="group" aria-label={label} style={styles.row}>
      {effects.map((effect) => (
        <EffectButton
          key={effect}
          role="checkbox"
          effect={effect}
          text={Records.text(`medications_section_${effect}_button`)}
          isSelected={chosen.includes(effect)}
          onPress={() => onPress(effect)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
