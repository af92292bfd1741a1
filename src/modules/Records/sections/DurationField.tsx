/*
 * Edits a length of time that is held in seconds, by way of a number and a unit. What is typed is
 * turned into seconds and dispatched, and the text shown is worked out again from the `seconds`
 * and `unit` props. The typed number is also kept here, so that a unit chosen afterwards can be
 * applied to it.
 */
import { useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { FieldPair, FloatingInput, NumberField } from '@/shared/components';
import { durationText, secondsIn } from '../duration';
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
  // Who types "2" and then chooses "Hours" means two hours. A stored length is only shown in another unit.
  const [typed, setTyped] = useState<number>();
  // Rounds to whole seconds, so a fraction of a second is lost on the way to the store.
  const store = (length: number, inUnit: DurationUnit) =>
    dispatch(setDuration(Math.round(length * secondsIn[inUnit])));
  return (
    <FieldPair>
      <NumberField
        unit={unit}
        grayBackground
        label={Records.text('timing_section_duration_label')}
        number={durationText(seconds, unit)}
        onChangeNumber={(number) => {
          setTyped(Number(number));
          store(Number(number), unit);
        }}
      />
      <FloatingInput
        grayBackground
        picker
        label={Records.text('timing_section_duration_units_label')}
        value={Records.text(`timing_section_duration_${unit}`)}
        pickerItems={units.map((id) => ({ id, text: Records.text(`timing_section_duration_${id}`) }))}
        pickerSelectedId={unit}
        pickerOnItemPress={(id) => {
          const chosen = id as DurationUnit;
          dispatch(setDurationUnits(chosen));
          // With 2 typed under Minutes, 120 seconds are stored, and choosing Hours then makes them
          // 7200. If nothing was typed since this field mounted, the seconds stay as they are.
          if (typed !== undefined) store(typed, chosen);
        }}
      />
    </FieldPair>
  );
}
