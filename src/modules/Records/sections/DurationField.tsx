import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { FloatingInput } from '@/shared/components';
import { durationText, readDuration } from '../duration';
import { setDuration, setDurationUnits } from '../editing';
import type { DurationUnit } from '../model';
import { Records } from '../texts';

interface Props {
  readonly seconds: number;
  readonly unit: DurationUnit;
}

const units = ['Seconds', 'Minutes', 'Hours'] as const satisfies readonly DurationUnit[];

/** A length of time in the unit of the user's choice. */
export function DurationField({ seconds, unit }: Props) {
  const dispatch = useAppDispatch();
  // A new object per edit forces a render, which replaces rejected text with the stored duration.
  const [typed, setTyped] = useState({ text: '' });
  const isTyped = typed.text !== '' && readDuration(typed.text, unit) === seconds;

  const type = (text: string) => {
    const read = readDuration(text, unit);
    setTyped({ text: read === undefined ? '' : text });
    if (read !== undefined) dispatch(setDuration(read));
  };
  return (
    <View style={styles.row}>
      <FloatingInput
        grayBackground
        label={Records.text('timing_section_duration_label')}
        keyboardType="numeric"
        value={isTyped ? typed.text : durationText(seconds, unit)}
        onChangeText={type}
        style={styles.half}
      />
      <FloatingInput
        grayBackground
        picker
        label={Records.text('timing_section_duration_units_label')}
        value={Records.text(`timing_section_duration_${unit}`)}
        pickerItems={units.map((id) => ({ id, text: Records.text(`timing_section_duration_${id}`) }))}
        pickerSelectedId={unit}
        pickerOnItemPress={(id) => dispatch(setDurationUnits(id as DurationUnit))}
        style={styles.half}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // On the narrowest phones the two fields stand one below the other.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  half: { flexGrow: 1, flexBasis: 150 },
});
