/*
 * Edits when the pain began, its kind and its length. The end is not read from the record but
 * worked out as start plus length, so the duration field and the end fields show the same stored
 * seconds. Values come in through `selectTiming`, and what is picked goes back as a setting or as
 * a correction, which the store may refuse for the end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { minuteOf } from '@/core/dates/clock';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { useClock } from '@/core/useClock';
import {
  SectionBody,
  type SectionBodyProps,
  SquareCheckButton,
  Text,
  Toast,
  useThemeContext,
} from '@/shared/components';
import { shownUnit } from '../duration';
import { correctDay, correctEnd, correctStart, setDurationType, setPainType } from '../editing';
import type { DurationType, PainType } from '../model';
import { Records } from '../texts';
import { DateTimeFields } from './DateTimeFields';
import { DurationField } from './DurationField';

/**
 * Each pair holds the stored value and the key of its text, in the order shown on the screen.
 */
const painTypes = [
  ['Constant', 'timing_section_type_constant'],
  ['Intermittent', 'timing_section_type_intermittent'],
  ['Breakthrough', 'timing_section_type_breakthrough'],
] as const satisfies readonly (readonly [PainType, string])[];

/**
 * The first of each pair is also the key under which `details` holds the fields that belong to it.
 */
const durationTypes = [
  ['duration', 'timing_section_duration_button'],
  ['end_date', 'timing_section_end_date_button'],
  ['all_day', 'timing_section_all_day_button'],
] as const satisfies readonly (readonly [DurationType, string])[];

function selectTiming({ records }: RootState) {
  // While no record is being edited, the empty object yields a length of 0 and leaves the start,
  // the kind and the duration type undefined.
  const { recordTime, lengthOfPainType, lengthOfPainValue, lengthOfPainUnit, durationType } =
    records.current.record ?? {};
  // This object is new at each call, so the component compares it with `shallowEqual`. A nested
  // object built here would defeat that comparison. A length that is missing or not a number
  // becomes 0.
  return {
    recordTime,
    painType: lengthOfPainType,
    seconds: Number(lengthOfPainValue) || 0,
    unit: shownUnit(lengthOfPainUnit),
    durationType,
  };
}

/** When the pain began, of what kind it is, and how long it lasted. */
export function TimingSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const { recordTime, painType, seconds, unit, durationType } = useAppSelector(selectTiming, shallowEqual);
  // Without a chosen time the pain begins when it is saved.
  useClock(minuteOf);
  // While no time is stored, this is the moment of the render, so the start and the end derived
  // from it move on with the clock.
  const start = recordTime ?? Date.now();

  const endAt = (time: number, part: 'date' | 'time') => {
    // A truthy result means that the end was accepted. Otherwise the user is told, and the field
    // falls back to the end worked out from the stored length.
    if (dispatch(correctEnd(time, part))) return;
    Toast.show({ text: Records.text('timing_section_toast_error_start_end_time_text') });
  };
  // A start of 15:30 with 7200 seconds shows 17:30 as the end. `all_day` has nothing to add, and
  // its null also leaves out the coloured box below.
  const details: Readonly<Record<DurationType, ReactNode>> = {
    duration: <DurationField seconds={seconds} unit={unit} />,
    end_date: (
      <DateTimeFields
        time={start + seconds * 1000}
        dateLabel={Records.text('timing_section_end_date')}
        timeLabel={Records.text('timing_section_end_time')}
        onPick={endAt}
      />
    ),
    all_day: null,
  };
  // The start goes to one of two actions by the part that was picked, because a time may mean
  // another day: at 00:20, a picked 23:00 is last evening. With 'all_day' the time field is
  // dropped. Pressing the ticked kind or duration type again stores null, so both questions can be
  // left unanswered.
  return (
    <SectionBody expanded={expanded}>
      <DateTimeFields
        time={start}
        dateLabel={Records.text('timing_section_start_date')}
        timeLabel={durationType === 'all_day' ? undefined : Records.text('timing_section_start_time')}
        onPick={(time, part) => dispatch(part === 'time' ? correctStart(time) : correctDay(time))}
      />
      <Text style={styles.question}>{Records.text('timing_section_type_header')}</Text>
      {painTypes.map(([type, text]) => (
        <SquareCheckButton
          key={type}
          checkbox
          label={Records.text(text)}
          checked={painType === type}
          onPress={() => dispatch(setPainType(painType === type ? null : type))}
        />
      ))}
      <Text style={styles.question}>{Records.text('timing_section_end_header')}</Text>
      {durationTypes.map(([type, text]) => (
        <SquareCheckButton
          key={type}
          checkbox
          label={Records.text(text)}
          checked={durationType === type}
          onPress={() => dispatch(setDurationType(durationType === type ? null : type))}
        >
          {details[type] && (
            <View style={[styles.details, { backgroundColor: colors.defaultBackground }]}>
              {details[type]}
            </View>
          )}
        </SquareCheckButton>
      ))}
    </SectionBody>
  );
}

const styles = StyleSheet.create({
  question: { marginVertical: 10 },
  details: { paddingHorizontal: 10, paddingTop: 10, borderBottomLeftRadius: 4, borderBottomRightRadius: 4 },
});
