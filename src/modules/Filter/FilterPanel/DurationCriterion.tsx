import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { readDuration, secondsIn, withDecimalMark } from '@/modules/Records/duration';
import type { DurationUnit } from '@/modules/Records/model';
import { FloatingInput } from '@/shared/components';
import { setDuration, setDurationUnits } from '../actions';
import { Filter } from '../texts';

interface Props {
  readonly seconds: number;
  readonly unit: DurationUnit;
}

/** The length of pain that records are compared with. */
export function DurationCriterion({ seconds, unit }: Props) {
  const dispatch = useAppDispatch();
  // Only while the field has the focus. A new object per edit forces a render, which undoes a refused edit.
  const [typed, setTyped] = useState<{ readonly text?: string }>({});
  const unitText = (id: DurationUnit) => Filter.text(`filter_timing_section_duration_${id}`);

  const onDurationChange = (text: string) => {
    const read = readDuration(text, unit);
    setTyped(read === undefined ? {} : { text });
    if (read !== undefined) dispatch(setDuration(read));
  };
  const onDurationUnitsChange = (id: DurationUnit) => {
    setTyped({});
    dispatch(setDurationUnits(id));
  };
  return (
    <View style={styles.row}>
      <FloatingInput
        grayBackground
        keyboardType="numeric"
        label={Filter.text('filter_timing_section_duration_input_label')}
        value={typed.text ?? formatDuration(seconds, unit)}
        onChangeText={onDurationChange}
        onBlur={() => setTyped({})}
        style={styles.field}
      />
      <FloatingInput
        grayBackground
        picker
        label={Filter.text('filter_timing_section_duration_units_label')}
        value={unitText(unit)}
        pickerItems={(Object.keys(secondsIn) as DurationUnit[]).map((id) => ({ id, text: unitText(id) }))}
        pickerSelectedId={unit}
        pickerOnItemPress={onDurationUnitsChange}
        style={styles.field}
      />
    </View>
  );
}

/** A whole number, or one with two decimals; empty for none. */
function formatDuration(seconds: number, unit: DurationUnit): string {
  const value = Math.round((seconds * 100) / secondsIn[unit]) / 100;
  return value === 0 ? '' : withDecimalMark(value.toFixed(Number.isInteger(value) ? 0 : 2));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  field: { flexGrow: 1, flexBasis: 150 },
});
