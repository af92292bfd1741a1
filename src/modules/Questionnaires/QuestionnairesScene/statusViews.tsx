import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Button, Content, Spinner, Text, useThemeContext } from '@/shared/components';
import { Questionnaires } from '../texts';

function Message({ text, children }: PropsWithChildren<{ readonly text?: string }>) {
  return (
    <Content defaultPadding contentContainerStyle={styles.message}>
      <Text large center aria-live="polite">
        {text}
      </Text>
      {children}
    </Content>
  );
}

/** Covers its parent, and takes the touches. */
export function QuestionnairesLoadingView() {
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
  readonly text?: string;
  readonly onRetry: () => void;
}

export function QuestionnairesFailure({ text, onRetry }: FailureProps) {
  const retry = Questionnaires.text('questionnaire_submit_error_button');
  return (
    <Message text={text}>
      <Button primary text={retry} style={styles.button} onPress={onRetry} />
    </Message>
  );
}

export function QuestionnaireSubmitError({ onRetry }: Omit<FailureProps, 'text'>) {
  const text = Questionnaires.text('questionnaire_submit_error_text');
  return <QuestionnairesFailure text={text} onRetry={onRetry} />;
}

const { heights } = designConstants;

const styles = StyleSheet.create({
  message: { marginTop: 60, alignItems: 'center', gap: 30 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', gap: 16 },
  spinner: { alignSelf: 'center' },
  button: { minWidth: 160, minHeight: heights.touchableMinHeight, alignSelf: 'center' },
});
