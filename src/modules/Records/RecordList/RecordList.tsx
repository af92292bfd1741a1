/*
 * Shows diary entries as a scrolling list of cards, or a short text when there are none. The
 * records are drawn in the order they come in; filtering and sorting are up to the caller.
 */
import { useScrollToTop } from '@react-navigation/native';
import { memo, useRef } from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import type { DiaryRecord } from '../model';
import { NoRecords } from './NoRecords';
import { RecordCard } from './RecordCard';

function singleRow({ item }: ListRenderItemInfo<DiaryRecord>) {
  return <RecordCard data={item} />;
}

/** An entry that gets its server id is mounted as a new card. */
function keyExtractor({ id, idOnServer }: DiaryRecord): string {
  // An entry with id 4 goes from "4_0" to "4_70" when its server id becomes 70. The new key also
  // resets the card's own state, so an expanded card is collapsed again.
  return `${id}_${idOnServer}`;
}

export const RecordList = memo(function RecordList({
  records,
}: {
  readonly records: readonly DiaryRecord[];
}) {
  const list = useRef<FlatList<DiaryRecord>>(null);
  // Both hooks must come before the early return below, or their number would change when the list
  // becomes empty.
  useScrollToTop(list);

  if (records.length === 0) return <NoRecords />;
  return (
    <FlatList
      ref={list}
      data={records}
      renderItem={singleRow}
      keyExtractor={keyExtractor}
      initialNumToRender={6}
      // Render in small batches, so that a long diary drops no frames.
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={16}
      windowSize={11}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
});

const { webMaxWidth } = designConstants;

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { width: '100%', maxWidth: webMaxWidth, alignSelf: 'center', padding: 8, paddingBottom: 24 },
});
