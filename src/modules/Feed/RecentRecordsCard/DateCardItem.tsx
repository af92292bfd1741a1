import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
import { getLang } from '@/core/catalogs/getLang';
import { getDateAndMonthFormat, localeMoment } from '@/core/dates';
import { endOfDay, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { DateText, Text, TouchableNative } from '@/shared/components';

export const dateLook = { headerSmall: true, fontWeight: '500' } as const;

export function isSameYear(one: number, other: number): boolean {
  const yearOf = (day: number) => new Date(day * MILLISECONDS_IN_DAY).getUTCFullYear();
  return yearOf(one) === yearOf(other);
}

/** What these languages write after the day's number. */
const dayMarks: Readonly<Record<string, string>> = { de: '.', ko: '일', 'zh-hans': '日' };

const dayAndMonth = () => getDateAndMonthFormat().replace('DD', `DD${dayMarks[getLang()] ?? ''}`);

export function DayName({ day, withYear }: { readonly day: number; readonly withYear?: boolean }) {
  const date = localeMoment(dayjs(endOfDay(day)));
  return withYear ? (
    <DateText {...dateLook} date={date} dateFormat="medium" />
  ) : (
    <Text {...dateLook}>{date.format(dayAndMonth())}</Text>
  );
}

interface Props {
  readonly day: number;
  readonly today: number;
  readonly onDatePress: () => void;
}

/** The heading of a day with entries. */
export function DateCardItem({ day, today, onDatePress }: Props) {
  return (
    <TouchableNative onPress={onDatePress} style={styles.date}>
      <DayName day={day} withYear={!isSameYear(day, today)} />
    </TouchableNative>
  );
}

const styles = StyleSheet.create({
  date: { minHeight: 48, justifyContent: 'center' },
});
