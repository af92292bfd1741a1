/*
 * Shows one pain record as a pressable row with a menu beside it, and supplies the handlers that
 * such rows call. The hook is called once for a card and its result passed down, so the rows share
 * the time of the last press. A press on the row and the menu's edit action run through the same
 * handler and so through the same pause; copying and deleting don't wait for it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatMoment, isAllDay } from '@/core/dates';
import { trackRecentRecordsPress, trackStartRecordEditing } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import { formatTiming } from '@/modules/Records/formatTiming';
import type { PainRecord } from '@/modules/Records/model';
import { duplicateEntry, editEntry } from '@/modules/Records/RecordList/cardActions';
import { askToDelete, type EntryAction, EntryMenu } from '@/modules/Records/RecordList/EntryMenu';
import { withPainType } from '@/modules/Records/RecordList/getDurationText';
import { DateText, Icon, SeverityCircle, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { Feed } from '../texts';

/**
 * In milliseconds, as `Date.now` counts.
 */
const pressPause = 2000;

export interface RecordActions {
  readonly onRecordPress: (record: PainRecord) => void;
  readonly onActionPress: (action: EntryAction, record: PainRecord) => void;
}

/** The rows of a card share these, so that a stray second press opens no other record either. */
export function useRecordActions(): RecordActions {
  const dispatch = useAppDispatch();
  // A ref keeps its value between renders without causing one. Starting at 0 lets the first press
  // through, as the present time is far more than the pause away from it.
  const lastPress = useRef(0);
  const onRecordPress = (record: PainRecord) => {
    // The clock can be set back.
    if (Math.abs(Date.now() - lastPress.current) < pressPause) return;
    // Only an accepted press restarts the pause, so steady tapping can't keep the editor shut:
    // after a press at 0 ms, one at 1500 is dropped and one at 2100 passes.
    lastPress.current = Date.now();
    trackRecentRecordsPress('press');
    void dispatch(editEntry(record));
  };
  const onActionPress = (action: EntryAction, record: PainRecord) => {
    // An edit is tracked here and, if the pause lets it through, as a press too.
    trackRecentRecordsPress(({ EDIT: 'edit', COPY: 'duplicate', DELETE: 'delete' } as const)[action]);
    if (action === 'EDIT') onRecordPress(record);
    else if (action === 'COPY') void dispatch(duplicateEntry(record, trackStartRecordEditing));
    else dispatch(askToDelete(record));
  };
  return { onRecordPress, onActionPress };
}

interface Props {
  readonly record: PainRecord;
  readonly actions: RecordActions;
}

export function RecordRow({ record, actions }: Props) {
  const { colors } = useThemeContext();
  // A severity of 0 or a missing one reaches the circle as it is, while 7 becomes 70.
  const { recordTime, timeOffset, lengthOfPainValue, severity } = record;
  const allDay = isAllDay(recordTime, timeOffset, lengthOfPainValue);
  // An all-day record hands on an empty duration text. If the result is empty as well, the row
  // leaves out its second line.
  const timing = withPainType(record, allDay ? '' : formatTiming(lengthOfPainValue));
  return (
    <View style={styles.row}>
      <TouchableNative onPress={() => actions.onRecordPress(record)} style={styles.record}>
        <SeverityCircle size={30} value={severity && severity * 10} mode="severity" />
        <View style={styles.lines}>
          {allDay ? (
            <Text>{Feed.text('records_card_all_day_label')}</Text>
          ) : (
            <DateText date={formatMoment(recordTime, timeOffset)} timeFormat="short" />
          )}
          {timing !== '' && (
            <Text medium textSecondary>
              {timing}
            </Text>
          )}
        </View>
      </TouchableNative>
      <EntryMenu entry={record} onAction={(action) => actions.onActionPress(action, record)}>
        <Icon type="MaterialIcons" name="more-vert" color={colors.gray} />
      </EntryMenu>
    </View>
  );
}

const styles = StyleSheet.create({
  // The menu's icon has room of its own around it.
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -12 },
  record: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  lines: { flex: 1, marginLeft: 12 },
});
