import { useState } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { trackDateRangeOpen } from '@/core/reporting/tracking';
import { Spinner } from '@/shared/components';
import { DateRangeBar, dateRangeBarHeight } from '@/modules/Filter/DateRange/DateRangeBar';
import { DateRangeModal } from '@/modules/Filter/DateRange/DateRangeModal';
import { RecordList } from '@/modules/Records/RecordList/RecordList';

/** The panel's usual place leaves room for a tab bar, which a single view doesn't need. */
const missingTabBar = -48;

export function ResultsTabView() {
  const filteredRecords = useAppSelector(({ filter }) => filter.filteredRecords);
  // Right after the start there is no result yet: an empty list would look like a lost diary.
  const isPending = useAppSelector(
    ({ filter, records }) => filter.filtering || (filter.first_day === undefined && records.list.length > 0),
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
