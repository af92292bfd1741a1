/*
 * Supplies the views for the times when there is no list or form to use: loading, sending, sent
 * and failed. The last three share one layout, a text that is also handed to useAnnouncement, with
 * a spinner or a button below it. The loading view has its own, since it can lie over content that
 * is already mounted.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import type { ApiErrorResult } from '@/core/server/failures';
import { RetryButton } from '@/modules/Auth/RetryButton';
import { Button, Content, Spinner, Text, useAnnouncement, useThemeContext } from '@/shared/components';
import { Questionnaires } from '../texts';

function Message({ text, children }: PropsWithChildren<{ readonly text?: string }>) {
  useAnnouncement(text);
  return (
    <Content defaultPadding contentContainerStyle={styles.message}>
      <Text large center role="status">
        {text}
      </Text>
      {children}
    </Content>
  );
}

/** Covers its parent, and takes the touches. */
export function QuestionnairesLoadingView() {
  // The window's background color hides what lies beneath, such as a survey page that is still
  // loading.
  const { colors } = useThemeContext();
  return (
    <View style={[styles.cover, { backgroundColor: colors.defaultWindowBg }]}>
      <Spinner style={styles.spinner} />
      <Text center>{Questionnaires.text('questionnaire_loading_overlay')}</Text>
    </View>
  );
}

export function QuestionnaireSubmitInProgress() {
  return (
    <Message text={Questionnaires.text('questionnaire_submit_in_progress_text')}>
      <Spinner style={styles.spinner} />
    </Message>
  );
}

export function QuestionnaireSubmitSuccess({ onClose }: { readonly onClose: () => void }) {
  const text = Questionnaires.text('questionnaire_submit_success_button');
  return (
    <Message text={Questionnaires.text('questionnaire_submit_success_text')}>
      <Button primary text={text} style={styles.button} onPress={onClose} />
    </Message>
  );
}

interface FailureProps {
  readonly failure?: ApiErrorResult;
  readonly onRetry: () => void;
}

/**
 * Serves two cases. When the list could not be fetched, the failure is passed in and its message
 * is shown. A failed submission passes none, so the general submission text appears.
 */
export function QuestionnairesFailure({ failure, onRetry }: FailureProps) {
  return (
    <Message text={failure?.result_msg ?? Questionnaires.text('questionnaire_submit_error_text')}>
      <RetryButton
        failure={failure}
        text={Questionnaires.text('questionnaire_submit_error_button')}
        onRetry={onRetry}
      />
    </Message>
  );
}

const { heights } = designConstants;

/**
 * The cover is positioned absolutely, so it fills its parent without moving what is beside it. The
 * parent must have a size of its own, which the views around it get from flex: 1.
 */
const styles = StyleSheet.create({
  message: { marginTop: 60, alignItems: 'center', gap: 30 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', gap: 16 },
  spinner: { alignSelf: 'center' },
  button: { minWidth: 160, minHeight: heights.touchableMinHeight, alignSelf: 'center' },
});
