/*
 * Draws one day of the recent entries: a heading that opens the day, the state of its reflection
 * beside it, and a box with its pain records. It keeps no state of its own; the entries and the
 * actions for the rows come in as props, and presses dispatch thunks for the day or its
 * reflection.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import {
  Icon,
  SeverityCircle,
  Text,
  TextButton,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import { Feed } from '../texts';
import { addRecordOn, addReflectionOn, editReflection, openDay } from './actions';
import { AddLink } from './AddLink';
import { DateCardItem } from './DateCardItem';
import type { RecentDay } from './recentDays';
import { type RecordActions, RecordRow } from './RecordRow';

/**
 * Both today and day are day numbers; today only helps the heading to decide whether to show the
 * year.
 */
interface Props extends RecentDay {
  readonly today: number;
  readonly actions: RecordActions;
}

/** A day with its reflection and its pain records. */
export function DayBlock({ day, reflection, painRecords, today, actions }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Shared by the heading and the link below the records, so that both lead to the same place.
  const openResults = () => dispatch(openDay(day));
  // Edits the reflection if the day has one and otherwise starts one for this day, so the status
  // in the header works in both cases.
  const openReflection = () => void dispatch(reflection ? editReflection(reflection) : addReflectionOn(day));
  // The box and the lines between its records share this colour.
  const line = { borderColor: colors.cardLightBorder };
  // The circle gets the score times 10, so 7 is passed as 70, while a missing score or 0 is passed
  // as it stands. Rows are keyed by createDate, so the records of a day must differ in it. The
  // link that adds a reflection stands only below pain records; on a day without them, the status
  // in the header is the way to add one.
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <DateCardItem day={day} today={today} onDatePress={openResults} />
        <TouchableNative onPress={openReflection} style={styles.shrinking} innerStyle={styles.status}>
          <Text medium right textSecondary style={styles.shrinking}>
            {Feed.text(reflection ? 'records_card_daily_reflection' : 'records_card_no_daily_reflection')}
          </Text>
          {reflection && (
            <SeverityCircle
              size={40}
              value={reflection.score && reflection.score * 10}
              mode="DailyReflection"
              style={styles.beside}
            />
          )}
        </TouchableNative>
      </View>
      <View style={[styles.body, line, { backgroundColor: colors.cardInternalContent }]}>
        {painRecords.length === 0 ? (
          <>
            <Text medium textSecondary>
              {Feed.text('records_no_pain_record')}
            </Text>
            <AddLink kind="record" day={day} onPress={() => dispatch(addRecordOn(day))} />
          </>
        ) : (
          <>
            <Text medium textSecondary fontWeight="500">
              {Feed.plurals.records_card_pain_records_section_header(painRecords.length)}
            </Text>
            {painRecords.map((record, index) => (
              <View key={record.createDate} style={index > 0 && [styles.separated, line]}>
                <RecordRow record={record} actions={actions} />
              </View>
            ))}
            <TextButton tag="record_details" onPress={openResults} style={styles.details}>
              <Text medium blue fontWeight="500" style={styles.shrinking}>
                {Feed.text('records_card_day_details')}
              </Text>
              <Icon name="arrow-right" size={16} color={colors.buttonBlue} style={styles.beside} />
            </TextButton>
            {!reflection && <AddLink kind="reflection" day={day} onPress={openReflection} />}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The status is at least as high as the date beside it, 48, so the two line up. Long texts shrink
 * and wrap instead of pushing out the circle or the arrow next to them.
 */
const styles = StyleSheet.create({
  block: { marginVertical: 10 },
  header: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  status: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
  beside: { marginLeft: 6 },
  body: { paddingTop: 12, paddingBottom: 4, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
  separated: { borderTopWidth: 1 },
  details: { alignSelf: 'flex-start', maxWidth: '100%' },
});
