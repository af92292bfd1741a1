import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { trackDateRangeOpen } from '../../../core/reporting/tracking';
import type { RootState } from '../../../core/store/types';
import { Spinner } from '../../../shared/components';
import { DateRangeBar, dateRangeBarHeight } from '../../Filter/DateRange/DateRangeBar';
import { DateRangeModal } from '../../Filter/DateRange/DateRangeModal';
import { RecordList } from '../RecordList/RecordList';

/** The panel's usual place leaves room for a tab bar, which a single view doesn't need. */
const missingTabBar = -48;

export function ResultsTabView() {
  const filteredRecords = useSelector(({ filter }: RootState) => filter.filteredRecords);
  // Right after the start there is no result yet: an empty list would look like a lost diary.
  const isPending = useSelector(
    ({ filter, records }: RootState) =>
      filter.filtering || (filter.first_day === undefined && records.list.length > 0),
  );
  const [modalVisible, setModalVisible] = useState(false);

  const showDateRange = () => {
    trackDateRangeOpen();
    setModalVisible(true);
  };
  return (
    <>
      {isPending ? (
        <View style={{ height: dateRangeBarHeight }} />
      ) : (
        <DateRangeBar onDateRangePress={showDateRange} />
      )}
      {isPending ? <Spinner /> : <RecordList records={filteredRecords} />}
      <DateRangeModal
        modalVisible={modalVisible}
        onApplyPress={() => setModalVisible(false)}
        topMargin={missingTabBar}
      />
    </>
  );
}
