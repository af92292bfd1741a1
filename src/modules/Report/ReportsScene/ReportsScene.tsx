/*
 * Shows the reports screen: an invitation to log in when there is no user, otherwise that user's
 * earlier reports. `PreviousReportsContainer` chooses between spinner, invitation, list and
 * failure by what `useReportList` returns. Creating and downloading a report take place on other
 * screens, reached through `rootNavigation`.
 */
import { FlatList, StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { Container, FloatingActionButton, Header, Spinner, Text } from '@/shared/components';
import { Report } from '../texts';
import { NoReportsContainer, ReportNotLoggedInContainer, ReportsFailure } from './invitations';
import { PreviousReportListItem } from './PreviousReportListItem';
import { useReportList } from './useReportList';

/**
 * The user's id is the key of the container, so a change of account mounts a new one and no
 * failure or loading state is carried over from the account before.
 */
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
  const hasRecords = useAppSelector(({ records }) => records.list.length > 0);
  const { reports, failure, retry } = useReportList();

  // Nothing is known yet, or a retry has just cleared the failure.
  if (!reports && !failure) return <Spinner />;
  // A stored empty list arrives here as undefined until a fetch has succeeded, so nobody is told
  // too early that there are no reports. Stored reports win over a failure: when a refresh fails,
  // the old list stays in view.
  if (reports?.length === 0)
    return <NoReportsContainer hasRecords={hasRecords} switchToGenerateReports={openCreateReport} />;
  return (
    <>
      {reports ? (
        <FlatList
          data={reports}
          keyExtractor={({ uuid }) => uuid}
          renderItem={({ item }) => (
            <PreviousReportListItem previousReport={item} onDownloadPressed={() => openDownload(item.uuid)} />
          )}
          contentContainerStyle={styles.list}
        />
      ) : (
        <ReportsFailure failure={failure} onRetry={retry} />
      )}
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
