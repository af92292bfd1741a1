/*
 * Reduces the diary in the store to its newest days with entries and shows each as a block, with a
 * gap block above it where empty days lie between. If there are no such days, a plain card with a
 * short text takes its place. One set of row actions is made here and handed to the day blocks,
 * and today's day number goes to both kinds of block, so that all of them count from the same day.
 */
import { Fragment, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { clockReading, dayOf } from '@/core/dates/clock';
import { trackRecentRecordsPress } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useClock } from '@/core/useClock';
import { Button, CardItemWide, Text, toSentenceCase } from '@/shared/components';
import { CollapsibleCard } from '../CollapsibleCard';
import { EmptyText } from '../EmptyText';
import { SpokenSyncState, SyncIndicator } from '../SyncIndicator';
import { Feed } from '../texts';
import { showAllRecords } from './actions';
import { DayBlock } from './DayBlock';
import { GapBlock } from './GapBlock';
import { gapAfter, getRecordsForDays } from './recentDays';
import { useRecordActions } from './RecordRow';

interface Props {
  readonly onPressSync?: () => void;
}

/** The last days that have entries, and the gaps between them. */
export function RecentRecordsCard({ onPressSync }: Props) {
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ records }) => records.list);
  // The diary is grouped again only when the list is a new array, not at each render.
  const days = useMemo(() => getRecordsForDays(list), [list]);
  const today = useClock((now) => dayOf(clockReading(now)));
  const actions = useRecordActions();

  const title = Feed.text('records_card_title');
  // The hooks all stand above this return, since React needs the same calls in every render.
  if (days.length === 0) {
    return (
      <CardItemWide title={title}>
        <EmptyText>{Feed.text('records_card_no_recent_records')}</EmptyText>
      </CardItemWide>
    );
  }
  return (
    <CollapsibleCard
      type="RECENT_RECORDS_CARD"
      title={title}
      renderHeaderRight={() => (
        <>
          <SpokenSyncState />
          <SyncButton onPressSync={onPressSync} />
        </>
      )}
      bottomButton={list.length > 1 ? Feed.plurals.records_card_button(list.length, list.length) : ''}
      onBottomButtonPress={() => dispatch(showAllRecords())}
    >
      <View style={styles.blocks}>
        {days.map((recent, index) => {
          // The list runs from the newest day down, so the item before is the newer neighbour. The
          // first has none and is measured up to today: with today 100 and entries on 98 and 95,
          // the gaps are 99 to 100 and 96 to 97.
          const gap = gapAfter(recent.day, days[index - 1]?.day, today);
          return (
            <Fragment key={recent.day}>
              {gap && <GapBlock gap={gap} today={today} />}
              <DayBlock {...recent} today={today} actions={actions} />
            </Fragment>
          );
        })}
      </View>
    </CollapsibleCard>
  );
}

function SyncButton({ onPressSync }: Props) {
  const press = () => {
    // The press is tracked even when no handler was passed.
    trackRecentRecordsPress('sync');
    onPressSync?.();
  };
  return (
    <Button outlined tag="sync" onPress={press} style={styles.sync}>
      <SyncIndicator />
      <Text medium blue fontWeight="500" style={styles.syncText}>
        {toSentenceCase(Feed.text('records_card_sync_button_text'))}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  // The outer blocks' own margins would add to the card's padding.
  blocks: { marginVertical: -10 },
  sync: { paddingHorizontal: 10 },
  syncText: { marginLeft: 8 },
});
