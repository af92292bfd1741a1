/*
 * Draws a run of days without entries as one dashed box, with its dates, its length and links that
 * add an entry to its last day. The gap comes as two day numbers, and the heading shortens the
 * range where it can.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { Records } from '@/modules/Records/texts';
import { Text, toSentenceCase, useThemeContext } from '@/shared/components';
import { Feed } from '../texts';
import { addRecordOn, addReflectionOn } from './actions';
import { AddLink } from './AddLink';
import { dateLook, DayName, isSameYear } from './DateCardItem';
import type { Gap } from './recentDays';

interface Props {
  readonly gap: Gap;
  readonly today: number;
}

/** Counts days without entries, and offers to fill in the last of them. */
export function GapBlock({ gap, today }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Both ends belong to the gap: 100 to 102 makes 3 days, and a single day, where first equals
  // last, makes 1.
  const count = gap.last - gap.first + 1;
  // Whether the gap is ongoing changes only the wording, not the count.
  const key = gap.isOngoing ? 'records_card_since_days_without_record' : 'records_card_days_without_record';
  return (
    <View style={[styles.gap, { borderColor: colors.cardBorder }]}>
      <GapHeading gap={gap} today={today} />
      <Text medium textSecondary style={styles.count}>
        {Feed.plurals[key](count, count)}
      </Text>
      <View style={styles.links}>
        <AddLink kind="record" day={gap.last} onPress={() => dispatch(addRecordOn(gap.last))} />
        <AddLink kind="reflection" day={gap.last} onPress={() => dispatch(addReflectionOn(gap.last))} />
      </View>
    </View>
  );
}

function GapHeading({ gap: { first, last }, today }: Props) {
  if (first === last) return <DayName day={first} />;
  // The ends need their years when the gap runs over New Year, as from 30 December to 2 January.
  // An end that is today is drawn as a word and shows none.
  const withYear = !isSameYear(first, last);
  // Texts nested in a Text run on as one paragraph, so the range wraps as a whole and the line
  // limit holds for all of it.
  return (
    <Text {...dateLook} numberOfLines={Feed.getLanguage() === 'fr' ? 4 : 3}>
      <DayName day={first} withYear={withYear} />
      {' - '}
      {last === today ? (
        <Text {...dateLook}>{toSentenceCase(Records.text('severity_slider_today_label'))}</Text>
      ) : (
        <DayName day={last} withYear={withYear} />
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  gap: {
    marginVertical: 10,
    paddingTop: 12,
    paddingBottom: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
  },
  count: { marginVertical: 4 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
});
