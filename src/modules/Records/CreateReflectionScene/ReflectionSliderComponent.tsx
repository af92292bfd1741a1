/*
 * Draws the top part of the reflection editor: a sentence asking about the reflection's day, with
 * a button to change it, and the score slider below. Day and score both come from the store's
 * current reflection. A new score goes back there by dispatch, whereas changing the day and
 * reporting a drag are left to the parent's callbacks.
 */
import { View } from 'react-native';
import { clockReading, dayOf } from '@/core/dates/clock';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useClock } from '@/core/useClock';
import { getSectionHeader } from '@/modules/Fields/display';
import { DateText, Text } from '@/shared/components';
import { setReflectionScore } from '../editing';
import { TimeQuestion } from '../EntryEditor/TimeQuestion';
import { ScoreSlider } from '../Slider/ScoreSlider';
import { Records } from '../texts';

interface Props {
  readonly onChangeDate: () => void;
  readonly sliding: (flag: boolean) => void;
}

/** How much of what matters the user did, and on which day. */
export function ReflectionSliderComponent({ onChangeDate, sliding }: Props) {
  const dispatch = useAppDispatch();
  const recordTime = useAppSelector(({ records }) => records.current.reflection?.recordTime);
  // Without a current reflection the slider stands at 0.
  const score = useAppSelector(({ records: { current } }) =>
    current.reflection ? current.reflection.score : 0,
  );
  return (
    <View>
      <TimeQuestion
        question={<Question recordTime={recordTime} />}
        buttonText={Records.text('reflection_slider_change_date')}
        onPress={onChangeDate}
      />
      <ScoreSlider
        value={score}
        mode="DailyReflection"
        label={getSectionHeader('daily_reflection')}
        lowest={Records.text('reflection_slider_0_slider_label')}
        highest={Records.text('reflection_slider_10_slider_label')}
        onSet={(value) => dispatch(setReflectionScore(value))}
        sliding={sliding}
      />
    </View>
  );
}

function Question({ recordTime = Date.now() }: { readonly recordTime?: number }) {
  // Days are compared, not times: at 23:50 a reflection from 00:05 of the same date still counts
  // as today's. A missing `recordTime` falls back to the present, so the sentence then asks about
  // today.
  const isToday = useClock((now) => dayOf(clockReading(recordTime)) === dayOf(clockReading(now)));
  const text = Records.text(
    isToday ? 'reflection_slider_what_did_you_do_today_label' : 'reflection_slider_what_did_you_do_label',
  );
  // The word for today is lowercased because it is put inside the sentence.
  const day = isToday ? (
    Records.text('reflection_slider_today_label').toLowerCase()
  ) : (
    <DateText key="day" date={recordTime} dateFormat="medium" bold textSecondary />
  );
  // Where the browser translates the page, React can only replace the sentence as a whole.
  return <Text key={text}>{Records.formatString(text, day)}</Text>;
}
