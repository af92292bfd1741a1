/*
 * Shows the timing criteria: a comparison for the duration, another for the start time, and check
 * boxes for the types of pain. Each comparison is a drop-down list in a sentence, and its input
 * appears below it once something other than "all" is chosen. The values come from the current
 * criteria, and each change is dispatched at once. A time of day travels as milliseconds since
 * midnight and is turned into a date only for the picker.
 */
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { PainType } from '@/modules/Records/model';
import {
  FloatingInput,
  SectionBody,
  type SectionBodyProps,
  SquareCheckButton,
  Text,
} from '@/shared/components';
import { checkTypeOfPain, setDurationMode, setTime, setTimeMode } from '../actions';
import { Filter } from '../texts';
import { ChoiceInSentence } from './ChoiceInSentence';
import { DurationCriterion } from './DurationCriterion';

/**
 * The id "all" stands for no comparison and hides the input. Each id is also the end of a text
 * key, so a new one needs its text.
 */
const comparisons = ['all', '=', '<', '>'] as const;

const painTypes = [
  ['Constant', 'filter_timing_section_type_constant'],
  ['Intermittent', 'filter_timing_section_type_intermittent'],
  ['Breakthrough', 'filter_timing_section_type_breakthrough'],
] as const satisfies readonly (readonly [PainType, string])[];

/** How long the pain lasted, at what time of day it began, and of what kind it was. */
export function FilterTimingSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(({ filter }) => filter.current);
  const items = comparisons.map((id) => ({ id, text: Filter.text(`filter_timing_section_criteria_${id}`) }));
  // An unset time shows the present one, but showing it stores nothing; setTime is dispatched on a
  // pick. The check is for undefined because 0 is a valid time, midnight. A pick of 14:30 is
  // stored as (14 × 60 + 30) × 60,000 = 52,200,000, without its seconds.
  return (
    <SectionBody expanded={expanded}>
      <ChoiceInSentence
        before={Filter.text('filter_timing_section_duration_header')}
        items={items}
        selected={criteria.duration_mode}
        onSelect={(mode) => dispatch(setDurationMode(mode))}
      />
      {criteria.duration_mode !== 'all' && (
        <DurationCriterion seconds={criteria.duration} unit={criteria.duration_units ?? 'Minutes'} />
      )}
      <ChoiceInSentence
        before={Filter.text('filter_timing_section_start_time_header')}
        items={items}
        selected={criteria.time_mode}
        onSelect={(mode) => dispatch(setTimeMode(mode))}
      />
      {criteria.time_mode !== 'all' && (
        <FloatingInput
          grayBackground
          datePicker
          datePickerMode="time"
          label={Filter.text('filter_timing_section_start_time_input_label')}
          value={criteria.time === undefined ? dayjs() : momentAt(criteria.time)}
          onDateChange={(_text, date) =>
            dispatch(setTime((date.getHours() * 60 + date.getMinutes()) * 60_000))
          }
        />
      )}
      <Text style={styles.heading}>{Filter.text('filter_timing_section_type_header')}</Text>
      {painTypes.map(([type, text]) => (
        <SquareCheckButton
          key={type}
          checkbox
          label={Filter.text(text)}
          checked={criteria.type_of_pain.includes(type)}
          onPress={() => dispatch(checkTypeOfPain(type))}
        />
      ))}
    </SectionBody>
  );
}

/** A time of day on a day that has all its hours: today the clock may be put forward. */
function momentAt(timeOfDay: number) {
  // The Date constructor carries surplus milliseconds over into hours and minutes: 52,200,000
  // gives 14:30 local time, which the picker's getHours and getMinutes read back unchanged.
  return dayjs(new Date(2024, 0, 1, 0, 0, 0, timeOfDay));
}

const styles = StyleSheet.create({ heading: { marginVertical: 10 } });
