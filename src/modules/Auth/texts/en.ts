/*
 * Builds the English texts for logging in, registering, activation, social sign-in, consent,
 * password and email changes and logging out, as one flat object whose key prefixes group them by
 * screen or dialog. Wording comes from two places: literals written here, and shared(), which is
 * called with a text key and the locale 'en'. Those calls run once, at module load, so the object
 * holds their results and doesn't consult shared() again when a text is read. The object is also
 * the model for the Spanish and French ones, whose type annotations are derived from typeof en.
 */
import { shared } from '@/core/catalogs/shared';

/**
 * Adding, renaming or dropping a key here changes typeof en, and with it the type es and fr are
 * annotated with, so the three objects should be edited together. Without 'as const' the plain
 * literals widen to string; with it, typeof en would carry the exact English wording. {0} and {1}
 * are plain text, even in login_sign_up_header: a template literal evaluates only ${...}, so that
 * value is the shared text, a space and a literal {0}. With A for {0} and B for {1},
 * data_security_registering_with_provider reads 'You are registering with A with B'.
 */
export const en = {
  login_header_app_name: 'Brelvio',
  login_screen_header: shared('Log In', 'en'),
  login_below_social_buttons: 'or log in using your email address',
  login_email_label: shared('Email address', 'en'),
  login_password_label: shared('Password', 'en'),
  login_login_button: shared('Log In', 'en'),
  login_sign_up_header: `${shared('Not registered yet', 'en')} {0}`,
  login_sign_up_button: shared('Register For Free', 'en'),
  login_reset_password_button: shared('Reset Password', 'en'),
  login_loading_text: 'Logging in...',
  login_logged_out_warning_text:
    'As a security measure, you have been logged out - please log in again to continue',
  login_different_account_text:
    'You are trying to log in using a different account - please try again with your account',
  login_diary_moves_text:
    'The diary on this device has no account yet. It will go to the account that you log in to.',
  login_keep_diary_header: "Can't log in any more?",
  login_keep_diary_button: 'Keep the diary without an account',
  login_keep_diary_title: 'Continue without an account?',
  login_keep_diary_text:
    'Your whole diary stays on this device. It is saved only here until you log in or register: then all of it goes to that account. Reports, articles and questionnaires need an account.',
  login_keep_diary_confirm: 'Keep the diary',
  login_keep_diary_toast: 'Your diary stays on this device',
  login_force_logout_header: 'or continue to log out and discard unsaved changes',
  login_force_logout_button: shared('Log Out', 'en'),
  login_force_logout_warning: 'You have unsynced records that will be lost.  Do you wish to proceed?',
  login_force_logout_question:
    'The diary will be removed from this device. If your account no longer exists, it is lost for good.',
  login_force_logout_warning_log_out: shared('Log Out', 'en'),
  login_force_logout_warning_cancel: shared('Cancel', 'en'),

  activation_required_title: 'Activation required',
  activation_required_message:
    "Click the activation link sent to your email. Can't find it? Check your spam folder or request a new one.",
  activation_resend_success: 'Link sent - click the activation link sent to your email and then log in',
  activation_ok_button_text: shared('OK', 'en'),
  activation_resend_button_text: 'Request New Link',

  password_needs_to_be_set_title: shared('Password Not Set', 'en'),
  password_needs_to_be_set_message: 'Try logging in with Facebook or Google, or set a password.',
  password_needs_to_be_set_set_password_button: shared('Set Password', 'en'),
  password_needs_to_be_set_login_with_provider_button: shared('Log In', 'en'),
  password_needs_to_be_set_success_message: 'Password can now be set – check your email',
  password_needs_to_be_set_not_activated_title: 'Cannot log in',
  password_needs_to_be_set_not_activated_message:
    'Your account must be activated and a password set. Try logging in with Facebook instead.',
  password_needs_to_be_set_not_activated_cancel_button: shared('Cancel', 'en'),

  signup_screen_header: 'Register',
  signup_below_social_buttons: 'or register using your email address',
  signup_email_label: shared('Email address', 'en'),
  signup_email_invalid_error: 'Email address is invalid',
  signup_password_label: shared('Password', 'en'),
  signup_login_button_header: shared('already_registered', 'en'),
  signup_login_button: shared('Log In', 'en'),
  signup_signup_button: 'Register',
  signup_loading_text: 'Registering...',
  signup_answer_lost_text:
    'No answer from the server. Your account may have been created all the same: look for our email before you try again.',
  account_change_answer_lost_text: 'No answer from the server. Your change may have been saved all the same.',
  account_deletion_answer_lost_text:
    'No answer from the server. Your account may be deleted all the same: try again to find out.',
  signup_email_exists_error_alert_title: 'Specified email address is not valid',
  signup_email_exists_error_alert_message:
    'Email address is already in use. Log in or reset your password to proceed.',
  signup_email_exists_error_alert_cancel: shared('Cancel', 'en'),
  signup_email_exists_error_alert_login: shared('Log In', 'en'),
  signup_email_exists_error_alert_recover: shared('Reset Password', 'en'),
  signup_success_form_title: 'Registration Successful',
  signup_success_form_text:
    'Before you can log in to Brelvio, you need to activate your account. Click the activation link sent to your account. Can’t find it? Check your spam folder or request a new one.',
  signup_success_form_login_button: shared('Log In', 'en'),
  signup_success_form_send_link_again_button: 'Send the link again',
  signup_success_form_send_link_again_loading_message: shared('Loading...', 'en'),

  facebook_button_continue_text: 'Continue with Facebook',
  google_button_continue_text: 'Sign in with Google',
  facebook_button_connect_text: 'Connect with Facebook',
  google_button_connect_text: 'Connect with Google',
  facebook_button_disconnect_text: 'Disconnect from Facebook',
  google_button_disconnect_text: 'Disconnect from Google',
  facebook_button_logging_in_loading_overlay: 'Logging in with Facebook...',
  google_button_logging_in_loading_overlay: 'Logging in with Google...',
  facebook_button_connecting_loading_overlay: 'Connecting with Facebook...',
  google_button_connecting_loading_overlay: 'Connecting with Google...',
  facebook_button_disconnecting_loading_overlay: 'Disconnecting from Facebook...',
  google_button_disconnecting_loading_overlay: 'Disconnecting from Google...',
  provider_disconnecting_without_password_popup_header: 'Disconnect without password?',
  provider_disconnecting_without_password_popup_text:
    'You will be unable to log in until you set a password.',
  provider_disconnecting_without_password_popup_disconnect_button: shared('Disconnect', 'en'),
  provider_disconnecting_without_password_popup_cancel_button: shared('Cancel', 'en'),
  provider_stand_in_title: 'Trial sign-in: {0}',
  provider_stand_in_text:
    'This dialog stands in for {0}. The same name is the same person; the address may stay empty.',
  provider_stand_in_name_label: 'Name',

  welcome_container_no_email_text:
    'You are registering with {0} and we need a valid email address to continue.',
  provider_welcome_welcome_label: 'Welcome {0}',
  facebook_welcome_email_login_header: 'You are logging in with Facebook to',
  google_welcome_email_login_header: 'You are logging in with Google to',
  provider_welcome_continue_button: shared('Continue', 'en'),
  provider_welcome_email_label: shared('Email address', 'en'),
  google_welcome_error_189: 'Too much time has elapsed - please register again',

  data_security_title: 'You are in control.',
  data_security_registering_with_provider: 'You are registering with {0} with {1}',
  data_security_privacy_policy_message:
    'We use the information you choose to enter into Brelvio in accordance with our {0}. Your data is always stored and transmitted securely with AES-256 encryption.',
  data_security_privacy_policy_link: shared('Privacy Policy', 'en'),
  data_security_consent_native:
    'I consent to {0} storing and processing the information I choose to enter into Brelvio as necessary to provide the functionality of an account. I can withdraw this consent at any time by deleting my account.',
  data_security_consent_not_provided_toast:
    "Your consent is needed to continue. {0} cannot provide the app's functionality without storing and processing the information you choose to enter into Brelvio.",
  data_security_submit_button: 'Submit and Continue',
  data_security_web_eula_text: 'By registering, you agree to the {0}.',
  data_security_web_eula_link: shared('End User License Agreement', 'en'),

  eula_updated_form_title_text: 'End User License Agreement has been updated',
  eula_updated_message_1_text:
    "It's our responsibility to let you know when we update these terms. In this update:",
  eula_updated_message_2_text: "• we've re-written the terms to make them easier to read and understand",
  eula_updated_message_3_text:
    '• we commit to using and protecting your personal information in accordance with our {0}',
  eula_updated_message_3_privacy_policy: shared('Privacy Policy', 'en'),
  eula_updated_message_4_text:
    '• we reinforce that we will never disclose your personal information without explicit consent',
  eula_updated_link_message: 'By registering, you agree to the\n{0}',
  eula_updated_link_part: shared('End User License Agreement', 'en'),
  eula_updated_continue_button: 'Ok, Continue',

  password_checker_strength_label: 'Strength: {0}',
  password_checker_score_1: 'Poor',
  password_checker_score_2: 'Fair',
  password_checker_score_3: 'Good',
  password_checker_score_4: 'Excellent',
  password_checker_at_least_8_chars: 'Must contain at least 8 characters',
  password_checker_warning_straightRow: 'Straight rows of keys on your keyboard are easy to guess.',
  password_checker_warning_keyPattern: 'Short keyboard patterns are easy to guess.',
  password_checker_warning_simpleRepeat: 'Repeated characters like "aaa" are easy to guess.',
  password_checker_warning_extendedRepeat: 'Repeated character patterns like "abcabcabc" are easy to guess.',
  password_checker_warning_sequences: 'Common character sequences like "abc" are easy to guess.',
  password_checker_warning_recentYears: 'Recent years are easy to guess.',
  password_checker_warning_dates: 'Dates are easy to guess.',
  password_checker_warning_topTen: 'This is a heavily used password.',
  password_checker_warning_topHundred: 'This is a frequently used password.',
  password_checker_warning_common: 'This is a commonly used password.',
  password_checker_warning_similarToCommon: 'This is similar to a commonly used password.',
  password_checker_warning_wordByItself: 'Single words are easy to guess.',
  password_checker_warning_namesByThemselves: 'Single names or surnames are easy to guess.',
  password_checker_warning_commonNames: 'Common names and surnames are easy to guess.',
  password_checker_warning_userInputs: 'There should not be any personal or page related data.',

  reset_password_screen_header: shared('Reset Password', 'en'),
  reset_password_email_invalid_error: 'Email address is invalid',
  reset_password_reset_password_button: 'Request Password Reset',
  reset_password_loading_text: 'Requesting password reset...',
  reset_password_success_text: shared('reset_password_success', 'en'),
  reset_password_top_new_label: "Forgot password?\nDon't worry, we'll help you reset it",
  reset_password_bottom_new_label:
    'Enter the email address associated with your account - an email will be sent with further instructions.',

  change_password_screen_header: 'Change Password',
  change_password_old_password_label: 'Old password',
  change_password_new_password_label: 'New password',
  change_password_new_password_too_short_error: 'Too short - must contain at least 6 characters',
  change_password_button_text: 'Change Password',
  change_password_loading_text: 'Changing password...',
  change_password_success_text: 'Password changed successfully',

  change_email_screen_header: 'Change Email Address',
  change_email_old_email_label: 'Old email address',
  change_email_new_email_label: 'New email address',
  change_email_new_email_invalid_error: 'Email address is invalid',
  change_email_password_label: shared('Password', 'en'),
  change_email_button_text: 'Change Email Address',
  change_email_loading_text: 'Changing Email Address...',
  change_email_success_text:
    'Change email request is sent successfully, check your new email box (please also check Spam/Junk folder)',

  logout_logging_out_message_for_overlay: 'Logging out...',
  logout_diary_returns_text:
    'You are logged out. Your diary is kept in your account and comes back when you log in again.',
  logout_diary_stays_title: 'Your diary is still on this device',
  logout_diary_stays_text:
    'Your device could not remove it. Please free some space and keep Brelvio open meanwhile: it goes on trying.',
  logout_sync_failed_title: 'Sync failed during logout',
  logout_sync_failed_message: 'You have unsynced data which will be lost if you will force logout.',
  logout_sync_failed_force_logout_button: 'Logout and lose data',
  logout_sync_failed_try_again_button: 'Retry sync',
  logout_sync_failed_cancel_button: shared('Cancel', 'en'),
};
