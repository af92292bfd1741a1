/*
 * Draws the coloured top of a card, in one form for pain records and another for daily
 * reflections. Both turn the entry's time and its offset into a moment for DateText, take their
 * colour from the severity or score, and end with the menu that the card hands in as a ready
 * element.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatMoment } from '@/core/dates';
import { designConstants } from '@/core/designConstants';
import { baseColors, DateText, getSeverityColor, SeverityCircle, Star, Text } from '@/shared/components';
import type { DailyReflection, PainRecord } from '../model';
import { getDurationText } from './getDurationText';

interface Props<Entry> {
  readonly data: Entry;
  readonly menu: ReactNode;
}

export function PainRecordHeader({ data, menu }: Props<PainRecord>) {
  // The offset stored with the entry goes along with the time, and both texts below, date and time
  // of day, are made from this one moment.
  const time = formatMoment(data.recordTime, data.timeOffset);
  const duration = getDurationText(data);
  // The circle gets ten times the severity, so 7 becomes 70, while a missing severity is handed on
  // as it is. An entry that lasted all day shows no time of day, and an empty duration text adds
  // nothing.
  return (
    <>
      <View style={[styles.strip, { backgroundColor: getSeverityColor(data.severity) }]} />
      <View style={styles.row}>
        <SeverityCircle value={data.severity && data.severity * 10} mode="severity" size={circleSize} />
        <Text style={styles.date}>
          <DateText date={time} dateFormat="medium" />
          {data.durationType !== 'all_day' && (
            <Text>
              {' '}
              <DateText textSecondary date={time} timeFormat="short" />
            </Text>
          )}
          {duration && <Text textSecondary>{` ${duration}`}</Text>}
        </Text>
        {menu}
      </View>
    </>
  );
}

export function ReflectionHeader({ data, menu }: Props<DailyReflection>) {
  // The colour follows the exact score, the star shows it rounded: 6.4 reads 6. Only null becomes
  // a dash, so a score of 0 is still shown as a number.
  return (
    <View style={[styles.row, { backgroundColor: getSeverityColor(data.score, 'DailyReflection') }]}>
      <View style={styles.star}>
        <View style={StyleSheet.absoluteFill}>
          <Star size={circleSize} color={baseColors.white} />
        </View>
        <Text black allowFontScaling={false}>
          {data.score === null ? '–' : Math.round(data.score)}
        </Text>
      </View>
      <DateText
        white
        date={formatMoment(data.recordTime, data.timeOffset)}
        dateFormat="medium"
        style={[styles.date, styles.onColor]}
      />
      {menu}
    </View>
  );
}

/**
 * The components above read this only when they render, but the styles below read it while the
 * module loads, so it has to stay above them.
 */
const circleSize = 40;
const { paddings } = designConstants;

const styles = StyleSheet.create({
  strip: { height: 4 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: paddings.textFieldHorizontalPadding,
  },
  star: { width: circleSize, height: circleSize, alignItems: 'center', justifyContent: 'center' },
  /** Makes white readable on the yellow of a middling day, too. */
  onColor: { fontWeight: 'bold', textShadowColor: '#000000b0', textShadowRadius: 3 },
  date: { flex: 1, marginVertical: 8, marginLeft: paddings.textFieldHorizontalPadding },
});
