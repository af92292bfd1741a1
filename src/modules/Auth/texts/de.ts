/*
 * Holds the German texts for logging in, signing up, linking providers, consent, passwords,
 * changing the address and logging out. Texts written out here belong to this module, while
 * `shared(..., 'de')` takes the German wording from the common catalogue, so a change there
 * reaches every entry that uses the same key. The English catalogue is imported as a type only and
 * serves to check the keys, so none of its texts are loaded through this import.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Some keys are put together at run time: `WelcomeForm` builds
 * `${info.provider}_welcome_email_login_header`, so a search for the full key does not show every
 * use, and the `facebook_` and `google_` variants must keep matching names. Numbered placeholders
 * such as {0} belong to the text and must survive a rewording: with 'Google' as its first value,
 * `welcome_container_no_email_text` begins 'Sie registrieren sich mit Google.' In
 * `login_sign_up_header` the `shared` part is inserted when the module loads, while its {0} stays
 * in the string to be filled later.
 */
export const de: Translation<typeof en> = {
  login_header_app_name: 'Brelvio',
  login_screen_header: shared('Log In', 'de'),
  login_below_social_buttons: 'oder per E-Mail anmelden',
  login_email_label: shared('Email address', 'de'),
  login_password_label: shared('Password', 'de'),
  login_login_button: shared('Log In', 'de'),
  login_sign_up_header: `${shared('Not registered yet', 'de')} {0}`,
  login_sign_up_button: shared('Register For Free', 'de'),
  login_reset_password_button: shared('Reset Password', 'de'),
  login_loading_text: 'Anmeldung läuft …',
  login_logged_out_warning_text:
    'Sie wurden aus Sicherheitsgründen abgemeldet – bitte melden Sie sich erneut an',
  login_different_account_text:
    'Sie versuchen, sich mit einem anderen Konto anzumelden – bitte verwenden Sie Ihr eigenes Konto',
  login_diary_moves_text:
    'Das Tagebuch auf diesem Gerät gehört noch zu keinem Konto. Es kommt in das Konto, mit dem Sie sich anmelden.',
  login_keep_diary_header: 'Anmelden nicht mehr möglich?',
  login_keep_diary_button: 'Tagebuch ohne Konto behalten',
  login_keep_diary_title: 'Ohne Konto weitermachen?',
  login_keep_diary_text:
    'Ihr ganzes Tagebuch bleibt auf diesem Gerät. Es ist nur noch hier gespeichert, bis Sie sich anmelden oder registrieren: Dann kommt alles in dieses Konto. Für Berichte, Artikel und Fragebögen brauchen Sie ein Konto.',
  login_keep_diary_confirm: 'Tagebuch behalten',
  login_keep_diary_toast: 'Ihr Tagebuch bleibt auf diesem Gerät',
  login_force_logout_header: 'oder abmelden und nicht gespeicherte Änderungen verwerfen',
  login_force_logout_button: shared('Log Out', 'de'),
  login_force_logout_warning: 'Nicht synchronisierte Einträge gehen verloren. Möchten Sie fortfahren?',
  login_force_logout_question:
    'Das Tagebuch wird von diesem Gerät entfernt. Wenn es Ihr Konto nicht mehr gibt, ist das Tagebuch endgültig verloren.',
  login_force_logout_warning_log_out: shared('Log Out', 'de'),
  login_force_logout_warning_cancel: shared('Cancel', 'de'),

  activation_required_title: 'Aktivierung erforderlich',
  activation_required_message:
    'Öffnen Sie den Aktivierungslink, den wir Ihnen per E-Mail geschickt haben. Nicht gefunden? Sehen Sie im Spam-Ordner nach oder fordern Sie einen neuen an.',
  activation_resend_success:
    'Link gesendet – öffnen Sie den Aktivierungslink in der E-Mail und melden Sie sich dann an',
  activation_ok_button_text: shared('OK', 'de'),
  activation_resend_button_text: 'Neuen Link anfordern',

  password_needs_to_be_set_title: shared('Password Not Set', 'de'),
  password_needs_to_be_set_message:
    'Melden Sie sich mit Facebook oder Google an oder legen Sie ein Passwort fest.',
  password_needs_to_be_set_set_password_button: shared('Set Password', 'de'),
  password_needs_to_be_set_login_with_provider_button: shared('Log In', 'de'),
  password_needs_to_be_set_success_message:
    'Sie können jetzt ein Passwort festlegen – sehen Sie in Ihren E-Mails nach',
  password_needs_to_be_set_not_activated_title: 'Anmeldung nicht möglich',
  password_needs_to_be_set_not_activated_message:
    'Ihr Konto muss erst aktiviert werden und braucht ein Passwort. Melden Sie sich stattdessen mit Facebook an.',
  password_needs_to_be_set_not_activated_cancel_button: shared('Cancel', 'de'),

  signup_screen_header: 'Registrieren',
  signup_below_social_buttons: 'oder per E-Mail registrieren',
  signup_email_label: shared('Email address', 'de'),
  signup_email_invalid_error: 'Die E-Mail-Adresse ist ungültig',
  signup_password_label: shared('Password', 'de'),
  signup_login_button_header: shared('already_registered', 'de'),
  signup_login_button: shared('Log In', 'de'),
  signup_signup_button: 'Registrieren',
  signup_loading_text: 'Registrierung läuft …',
  signup_answer_lost_text:
    'Der Server hat nicht geantwortet. Ihr Konto wurde vielleicht trotzdem erstellt: Sehen Sie nach unserer E-Mail, bevor Sie es erneut versuchen.',
  account_change_answer_lost_text:
    'Der Server hat nicht geantwortet. Ihre Änderung wurde vielleicht trotzdem gespeichert.',
  account_deletion_answer_lost_text:
    'Der Server hat nicht geantwortet. Ihr Konto ist vielleicht trotzdem gelöscht: Versuchen Sie es noch einmal, dann sehen Sie es.',
  signup_email_exists_error_alert_title: 'Diese E-Mail-Adresse ist nicht möglich',
  signup_email_exists_error_alert_message:
    'Die E-Mail-Adresse wird schon verwendet. Melden Sie sich an oder setzen Sie Ihr Passwort zurück.',
  signup_email_exists_error_alert_cancel: shared('Cancel', 'de'),
  signup_email_exists_error_alert_login: shared('Log In', 'de'),
  signup_email_exists_error_alert_recover: shared('Reset Password', 'de'),
  signup_success_form_title: 'Registrierung erfolgreich',
  signup_success_form_text:
    'Bevor Sie sich bei Brelvio anmelden können, müssen Sie Ihr Konto aktivieren. Öffnen Sie dazu den Link in unserer E-Mail. Nicht gefunden? Sehen Sie im Spam-Ordner nach oder fordern Sie einen neuen an.',
  signup_success_form_login_button: shared('Log In', 'de'),
  signup_success_form_send_link_again_button: 'Link erneut senden',
  signup_success_form_send_link_again_loading_message: shared('Loading...', 'de'),

  facebook_button_continue_text: 'Weiter mit Facebook',
  google_button_continue_text: 'Mit Google anmelden',
  facebook_button_connect_text: 'Mit Facebook verknüpfen',
  google_button_connect_text: 'Mit Google verknüpfen',
  facebook_button_disconnect_text: 'Von Facebook trennen',
  google_button_disconnect_text: 'Von Google trennen',
  facebook_button_logging_in_loading_overlay: 'Anmeldung mit Facebook läuft …',
  google_button_logging_in_loading_overlay: 'Anmeldung mit Google läuft …',
  facebook_button_connecting_loading_overlay: 'Facebook wird verknüpft …',
  google_button_connecting_loading_overlay: 'Google wird verknüpft …',
  facebook_button_disconnecting_loading_overlay: 'Facebook wird getrennt …',
  google_button_disconnecting_loading_overlay: 'Google wird getrennt …',
  provider_disconnecting_without_password_popup_header: 'Ohne Passwort trennen?',
  provider_disconnecting_without_password_popup_text:
    'Sie können sich erst wieder anmelden, wenn Sie ein Passwort festgelegt haben.',
  provider_disconnecting_without_password_popup_disconnect_button: shared('Disconnect', 'de'),
  provider_disconnecting_without_password_popup_cancel_button: shared('Cancel', 'de'),
  provider_stand_in_title: 'Testanmeldung: {0}',
  provider_stand_in_text:
    'Dieser Dialog vertritt {0}. Gleicher Name heißt gleiche Person; die Adresse darf leer bleiben.',
  provider_stand_in_name_label: 'Name',

  welcome_container_no_email_text:
    'Sie registrieren sich mit {0}. Dafür brauchen wir noch eine gültige E-Mail-Adresse.',
  provider_welcome_welcome_label: 'Willkommen, {0}',
  facebook_welcome_email_login_header: 'Sie melden sich mit Facebook an als',
  google_welcome_email_login_header: 'Sie melden sich mit Google an als',
  provider_welcome_continue_button: shared('Continue', 'de'),
  provider_welcome_email_label: shared('Email address', 'de'),
  google_welcome_error_189: 'Es ist zu viel Zeit vergangen – bitte registrieren Sie sich erneut',

  data_security_title: 'Sie behalten die Kontrolle.',
  data_security_registering_with_provider: 'Sie registrieren sich über {0} mit {1}',
  data_security_privacy_policy_message:
    'Wir verwenden die Angaben, die Sie in Brelvio eintragen, gemäß unserer {0}. Ihre Daten werden stets sicher mit AES-256-Verschlüsselung gespeichert und übertragen.',
  data_security_privacy_policy_link: shared('Privacy Policy', 'de'),
  data_security_consent_native:
    'Ich willige ein, dass {0} die Angaben, die ich in Brelvio eintrage, speichert und verarbeitet, soweit es für die Funktionen eines Kontos nötig ist. Ich kann diese Einwilligung jederzeit widerrufen, indem ich mein Konto lösche.',
  data_security_consent_not_provided_toast:
    'Zum Fortfahren brauchen wir Ihre Einwilligung. {0} kann die Funktionen der App nicht anbieten, ohne Ihre Angaben in Brelvio zu speichern und zu verarbeiten.',
  data_security_submit_button: 'Bestätigen und weiter',
  data_security_web_eula_text: 'Mit der Registrierung akzeptieren Sie den {0}.',
  data_security_web_eula_link: shared('End User License Agreement', 'de'),

  eula_updated_form_title_text: 'Der Lizenzvertrag wurde aktualisiert',
  eula_updated_message_1_text: 'Wenn wir diese Bedingungen ändern, sagen wir Ihnen Bescheid. Das ist neu:',
  eula_updated_message_2_text:
    '• Wir haben die Bedingungen neu formuliert, damit sie leichter zu lesen und zu verstehen sind',
  eula_updated_message_3_text:
    '• Wir verpflichten uns, Ihre persönlichen Daten gemäß unserer {0} zu verwenden und zu schützen',
  eula_updated_message_3_privacy_policy: shared('Privacy Policy', 'de'),
  eula_updated_message_4_text:
    '• Wir bekräftigen, dass wir Ihre persönlichen Daten nie ohne Ihre ausdrückliche Einwilligung weitergeben',
  eula_updated_link_message: 'Mit der Registrierung akzeptieren Sie den\n{0}',
  eula_updated_link_part: shared('End User License Agreement', 'de'),
  eula_updated_continue_button: 'OK, weiter',

  password_checker_strength_label: 'Stärke: {0}',
  password_checker_score_1: 'Schwach',
  password_checker_score_2: 'Ausreichend',
  password_checker_score_3: 'Gut',
  password_checker_score_4: 'Sehr gut',
  password_checker_at_least_8_chars: 'Mindestens 8 Zeichen',
  password_checker_warning_straightRow: 'Nebeneinanderliegende Tasten sind leicht zu erraten.',
  password_checker_warning_keyPattern: 'Kurze Tastaturmuster sind leicht zu erraten.',
  password_checker_warning_simpleRepeat: 'Wiederholte Zeichen wie „aaa“ sind leicht zu erraten.',
  password_checker_warning_extendedRepeat: 'Wiederholte Muster wie „abcabcabc“ sind leicht zu erraten.',
  password_checker_warning_sequences: 'Übliche Folgen wie „abc“ sind leicht zu erraten.',
  password_checker_warning_recentYears: 'Jahreszahlen der letzten Zeit sind leicht zu erraten.',
  password_checker_warning_dates: 'Ein Datum ist leicht zu erraten.',
  password_checker_warning_topTen: 'Dieses Passwort wird extrem oft verwendet.',
  password_checker_warning_topHundred: 'Dieses Passwort wird sehr oft verwendet.',
  password_checker_warning_common: 'Dieses Passwort wird oft verwendet.',
  password_checker_warning_similarToCommon: 'Das ähnelt einem oft verwendeten Passwort.',
  password_checker_warning_wordByItself: 'Einzelne Wörter sind leicht zu erraten.',
  password_checker_warning_namesByThemselves: 'Einzelne Vor- oder Nachnamen sind leicht zu erraten.',
  password_checker_warning_commonNames: 'Häufige Vor- und Nachnamen sind leicht zu erraten.',
  password_checker_warning_userInputs: 'Verwenden Sie nichts, was mit Ihnen oder dieser Seite zu tun hat.',

  reset_password_screen_header: shared('Reset Password', 'de'),
  reset_password_email_invalid_error: 'Die E-Mail-Adresse ist ungültig',
  reset_password_reset_password_button: 'Link anfordern',
  reset_password_loading_text: 'Link wird angefordert …',
  reset_password_success_text: shared('reset_password_success', 'de'),
  reset_password_top_new_label: 'Passwort vergessen?\nKeine Sorge, wir helfen Ihnen',
  reset_password_bottom_new_label:
    'Geben Sie die E-Mail-Adresse Ihres Kontos ein – Sie erhalten eine E-Mail mit den nächsten Schritten.',

  change_password_screen_header: 'Passwort ändern',
  change_password_old_password_label: 'Bisheriges Passwort',
  change_password_new_password_label: 'Neues Passwort',
  change_password_new_password_too_short_error: 'Zu kurz – mindestens 6 Zeichen',
  change_password_button_text: 'Passwort ändern',
  change_password_loading_text: 'Passwort wird geändert …',
  change_password_success_text: 'Das Passwort wurde geändert',

  change_email_screen_header: 'E-Mail-Adresse ändern',
  change_email_old_email_label: 'Bisherige E-Mail-Adresse',
  change_email_new_email_label: 'Neue E-Mail-Adresse',
  change_email_new_email_invalid_error: 'Die E-Mail-Adresse ist ungültig',
  change_email_password_label: shared('Password', 'de'),
  change_email_button_text: 'E-Mail-Adresse ändern',
  change_email_loading_text: 'E-Mail-Adresse wird geändert …',
  change_email_success_text:
    'Die Änderung wurde angefordert. Sehen Sie im neuen Postfach nach (auch im Spam-Ordner)',

  logout_logging_out_message_for_overlay: 'Abmeldung läuft …',
  logout_diary_returns_text:
    'Sie sind abgemeldet. Ihr Tagebuch liegt in Ihrem Konto und ist wieder da, sobald Sie sich anmelden.',
  logout_diary_stays_title: 'Ihr Tagebuch ist noch auf diesem Gerät',
  logout_diary_stays_text:
    'Ihr Gerät konnte es nicht löschen. Bitte schaffen Sie Speicherplatz und lassen Sie Brelvio so lange geöffnet: Es wird weiter versucht.',
  logout_sync_failed_title: 'Synchronisierung beim Abmelden fehlgeschlagen',
  logout_sync_failed_message:
    'Einige Daten sind noch nicht synchronisiert. Sie gehen verloren, wenn Sie sich trotzdem abmelden.',
  logout_sync_failed_force_logout_button: 'Abmelden und Daten verlieren',
  logout_sync_failed_try_again_button: 'Erneut synchronisieren',
  logout_sync_failed_cancel_button: shared('Cancel', 'de'),
};
