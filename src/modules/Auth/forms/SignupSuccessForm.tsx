/*
 * Renders the step shown once an account exists: a picture, a title with its text, and two
 * buttons, one to go on to the log-in and one to send the link again. The resend runs through
 * `whileBusy`, so the overlay covers the screen until `sendLinkAgain` has reported how it went.
 */
import { View } from 'react-native';
import { Button, useAnnouncement } from '@/shared/components';
import { Auth } from '../texts';
import { type Resend, sendLinkAgain } from './activation';
import { formStyles } from './formStyles';
import { Illustration } from './pictures';
import { Sentence } from './Sentence';
import { useBusyOverlay } from './useBusyOverlay';

interface Props {
  readonly onLogin: () => void;
  readonly onSendLinkAgain: Resend;
}

/** The account exists, and waits for the link in its mail. */
export function SignupSuccessForm({ onLogin, onSendLinkAgain }: Props) {
  const { overlay, whileBusy } = useBusyOverlay();
  const [title, text] = [Auth.text('signup_success_form_title'), Auth.text('signup_success_form_text')];
  useAnnouncement(`${title}. ${text}`);
  // A second press while a resend runs does nothing, because `whileBusy` returns early until the
  // first task has ended.
  const resend = () =>
    whileBusy(Auth.text('signup_success_form_send_link_again_loading_message'), () =>
      sendLinkAgain(onSendLinkAgain),
    );
  return (
    <View style={[formStyles.step, { justifyContent: 'center' }]}>
      <Illustration glyph="trophy-outline" size={120} />
      <Sentence headerSmall role="heading" text={title} />
      <Sentence text={text} />
      <Button
        primary
        text={Auth.text('signup_success_form_login_button')}
        onPress={onLogin}
        style={formStyles.button}
      />
      <Button
        outlined
        noBorder
        text={Auth.text('signup_success_form_send_link_again_button')}
        onPress={resend}
        style={formStyles.button}
      />
      {overlay}
    </View>
  );
}
