import { useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { FieldPair, FloatingInput } from '@/shared/components';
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
    <FieldPair>
      <FloatingInput
        grayBackground
        label={Records.text('timing_section_duration_label')}
        keyboardType="numeric"
        value={isTyped ? typed.text : durationText(seconds, unit)}
        onChangeText={type}
      />
      <FloatingInput
        grayBackground
        picker
        label={Records.text('timing_section_duration_units_label')}
        value={Records.text(`timing_section_duration_${unit}`)}
        pickerItems={units.map((id) => ({ id, text: Records.text(`timing_section_duration_${id}`) }))}
        pickerSelectedId={unit}
        pickerOnItemPress={(id) => dispatch(setDurationUnits(id as DurationUnit))}
      />
    </FieldPair>
  );
}
