/*
 * Keeps one editable schedule and draws the inputs that its frequency needs. Each input reports a
 * partial change to `edit`, which merges it into `latest`, schedules a redraw and then tells the
 * owner. The owner reads the result through the ref handle, whose methods use `latest` and not the
 * drawn state. The checks come from the `schedule` module, both for the handle and for the
 * messages under the fields. Switching the frequency hides fields but keeps their values, so
 * switching back shows them again.
 */
import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import type { Frequency, FrequencyInfo } from '@/core/frequency';
import { Text } from '../../text/Text';
import { FieldPair } from '../FieldPair';
import { FloatingInput } from '../FloatingInput/FloatingInput';
import {
  countFrom,
  initialSchedule,
  isComplete,
  isWhole,
  type RequiredFields,
  type Schedule,
  toggleDay,
  validate,
  type Validity,
} from './schedule';
import { daysOfMonths, frequencies } from './tables';
import { TimeField } from './TimeField';
import { WeekdayButtons } from './WeekdayButtons';

export interface FrequencySelectorHandle {
  /** The schedule as it stands, with the fields of every frequency. */
  readonly provideData: () => FrequencyInfo;
  /**
   * Judges each field by itself, whatever the frequency. `isInputCorrect` looks only at the count
   * and the fields that the chosen frequency uses.
   */
  readonly validate: () => Validity;
  readonly isInputCorrect: () => boolean;
  /** True after any edit, even one that put back what was there. */
  readonly wasChanged: () => boolean;
}

interface Props {
  readonly ref?: Ref<FrequencySelectorHandle>;
  /** The schedule to start from. A new object starts anew. */
  readonly injectedState?: FrequencyInfo | null;
  /**
   * Without it no field is required, yet `isInputCorrect` still asks for a count above zero.
   */
  readonly validation?: RequiredFields;
  /** Called when an edit has been applied. */
  readonly stateChanged?: () => void;
  /**
   * Until this is set, the only message is the one for a count that is not a whole number.
   */
  readonly showValidationErrors?: boolean;
  readonly grayBackground?: boolean;
}

/** Edits how often something recurs, and when. */
export function FrequencySelector(props: Props) {
  const { injectedState = null, validation = {}, showValidationErrors, grayBackground = false } = props;
  const { schedule, latest, edit, wasChanged } = useSchedule(injectedState, props.stateChanged);
  // Has no dependency list, so the handle is renewed with each render and checks against the
  // current `validation`. `provideData` hands out the held object itself; edits replace that
  // object and never change it in place.
  useImperativeHandle(props.ref, () => ({
    provideData: () => latest.current,
    validate: () => validate(latest.current, validation),
    isInputCorrect: () => isComplete(latest.current, validation),
    wasChanged,
  }));

  const valid = validate(schedule, validation);
  // Gives undefined both for a valid field and while errors are not to be shown, so callers can
  // pass the result straight on.
  const errorOf = (field: keyof Validity, key: Parameters<typeof SharedStrings.text>[0]) =>
    showValidationErrors && !valid[field] ? SharedStrings.text(key) : undefined;

  // A text such as "1," is reported at once. An empty count passes `isWhole`, and so does "0";
  // they get the other message, and only if the count is required and errors are shown.
  const countError = isWhole(schedule)
    ? errorOf('repeat_every', 'frequency_selector_repeat_every_number_error')
    : SharedStrings.text('frequency_selector_whole_number_error');

  // Finds nothing for a frequency missing from the table; the picker then shows the raw name.
  const frequency = frequencies.find(({ value }) => value === schedule.frequency);
  const weekdaysError = errorOf('days_of_week', 'frequency_selector_week_days_error');
  return (
    <View>
      <FieldPair style={[styles.pair, styles.spaced]}>
        <FloatingInput
          label={SharedStrings.text('frequency_selector_repeat_every_number_label')}
          keyboardType="numeric"
          value={String(schedule.repeat_every ?? '')}
          onChangeText={(text) => edit({ repeat_every: countFrom(text) })}
          errorText={countError}
          grayBackground={grayBackground}
        />
        <FloatingInput
          picker
          label={SharedStrings.text('frequency_selector_frequency_label')}
          value={frequency ? SharedStrings.text(frequency.display_value) : (schedule.frequency ?? undefined)}
          pickerItems={frequencies.map(({ value, display_value }) => ({
            id: value,
            text: SharedStrings.text(display_value),
          }))}
          pickerSelectedId={schedule.frequency ?? undefined}
          pickerOnItemPress={(id: Frequency) => edit({ frequency: id })}
          grayBackground={grayBackground}
        />
      </FieldPair>
      {schedule.frequency === 'hourly' && (
        <FieldPair style={styles.pair}>
          <TimeField
            label={SharedStrings.text('frequency_selector_start_time_label')}
            time={schedule.time_start}
            onChange={(time_start) => edit({ time_start })}
            errorText={errorOf('time_start', 'frequency_selector_start_time_error')}
            grayBackground={grayBackground}
          />
          <TimeField
            label={SharedStrings.text('frequency_selector_end_time_label')}
            time={schedule.time_end}
            onChange={(time_end) => edit({ time_end })}
            errorText={errorOf('time_end', 'frequency_selector_end_time_error')}
            grayBackground={grayBackground}
          />
        </FieldPair>
      )}
      {schedule.frequency === 'weekly' && (
        <>
          <WeekdayButtons
            chosen={schedule.days_of_week}
            onToggle={(day) => edit({ days_of_week: toggleDay(latest.current.days_of_week, day) })}
          />
          <Text small red center style={styles.weekdaysError}>
            {weekdaysError}
          </Text>
        </>
      )}
      {schedule.frequency === 'monthly' && (
        <View style={styles.spaced}>
          <FloatingInput
            picker
            label={SharedStrings.text('frequency_selector_monthly_on_day_label')}
            value={String(schedule.day_of_month ?? '')}
            pickerItems={daysOfMonths.map((day) => ({ id: day, text: String(day) }))}
            pickerSelectedId={schedule.day_of_month ?? undefined}
            pickerOnItemPress={(id: number) => edit({ day_of_month: id })}
            errorText={errorOf('day_of_month', 'frequency_selector_monthly_on_day_error')}
            grayBackground={grayBackground}
          />
        </View>
      )}
      {schedule.frequency !== 'hourly' && (
        <TimeField
          label={SharedStrings.text('frequency_selector_time_of_day_label')}
          time={schedule.time}
          onChange={(time) => edit({ time })}
          errorText={errorOf('time', 'frequency_selector_time_of_day_error')}
          grayBackground={grayBackground}
        />
      )}
    </View>
  );
}

/** Parents read the schedule inside the change callback, so `latest` is updated before the render. */
function useSchedule(injectedState: FrequencyInfo | null, stateChanged?: () => void) {
  // Remembers which object the schedule was started from, to notice when the owner passes another.
  const [injected, setInjected] = useState(injectedState);
  const [schedule, setSchedule] = useState(() => initialSchedule(injectedState));
  // Has no setter, so it stays the very object that the first render used. `wasChanged` compares
  // against it by identity.
  const [initial] = useState(schedule);
  const latest = useRef(schedule);
  // Runs during the render, so React starts over with the new schedule before anything is drawn.
  // The comparison is by identity: an owner that builds the object anew in each of its renders
  // would discard the user's edits each time.
  if (injected !== injectedState) {
    setInjected(injectedState);
    setSchedule(initialSchedule(injectedState));
  }
  // Brings an injected schedule into `latest`. After an edit the two are already the same object.
  // Waiting for the commit keeps a render that React throws away from changing the ref.
  useLayoutEffect(() => {
    latest.current = schedule;
  }, [schedule]);

  // Starts from `latest` and not from the drawn `schedule`, so two edits before the next render
  // are both kept: {time: "08:00"} followed by {repeat_every: "3"} yields both. The owner is told
  // last, because it may read the schedule at once.
  const edit = (change: Partial<Schedule>) => {
    latest.current = { ...latest.current, ...change };
    setSchedule(latest.current);
    stateChanged?.();
  };
  // Each edit builds a new object, so the identity differs even if the values are equal again.
  return { schedule, latest, edit, wasChanged: () => latest.current !== initial };
}

const { paddingBetweenElementsMedium, paddingBetweenElementsLarge } = designConstants.paddings;

const styles = StyleSheet.create({
  pair: { columnGap: paddingBetweenElementsLarge },
  spaced: { marginBottom: paddingBetweenElementsMedium },
  weekdaysError: { minHeight: 18, marginBottom: paddingBetweenElementsLarge },
});
