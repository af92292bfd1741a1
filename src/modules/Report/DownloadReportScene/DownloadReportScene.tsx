/*
 * Shows the progress of fetching one report, found from the route's parameters, and leaves by
 * itself once that is done. The work happens in useDownload, and the screen draws whichever step
 * the hook is in: a login form, a problem with a retry button, a request for storage permission,
 * or a spinner. The user's answers go back through startWith and retry, which move the hook on to
 * its next step.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { AuthPagesWrapper } from '@/modules/Auth/forms/AuthPagesWrapper';
import { LoginContainer } from '@/modules/Auth/LoginScene/LoginContainer';
import { RetryButton } from '@/modules/Auth/RetryButton';
import { systemSettings } from '@/platform/systemSettings';
import {
  Button,
  Container,
  Header,
  HeaderIcon,
  Icon,
  ProblemFoundContainer,
  Spinner,
  Text,
  useAnnouncement,
  useThemeContext,
  useTouchPause,
} from '@/shared/components';
import { Report } from '../texts';
import { requestStoragePermission, type WantedReport, wantedReport } from './download';
import { useDownload } from './useDownload';

export function DownloadReportScene({ navigation, route }: ScreenProps) {
  // The key is the report's content, such as {"uuid":"a"}, not the object, which wantedReport
  // makes anew on each render. The same report therefore keeps its running download, while another
  // one remounts the component and drops its state.
  const report = wantedReport(route.params);
  // A link to another report starts anew, without the token that was got for this one.
  return <Download key={JSON.stringify(report)} report={report} navigation={navigation} />;
}

function Download({
  report,
  navigation,
}: { readonly report?: WantedReport } & Pick<ScreenProps, 'navigation'>) {
  const { step, startWith, retry } = useDownload(report);
  useTouchPause(step.name);

  // While another screen lies on top, going back would close that one.
  const mayLeave = useIsFocused() && step.name === 'done';
  // Leaving is a side effect and so waits until after the render. If the download ends under
  // another screen, mayLeave stays false until this one has the focus again, and then the effect
  // runs.
  useEffect(() => {
    if (mayLeave) rootNavigation.goBack({ navigation });
  }, [mayLeave, navigation]);

  const title = Report.text('downloading_report_screen_header');
  const goBack = () => rootNavigation.goBack({ navigation });
  // The login here serves to get a token for this report. Just token and token_type are passed on,
  // and the rest of the login's result is left aside.
  if (step.name === 'login') {
    return (
      <AuthPagesWrapper title={title} onBackPressed={goBack}>
        <Text center style={styles.refusal}>
          {Report.text('downloading_report_not_authorized_toast')}
        </Text>
        <LoginContainer tokenOnly onLoggedIn={({ token, token_type }) => startWith({ token, token_type })} />
      </AuthPagesWrapper>
    );
  }
  // The failure may be absent or its message empty; the || covers both with the general text,
  // where ?? would let an empty message through.
  if (step.name === 'problem') {
    return (
      <ProblemFoundContainer
        showBackButton
        header={title}
        text={step.failure?.result_msg || Report.text('downloading_report_interrupted_label')}
      >
        <RetryButton
          failure={step.failure}
          text={Report.text('downloading_report_retry_button')}
          onRetry={retry}
        />
      </ProblemFoundContainer>
    );
  }
  // The remaining steps share one page so that the header stays in place between them. A finished
  // download also lands here and keeps the spinner until the screen is left.
  return (
    <Container fullHeight>
      <Header>
        <HeaderIcon back onPress={goBack} />
        <Text headerTitle>{title}</Text>
      </Header>
      <View style={styles.page}>
        {step.name === 'permission' ? (
          <PermissionNeeded onGranted={retry} />
        ) : (
          <>
            <Spinner style={undefined} />
            <Status>{Report.text('downloading_report_in_progress_label')}</Status>
          </>
        )}
      </View>
    </Container>
  );
}

/**
 * Explains why nothing is being saved yet and lets the user ask for the permission again.
 */
function PermissionNeeded({ onGranted }: { readonly onGranted: () => void }) {
  const { colors } = useThemeContext();
  // Three outcomes: 'granted' resumes the download through retry, 'blocked' opens the system
  // settings, since asking again would not help, and another answer leaves the page as it is for a
  // further press.
  async function ask() {
    const answer = await requestStoragePermission();
    if (answer === 'granted') onGranted();
    if (answer === 'blocked') await systemSettings.openSettings();
  }
  return (
    <>
      <Icon name="alert" size={56} color={colors.red} />
      <Status>{Report.text('downloading_report_permission_denied_message')}</Status>
      <Button
        primary
        text={Report.text('downloading_report_permission_denied_button')}
        onPress={ask}
        style={styles.button}
      />
    </>
  );
}

/**
 * Takes a plain string rather than nodes, because the same text is both drawn and handed to
 * useAnnouncement, so that a change of step is not merely visible.
 */
function Status({ children }: { readonly children: string }) {
  useAnnouncement(children);
  return (
    <Text large bold center role="status">
      {children}
    </Text>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: paddings.paddingBetweenElementsLarge,
    padding: paddings.contentDefaultPadding,
  },
  refusal: { marginBottom: paddings.paddingBetweenElementsLarge },
  button: { minWidth: 160, minHeight: heights.touchableMinHeight },
});
