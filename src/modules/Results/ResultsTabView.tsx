/*
 * Holds the results screen together: tab bar, date range bar, selected scene and the dialog for
 * the range. The selected tab lives in a hook that follows the route's parameters, and the
 * dialog's visibility lives here. Pressing a day in the calendar narrows the filter to it and then
 * moves to the records.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clockReading, dayOf } from '@/core/dates/clock';
import { trackDateRangeOpen } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { showDay } from '@/modules/Filter/actions';
import { DateRangeBar, dateRangeBarHeight } from '@/modules/Filter/DateRange/DateRangeBar';
import { DateRangeModal } from '@/modules/Filter/DateRange/DateRangeModal';
import { ResultsScene } from './ResultsScene';
import { ResultsTabBar } from './ResultsTabBar';
import { isAwaitingFirstRun } from './selectors';
import { useSelectedTab } from './useSelectedTab';

interface Props {
  /** The route's parameters, as they came. */
  readonly initialTab: unknown;
  /**
   * A new value selects initialTab again, even if that is the same as before.
   */
  readonly timestampInitialTab: unknown;
  readonly onFilterPress: () => void;
}

export function ResultsTabView({ initialTab, timestampInitialTab, onFilterPress }: Props) {
  const dispatch = useAppDispatch();
  const { tab, pick, switchSoon } = useSelectedTab(initialTab, timestampInitialTab);
  // Meanwhile an empty view of the same height replaces the date range bar, so the scene below
  // doesn't jump.
  const isPending = useAppSelector((state) => state.filter.filtering || isAwaitingFirstRun(state));
  const [modalVisible, setModalVisible] = useState(false);

  const showDateRange = () => {
    trackDateRangeOpen();
    setModalVisible(true);
  };
  // Stays the same function between renders, since switchSoon does too.
  const onDayClicked = useCallback(
    (day: Date) => {
      dispatch(showDay(dayOf(clockReading(day.getTime()))));
      // The switch comes half a second later, and a tab that the user picks before then cancels
      // it.
      switchSoon('records');
    },
    [dispatch, switchSoon],
  );
  return (
    <>
      <ResultsTabBar selected={tab} onSelect={pick} />
      {isPending ? (
        <View style={styles.emptyBar} />
      ) : (
        <DateRangeBar
          dateChangeVisible={tab !== 'calendar'}
          onDateRangePress={showDateRange}
          onFilterPress={onFilterPress}
        />
      )}
      <View style={styles.scene}>
        <ResultsScene tab={tab} onDayClicked={onDayClicked} />
      </View>
      <DateRangeModal modalVisible={modalVisible} onApplyPress={() => setModalVisible(false)} />
    </>
  );
}

const styles = StyleSheet.create({ emptyBar: { height: dateRangeBarHeight }, scene: { flex: 1 } });
