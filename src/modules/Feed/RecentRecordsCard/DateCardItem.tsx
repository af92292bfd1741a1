/*
 * Draws the date that heads a day, with its year only when that isn't the year of today, and lends
 * its look and parts to the block for gaps. Days are whole numbers counted from the epoch, not
 * timestamps.
 */
import { StyleSheet } from 'react-native';
import { endOfDay, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { DateText, TouchableNative } from '@/shared/components';

export const dateLook = { headerSmall: true, fontWeight: '500' } as const;

export function isSameYear(one: number, other: number): boolean {
  // The product is midnight in UTC, so the year must be read in UTC too: west of Greenwich, local
  // time would put 1 January into the old year.
  const yearOf = (day: number) => new Date(day * MILLISECONDS_IN_DAY).getUTCFullYear();
  return yearOf(one) === yearOf(other);
}

export function DayName({ day, withYear }: { readonly day: number; readonly withYear?: boolean }) {
  return <DateText {...dateLook} date={endOfDay(day)} dateFormat={withYear ? 'medium' : 'dayAndMonth'} />;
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
