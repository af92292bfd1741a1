/*
 * Edits a length of time as a number and a unit, while the store keeps it in seconds. Typing
 * stores the converted number at once; picking a unit stores the unit and converts the last typed
 * number again. The number shown is derived from the stored seconds and the unit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { secondsIn } from '@/modules/Records/duration';
import type { DurationUnit } from '@/modules/Records/model';
import { FloatingInput, NumberField } from '@/shared/components';
import { setDuration, setDurationUnits } from '../actions';
import { Filter } from '../texts';

interface Props {
  readonly seconds: number;
  readonly unit: DurationUnit;
}

/** The length of pain that records are compared with. */
export function DurationCriterion({ seconds, unit }: Props) {
  const dispatch = useAppDispatch();
  // As in an entry, a typed number counts in the unit that is chosen after it.
  const [typed, setTyped] = useState<number>();
  // Whole seconds are stored: 0.33 minutes is 19.8 seconds and becomes 20.
  const store = (length: number, inUnit: DurationUnit) =>
    dispatch(setDuration(Math.round(length * secondsIn[inUnit])));
  const unitText = (id: DurationUnit) => Filter.text(`filter_timing_section_duration_${id}`);
  return (
    <View style={styles.row}>
      <NumberField
        unit={unit}
        grayBackground
        label={Filter.text('filter_timing_section_duration_input_label')}
        number={formatDuration(seconds, unit)}
        onChangeNumber={(number) => {
          setTyped(Number(number));
          store(Number(number), unit);
        }}
        style={styles.field}
      />
      <FloatingInput
        grayBackground
        picker
        label={Filter.text('filter_timing_section_duration_units_label')}
        value={unitText(unit)}
        pickerItems={(Object.keys(secondsIn) as DurationUnit[]).map((id) => ({ id, text: unitText(id) }))}
        pickerSelectedId={unit}
        pickerOnItemPress={(id: DurationUnit) => {
          dispatch(setDurationUnits(id));
          // Without a typed number the stored length stays and is merely shown in the new unit:
          // 5400 seconds turn from 90 minutes into 1.50 hours. The test is against undefined
          // because a typed 0 counts too.
          if (typed !== undefined) store(typed, id);
        }}
        style={styles.field}
      />
    </View>
  );
}

/** A whole number, or one with two decimals; empty for none. */
function formatDuration(seconds: number, unit: DurationUnit): string {
  // Multiplying by 100 before rounding keeps two decimals: 100 seconds are 1.67 minutes. A length
  // too short for them, such as 10 seconds in hours, rounds to 0 and leaves the field empty.
  const value = Math.round((seconds * 100) / secondsIn[unit]) / 100;
  return value === 0 ? '' : value.toFixed(Number.isInteger(value) ? 0 : 2);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  field: { flexGrow: 1, flexBasis: 150 },
});
