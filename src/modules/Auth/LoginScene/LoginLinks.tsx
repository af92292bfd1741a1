/*
 * Offers the ways on from the login form: resetting the password, keeping the diary without an
 * account, and either registering or, when the login is forced, logging out for good. The last
 * depends on `forceRelogin`, since someone with an account to return to has no use for a new one.
 * Steps that give something up ask in an alert first, and act only from its confirming button.
 */
import { trackRelogin } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { Alert, TextTooltip } from '@/shared/components';
import { formStyles } from '../forms/formStyles';
import { hasUnsentData } from '../hasUnsentData';
import { logout } from '../logout';
import { Auth } from '../texts';

/**
 * As a thunk it reads the state at the moment of the press, so an entry written since the last
 * redraw still counts as unsent.
 */
const askToForceLogout: AppThunk = (dispatch, getState) => {
  async function leave() {
    await dispatch(logout(true));
    // Comes after the logout, so one that rejects is not counted.
    trackRelogin('error143_force_logout');
  }
  // With unsent data the message has two paragraphs, the question and the warning; without it, the
  // question stands alone.
  const warnings = [
    Auth.text('login_force_logout_question'),
    ...(hasUnsentData(getState()) ? [Auth.text('login_force_logout_warning')] : []),
  ];
  Alert.alert(null, warnings.join('\n\n'), [
    {
      text: Auth.text('login_force_logout_warning_log_out'),
      style: 'destructive',
      onPress: () => void leave(),
    },
    { text: Auth.text('login_force_logout_warning_cancel') },
  ]);
};

/**
 * Changes nothing itself: `onKeep` runs on the confirming button only, and cancelling just closes
 * the alert.
 */
function askToKeepDiary(onKeep: () => void): void {
  Alert.alert(Auth.text('login_keep_diary_title'), Auth.text('login_keep_diary_text'), [
    { text: Auth.text('login_keep_diary_confirm'), onPress: onKeep },
    { text: Auth.text('login_force_logout_warning_cancel'), style: 'cancel' },
  ]);
}

interface Props {
  readonly forceRelogin?: boolean;
  /** Goes on without the account, and keeps the diary. Absent when the diary has no account. */
  readonly onKeepDiary?: () => void;
}

/** The ways on for someone who can't log in. */
export function LoginLinks({ forceRelogin, onKeepDiary }: Props) {
  const dispatch = useAppDispatch();
  return (
    <>
      <TextTooltip
        secondaryText="{0}"
        touchableText={Auth.text('login_reset_password_button')}
        screen="forgot-password"
        style={formStyles.link}
      />
      {onKeepDiary && (
        <TextTooltip
          secondaryText={`${Auth.text('login_keep_diary_header')}\n{0}`}
          touchableText={Auth.text('login_keep_diary_button')}
          onPress={() => askToKeepDiary(onKeepDiary)}
          style={formStyles.link}
        />
      )}
      {forceRelogin ? (
        <TextTooltip
          secondaryText={`${Auth.text('login_force_logout_header')}\n{0}`}
          touchableText={Auth.text('login_force_logout_button')}
          onPress={() => dispatch(askToForceLogout)}
          style={formStyles.link}
        />
      ) : (
        <TextTooltip
          secondaryText={Auth.text('login_sign_up_header').replace(/ ?\{0\}/, '\n{0}')}
          touchableText={Auth.text('login_sign_up_button')}
          screen="register"
          style={formStyles.link}
        />
      )}
    </>
  );
}
