/*
 * Asks about the time of the record being edited and lets the user set its severity on a slider.
 * The button beside the question opens the date picker through its ref; the chosen day goes to the
 * store, and then the time picker opens for the start. Time and severity are read back from the
 * store, so the question, both pickers and the slider follow the same record.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { minuteOf } from '@/core/dates/clock';
import { trackTimeChange } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useClock } from '@/core/useClock';
import { getSectionHeader } from '@/modules/Fields/display';
import { DatePicker, type DatePickerHandle, DateText, Text } from '@/shared/components';
import { correctDay, correctStart, setCurrentSeverity } from '../editing';
import { TimeQuestion } from '../EntryEditor/TimeQuestion';
import { ScoreSlider } from '../Slider/ScoreSlider';
import { Records } from '../texts';
import { DragHint } from './DragHint';
import { painQuestion } from './painQuestion';

interface Props {
  readonly sliding?: (flag: boolean) => void;
  readonly onSliderTouched?: () => void;
  /** Shows a newcomer what to do with the slider. */
  readonly showCTA?: boolean;
}

/** How bad the pain is, and when, for the record being edited. */
export function SeveritySliderComponent({ sliding, onSliderTouched, showCTA }: Props) {
  const dispatch = useAppDispatch();
  const recordTime = useAppSelector(({ records }) => records.current.record?.recordTime);
  // Without a record the slider stands at 0, but a record's own severity passes through as it is,
  // so a null reaches the slider as "not given yet".
  const severity = useAppSelector(({ records: { current } }) =>
    current.record ? current.record.severity : 0,
  );
  const isAllDay = useAppSelector(({ records }) => records.current.record?.durationType === 'all_day');
  const datePicker = useRef<DatePickerHandle>(null);
  const timePicker = useRef<DatePickerHandle>(null);
  // The comparison with undefined lets a time of 0 still become a Date, which a test for truth
  // would drop.
  const time = recordTime === undefined ? undefined : new Date(recordTime);

  return (
    <View>
      <TimeQuestion
        question={<Question recordTime={recordTime} />}
        buttonText={Records.text('severity_slider_change_date_time')}
        onPress={() => datePicker.current?.onPressDate()}
      />
      <DatePicker
        ref={datePicker}
        mode="date"
        date={time}
        label={Records.text('timing_section_start_date')}
        onDateChange={(_text, picked) => {
          trackTimeChange('pain_record');
          dispatch(correctDay(picked.getTime()));
          // Pain that lasts all day needs no start time, so the sequence ends with the day.
          if (!isAllDay) timePicker.current?.onPressDate();
        }}
      >
        {null}
      </DatePicker>
      <DatePicker
        ref={timePicker}
        mode="time"
        date={time}
        label={Records.text('timing_section_start_time')}
        onDateChange={(_text, picked) => {
          trackTimeChange('pain_record');
          dispatch(correctStart(picked.getTime()));
        }}
      >
        {null}
      </DatePicker>
      <View>
        <ScoreSlider
          value={severity}
          mode="severity"
          label={getSectionHeader('severity')}
          lowest={Records.text('severity_slider_0_slider_label')}
          highest={Records.text('severity_slider_10_slider_label')}
          onSet={(value) => dispatch(setCurrentSeverity(value))}
          sliding={sliding}
          onSliderTouched={onSliderTouched}
        />
        {showCTA && <DragHint />}
      </View>
    </View>
  );
}

/**
 * As a component of its own, it confines the clock's re-renders to the sentence and leaves the
 * slider and pickers alone.
 */
function Question({ recordTime }: { readonly recordTime?: number }) {
  // In a while the same time is no longer now, and tomorrow no longer today's.
  useClock(minuteOf);
  // The current time is read at each render. For a record of 10:00 the answer is "now" until just
  // before 10:05, and after that "today" until midnight.
  const { day, key } = painQuestion(recordTime, Date.now());
  const text = Records.text(key);
  // There is an entry for each day that painQuestion returns, so the lookup below can't miss.
  const days = {
    now: Records.text('severity_slider_right_now_label'),
    today: (
      <Text key="day" bold textSecondary>
        {Records.text('severity_slider_today_label')}
      </Text>
    ),
    other: <DateText key="day" date={recordTime} dateFormat="medium" bold textSecondary />,
  };
  const time = <DateText key="time" date={recordTime} timeFormat="short" bold textSecondary />;
  // Where the browser translates the page, React can only replace the sentence as a whole.
  return <Text key={text}>{Records.formatString(text, days[day], time)}</Text>;
}
