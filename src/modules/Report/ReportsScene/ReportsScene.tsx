import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { waitWithLimit } from '@/core/waitLimit';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { resultCodeOf } from '@/core/server/failures';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Container, FloatingActionButton, Header, Spinner, Text } from '@/shared/components';
import { listPreviousReports } from '../actions';
import { Report } from '../texts';
import { NoReportsContainer, ReportNotLoggedInContainer } from './invitations';
import { PreviousReportListItem } from './PreviousReportListItem';

export function ReportsScene() {
  const user = useAppSelector(({ auth }) => auth.user);
  return (
    <Container bottomBar>
      <Header>
        <Text headerTitle>{Report.text('reports_screen_header')}</Text>
      </Header>
      {user ? <PreviousReportsContainer key={user.user_id} /> : <ReportNotLoggedInContainer />}
    </Container>
  );
}

const openCreateReport = () => rootNavigation.navigate('common', { screen: 'createReport' });

const openDownload = (report_uuid: string) =>
  rootNavigation.navigate('common', { screen: 'downloadReport', params: { report_uuid } });

function PreviousReportsContainer() {
  const dispatch = useAppDispatch();
  const reports = useAppSelector(({ report }) => report.previous_reports);
  const hasRecords = useAppSelector(({ records }) => records.list.length > 0);
  const [loading, setLoading] = useState(true);

  useFocusEffect(
    useCallback(() => {
      waitWithLimit(dispatch(listPreviousReports()))
        .catch((failure: unknown) =>
          console.log('The list of reports stays as it was', resultCodeOf(failure)),
        )
        .finally(() => setLoading(false));
    }, [dispatch]),
  );

  if (loading && !reports) return <Spinner />;
  if (!reports?.length)
    return <NoReportsContainer hasRecords={hasRecords} switchToGenerateReports={openCreateReport} />;
  return (
    <>
      <FlatList
        data={reports}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item }) => (
          <PreviousReportListItem previousReport={item} onDownloadPressed={() => openDownload(item.uuid)} />
        )}
        contentContainerStyle={styles.list}
      />
      <FloatingActionButton
        icon="plus"
        label={Report.text('create_report_generate_report_button')}
        onPress={openCreateReport}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The floating button needs the room below the last row.
  list: { width: '100%', maxWidth: designConstants.webMaxWidth, alignSelf: 'center', paddingBottom: 80 },
});
