/*
 * Fills the reports screen when there is no list to show: for a visitor who isn't logged in, for a
 * user without reports, and after a failed fetch. The first two hand their controls to
 * `Invitation`, which sets them below a picture, a title and a text. The failure has a layout of
 * its own with the same styles. Buttons either open another screen through `rootNavigation` or
 * call back to the parent.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ApiErrorResult } from '@/core/server/failures';
import { RetryButton } from '@/modules/Auth/RetryButton';
import { Button, Content, Text, TextButton, useAnnouncement, useThemeContext } from '@/shared/components';
import { sampleLink } from '../sampleLinks';
import { Report, type ReportText } from '../texts';
import { ReportImage } from './ReportImage';

/**
 * The sample comes first, as it can be opened without an account. The log-in sentence is trimmed
 * after formatting, because its link follows beneath as a control of its own.
 */
export function ReportNotLoggedInContainer() {
  return (
    <Invitation title="report_screen_offline_title" text="report_screen_offline_text">
      <SampleLink />
      <MainButton
        text="report_screen_offline_signup_button"
        onPress={() =>
          rootNavigation.navigate('auth', { screen: 'register', params: { loginAction: 'login' } })
        }
      />
      <View style={styles.logIn}>
        <Text medium center textSecondary>
          {Report.formatString(Report.text('report_screen_offline_login_text'), '').trim()}
        </Text>
        <Link
          text="report_screen_offline_login_button"
          onPress={() => rootNavigation.navigate('auth', { screen: 'login' })}
        />
      </View>
    </Invitation>
  );
}

interface NoReportsProps {
  /**
   * True as soon as the store holds one record. It decides which next step is offered.
   */
  readonly hasRecords: boolean;
  readonly switchToGenerateReports: () => void;
}

/**
 * With records, the main button leads on to creating a report. Without them it leads to adding a
 * record first, and the picture shows an empty sheet. The sample link stays in both cases, so a
 * report can be looked at before the user has one.
 */
export function NoReportsContainer({ hasRecords, switchToGenerateReports }: NoReportsProps) {
  return hasRecords ? (
    <Invitation
      title="previous_reports_no_reports_generated"
      text="previous_reports_generate_first_report_text"
    >
      <MainButton text="previous_reports_generate_first_report_button" onPress={switchToGenerateReports} />
      <SampleLink />
    </Invitation>
  ) : (
    <Invitation blank title="previous_reports_no_pain_records" text="previous_reports_keep_tracking">
      <MainButton
        text="previous_reports_add_pain_record"
        onPress={() => rootNavigation.navigate('common', { screen: 'createRecord', params: {} })}
      />
      <SampleLink />
    </Invitation>
  );
}

interface FailureProps {
  /**
   * Undefined by its type alone: the scene shows the spinner while both reports and failure are
   * lacking, so a failure is there once this is rendered.
   */
  readonly failure: ApiErrorResult | undefined;
  readonly onRetry: () => void;
}

/** Stands where the list of reports has not come. */
export function ReportsFailure({ failure, onRetry }: FailureProps) {
  useAnnouncement(failure?.result_msg);
  return (
    <Content grow contentContainerStyle={styles.content}>
      <ReportImage />
      <Text center textSecondary role="status" style={styles.text}>
        {failure?.result_msg}
      </Text>
      <RetryButton
        failure={failure}
        text={Report.text('downloading_report_retry_button')}
        onRetry={onRetry}
      />
    </Content>
  );
}

/**
 * Title and text are keys, which `Invitation` looks up itself; callers don't pass translated text.
 */
interface InvitationProps extends PropsWithChildren {
  readonly title: ReportText;
  readonly text: ReportText;
  /** The picture shows an empty sheet. */
  readonly blank?: boolean;
}

/**
 * The children join the same centred column as the texts, so `gap` spaces them and their order in
 * the caller is the order on screen.
 */
function Invitation({ title, text, blank, children }: InvitationProps) {
  return (
    <Content grow contentContainerStyle={styles.content}>
      <ReportImage blank={blank} />
      <Text headerSmall center>
        {Report.text(title)}
      </Text>
      <Text center textSecondary style={styles.text}>
        {Report.text(text)}
      </Text>
      {children}
    </Content>
  );
}

interface ControlProps {
  readonly text: ReportText;
  readonly onPress: () => void;
}

function MainButton({ text, onPress }: ControlProps) {
  return <Button primary text={Report.text(text)} onPress={onPress} style={styles.button} />;
}

/**
 * Has the role of a link for screen readers. Its style gives it the same minimum height as the
 * main button, so it is no harder to hit.
 */
function Link({ text, onPress }: ControlProps) {
  const { colors } = useThemeContext();
  return (
    <TextButton
      ignoreSentenceCase
      role="link"
      textColor={colors.textLinkOnWindow}
      text={Report.text(text)}
      onPress={onPress}
      style={styles.link}
    />
  );
}

function SampleLink() {
  // The language is read at the press and not at the rendering, so the sample matches the language
  // in force at that moment. Passing `report_link` instead of a uuid matters: `useDownload` starts
  // at once for a report with a link, even when no user is signed in, which is why visitors can be
  // offered this too.
  const open = () => {
    const params = { report_link: sampleLink(Report.getLanguage()) };
    rootNavigation.navigate('common', { screen: 'downloadReport', params });
  };
  return <Link text="report_screen_offline_view_sample_report_button" onPress={open} />;
}

const { heights, maxFormWidth, paddings } = designConstants;

/**
 * The width limit keeps lines of text short on a wide window, and the minimum width keeps a button
 * with a short label from shrinking.
 */
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: paddings.paddingBetweenElementsMedium,
    padding: paddings.paddingBetweenElementsLarge,
  },
  text: { maxWidth: maxFormWidth, marginBottom: paddings.paddingBetweenElementsSmall },
  button: { minWidth: 220, minHeight: heights.touchableMinHeight },
  link: { minHeight: heights.touchableMinHeight, paddingHorizontal: paddings.edgePadding },
  logIn: { alignItems: 'center', marginTop: paddings.paddingBetweenElementsMedium },
});
