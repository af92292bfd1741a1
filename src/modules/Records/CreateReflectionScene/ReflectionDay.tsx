import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { clockReading, dayOf } from '@/core/dates/clock';
import { trackTimeChange } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { Alert, DatePicker, type DatePickerHandle, toSentenceCase } from '@/shared/components';
import { setReflectionTime } from '../editing';
import { isEmpty } from '../entries';
import { Records } from '../texts';
import { isDayTaken } from './isDayTaken';

interface Props {
  /** Opens the calendar. */
  readonly picker: RefObject<DatePickerHandle | null>;
  /** Closes the editor and forgets what it holds. */
  readonly onDrop: () => void;
}

/** Lets the user choose the reflection's day, and sees to it that the day has no other reflection. */
export function ReflectionDay({ picker, onDrop }: Props) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isFocused = useIsFocused();
  const createDate = useAppSelector(({ records }) => records.current.reflection?.createDate);
  const recordTime = useAppSelector(({ records }) => records.current.reflection?.recordTime);

  const selectDate = toSentenceCase(
    Records.text('reflection_slider_reflection_exists_today_select_date_text'),
  );

  const isUnwritten = () => {
    const { reflection } = getState().records.current;
    return reflection?.createDate === undefined && (reflection?.isDuplicate || isEmpty(reflection));
  };
  // A new reflection can't stay on another one's day, but nothing that the user wrote is lost for that.
  const giveUp = () => {
    const { records } = getState();
    const { reflection } = records.current;
    if (reflection && isUnwritten() && isDayTaken(records, reflection.recordTime)) onDrop();
  };
  // A dialog opens once the one before it has gone.
  const chooseDay = () => setTimeout(() => picker.current?.onPressDate(), 100);

  const refuseDay = (chooseText: string) =>
    Alert.alert(
      Records.text('reflection_slider_reflection_exists'),
      Records.text('reflection_slider_reflection_exists_message'),
      [
        { text: Records.text('reflection_slider_reflection_exists_cancel_button_text'), onPress: giveUp },
        { text: chooseText, onPress: chooseDay },
      ],
    );
  const checkDay = useEffectEvent((time: number) => {
    // Saving joins what was written with a reflection that a sync has brought meanwhile.
    if (!isUnwritten() || !isDayTaken(getState().records, time)) return;
    if (dayOf(clockReading(time)) !== dayOf(clockReading(Date.now()))) return refuseDay(selectDate);
    Alert.alert(
      Records.text('reflection_slider_reflection_exists_today_title'),
      Records.text('reflection_slider_reflection_exists_today_message'),
      [
        {
          text: Records.text('reflection_slider_reflection_exists_today_cancel_button_text'),
          onPress: giveUp,
        },
        {
          text: selectDate,
          onPress: chooseDay,
        },
      ],
    );
  });
  useEffect(() => {
    if (isFocused && createDate === undefined && recordTime !== undefined) checkDay(recordTime);
  }, [isFocused, createDate, recordTime]);

  const changeDay = (picked: Date) => {
    const time = picked.getTime();
    if (isDayTaken(getState().records, time)) {
      setTimeout(() => refuseDay(Records.text('reflection_slider_reflection_exists_select_again_text')), 100);
    } else {
      trackTimeChange('daily_reflection');
      dispatch(setReflectionTime(time));
    }
  };
  return (
    <DatePicker
      ref={picker}
      mode="date"
      date={recordTime === undefined ? undefined : new Date(recordTime)}
      label={selectDate}
      onDateChange={(_text, picked) => changeDay(picked)}
      onCanceled={giveUp}
    >
      {null}
    </DatePicker>
  );
}
