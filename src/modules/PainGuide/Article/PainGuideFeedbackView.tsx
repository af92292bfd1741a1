/*
 * Asks whether an article was helpful, and once that is answered opens a field for a message with
 * a notice below it. Both parts send only their own change through a shared hook, each with its
 * own busy flag, so sending an answer doesn't lock the message. What is shown as given comes from
 * `contentFeedback` and not from the press, so an answer appears chosen only after the owner
 * passes the stored feedback back in.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import {
  Button,
  Collapsible,
  FloatingInput,
  showErrorDialog,
  Spinner,
  Text,
  Toast,
  useThemeContext,
} from '@/shared/components';
import type { PainGuideFeedback } from '../model';
import { PainGuide } from '../texts';

interface Props {
  /** Empty when the user has given none. */
  readonly contentFeedback: PainGuideFeedback;
  /** Resolves once the change is stored and read back. */
  readonly onUpdateContentFeedback: (change: PainGuideFeedback) => Promise<void>;
}

/** Sends a change of the feedback, and tells the user when that fails. */
function useSending({ onUpdateContentFeedback }: Props) {
  const [isSending, setSending] = useState(false);
  // `onSent` runs only after success. A failure goes to the dialog and counts as handled, and in
  // both cases the busy flag is cleared at the end, so the user can try again.
  const send = (change: PainGuideFeedback, onSent?: () => void) => {
    setSending(true);
    void onUpdateContentFeedback(change)
      .then(onSent, (failure: unknown) => showErrorDialog(null, failure))
      .finally(() => setSending(false));
  };
  return [isSending, send] as const;
}

function Question(props: Props) {
  const [isSending, send] = useSending(props);
  const isWide = designConstants.useIsWide();
  // The filled button is the stored answer. While `helpful` is undefined it equals neither true
  // nor false, so both buttons are outlined.
  const answer = (helpful: boolean) => (
    <Button
      text={PainGuide.text(`pain_guide_content_feedback_${helpful ? 'yes' : 'no'}_button`)}
      outlined={props.contentFeedback.helpful !== helpful}
      onPress={() => send({ helpful })}
      style={styles.answer}
    />
  );
  return (
    <View style={[styles.question, !isWide && styles.inOneLine]}>
      <Text bold style={!isWide && styles.questionText}>
        {PainGuide.text('pain_guide_content_feedback_title')}
      </Text>
      <View style={styles.answers}>
        {isSending ? (
          <Spinner size="small" />
        ) : (
          <>
            {answer(true)}
            {answer(false)}
          </>
        )}
      </View>
    </View>
  );
}

function Message(props: Props) {
  const { colors } = useThemeContext();
  const [isSending, send] = useSending(props);
  const stored = props.contentFeedback.message ?? '';
  // The draft remembers the stored text it began from. With `a` stored and `ab` typed it is `{ of:
  // 'a', text: 'ab' }`; once `ab` is stored, `of` no longer matches and the draft starts again
  // from the stored text.
  const [draft, setDraft] = useState({ of: stored, text: stored });
  // Setting state during rendering makes React render again at once, before the old draft is
  // shown. The condition ends this after one round, and typing leaves `of` equal to `stored`, so
  // it isn't undone. An unsent draft gives way when the stored text changes.
  if (draft.of !== stored) setDraft({ of: stored, text: stored });

  const confirm = () => Toast.show({ text: PainGuide.text('pain_guide_content_feedback_success_message') });
  // An empty stored message counts as none, so the button then offers to send and not to update.
  const label = PainGuide.text(`pain_guide_content_feedback_${stored ? 'update' : 'send'}_button`);
  return (
    <>
      <FloatingInput
        multiline
        grayBackground
        tag="feedback_message_field"
        label={PainGuide.text('pain_guide_content_feedback_additional_field_text')}
        value={draft.text}
        disabled={isSending}
        onChangeText={(text) => setDraft({ of: stored, text })}
      />
      <Button
        outlined
        primary
        textColor={colors.lightGreen}
        text={isSending ? undefined : label}
        onPress={() => !isSending && send({ message: draft.text }, confirm)}
        style={styles.send}
      >
        <Spinner size="small" color={colors.lightGreen} />
      </Button>
    </>
  );
}

function Notice() {
  // Each link needs a key because both are put as siblings into the formatted text.
  const link = (screen: 'eulaFrame' | 'privacyPolicy', text: string) => (
    <Text
      key={screen}
      small
      textSecondary
      role="link"
      style={styles.link}
      onPress={() => rootNavigation.navigate('anytime', { screen })}
    >
      {text}
    </Text>
  );
  return (
    <Text small textSecondary>
      {PainGuide.formatString(
        PainGuide.text('pain_guide_content_feedback_disclaimer_text'),
        link('eulaFrame', PainGuide.text('pain_guide_content_feedback_disclaimer_eula_text')),
        link('privacyPolicy', PainGuide.text('pain_guide_content_feedback_disclaimer_privacy_policy_text')),
      )}
    </Text>
  );
}

/**
 * The details open for a no as well as a yes, because only undefined keeps them collapsed.
 */
export function PainGuideFeedbackView(props: Props) {
  return (
    <>
      <Question {...props} />
      <Collapsible collapsed={props.contentFeedback.helpful === undefined}>
        <View style={styles.details}>
          <Message {...props} />
          <Notice />
        </View>
      </Collapsible>
    </>
  );
}

/**
 * The answers' minimum size keeps room for the buttons while the small spinner stands in for them,
 * so the question beside them doesn't jump.
 */
const styles = StyleSheet.create({
  question: { gap: 12 },
  inOneLine: { flexDirection: 'row', alignItems: 'center' },
  questionText: { flex: 1 },
  answers: { minWidth: 136, minHeight: 44, flexDirection: 'row', gap: 8 },
  answer: { minWidth: 64 },
  details: { gap: 12, paddingTop: 12 },
  send: { minHeight: 44 },
  link: { textDecorationLine: 'underline' },
});
