/*
 * Holds the French side of the authentication texts: an object literal, evaluated once on import,
 * that mixes shared() results for the locale 'fr' with sentences written in place. The type
 * checker alone works out typeof en, so a changed English key reaches this module as a change in
 * the type argument, not as a runtime value. Rewording an English literal leaves that type as it
 * was, since such literals count as plain string there. The matching French sentence therefore has
 * to be brought into line by hand, with no type error as a reminder.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Apostrophes are typographic (’) so that they can stand inside single-quoted strings, where a
 * straight one would end the literal. The words before a placeholder fix its grammar: 'vous
 * acceptez le {0}' needs a masculine singular noun phrase, and the score words are feminine to
 * suit 'Solidité', so score_3 gives 'Solidité : Bonne'. The \n in eula_updated_link_message and
 * reset_password_top_new_label is a real line break, and the bullets in
 * eula_updated_message_2_text to eula_updated_message_4_text belong to the strings. The
 * invalid-address sentence is repeated under signup_, reset_password_ and change_email_ keys, so
 * rewording it takes three edits.
 */
export const fr: Translation<typeof en> = {
  login_header_app_name: 'Brelvio',
  login_screen_header: shared('Log In', 'fr'),
  login_below_social_buttons: 'ou connectez-vous avec votre e-mail',
  login_email_label: shared('Email address', 'fr'),
  login_password_label: shared('Password', 'fr'),
  login_login_button: shared('Log In', 'fr'),
  login_sign_up_header: `${shared('Not registered yet', 'fr')} {0}`,
  login_sign_up_button: shared('Register For Free', 'fr'),
  login_reset_password_button: shared('Reset Password', 'fr'),
  login_loading_text: 'Connexion en cours…',
  login_logged_out_warning_text:
    'Par mesure de sécurité, votre session a été fermée. Reconnectez-vous pour continuer',
  login_different_account_text:
    'Vous essayez de vous connecter avec un autre compte. Réessayez avec le vôtre',
  login_diary_moves_text:
    'Le journal de cet appareil n’appartient encore à aucun compte. Il rejoindra le compte auquel vous vous connectez.',
  login_keep_diary_header: 'Vous ne pouvez plus vous connecter ?',
  login_keep_diary_button: 'Garder le journal sans compte',
  login_keep_diary_title: 'Continuer sans compte ?',
  login_keep_diary_text:
    'Tout votre journal reste sur cet appareil. Il n’est enregistré qu’ici jusqu’à ce que vous vous connectiez ou vous inscriviez : il rejoint alors ce compte en entier. Les rapports, les articles et les questionnaires nécessitent un compte.',
  login_keep_diary_confirm: 'Garder le journal',
  login_keep_diary_toast: 'Votre journal reste sur cet appareil',
  login_force_logout_header: 'ou déconnectez-vous et abandonnez les modifications non enregistrées',
  login_force_logout_button: shared('Log Out', 'fr'),
  login_force_logout_warning: 'Les relevés non synchronisés seront perdus. Voulez-vous continuer ?',
  login_force_logout_question:
    'Le journal sera retiré de cet appareil. Si votre compte n’existe plus, il sera définitivement perdu.',
  login_force_logout_warning_log_out: shared('Log Out', 'fr'),
  login_force_logout_warning_cancel: shared('Cancel', 'fr'),

  activation_required_title: 'Activation requise',
  activation_required_message:
    'Ouvrez le lien d’activation reçu par e-mail. Vous ne le trouvez pas ? Regardez dans vos courriers indésirables ou demandez-en un nouveau.',
  activation_resend_success: 'Lien envoyé. Ouvrez le lien d’activation reçu par e-mail, puis connectez-vous',
  activation_ok_button_text: shared('OK', 'fr'),
  activation_resend_button_text: 'Demander un nouveau lien',

  password_needs_to_be_set_title: shared('Password Not Set', 'fr'),
  password_needs_to_be_set_message: 'Connectez-vous avec Facebook ou Google, ou créez un mot de passe.',
  password_needs_to_be_set_set_password_button: shared('Set Password', 'fr'),
  password_needs_to_be_set_login_with_provider_button: shared('Log In', 'fr'),
  password_needs_to_be_set_success_message: 'Vous pouvez créer un mot de passe : consultez vos e-mails',
  password_needs_to_be_set_not_activated_title: 'Connexion impossible',
  password_needs_to_be_set_not_activated_message:
    'Votre compte doit être activé et avoir un mot de passe. Essayez plutôt de vous connecter avec Facebook.',
  password_needs_to_be_set_not_activated_cancel_button: shared('Cancel', 'fr'),

  signup_screen_header: 'Inscription',
  signup_below_social_buttons: 'ou inscrivez-vous avec votre e-mail',
  signup_email_label: shared('Email address', 'fr'),
  signup_email_invalid_error: 'L’adresse e-mail n’est pas valide',
  signup_password_label: shared('Password', 'fr'),
  signup_login_button_header: shared('already_registered', 'fr'),
  signup_login_button: shared('Log In', 'fr'),
  signup_signup_button: 'S’inscrire',
  signup_loading_text: 'Inscription en cours…',
  signup_answer_lost_text:
    'Le serveur n’a pas répondu. Votre compte a peut-être été créé malgré tout : cherchez notre e-mail avant de réessayer.',
  account_change_answer_lost_text:
    'Le serveur n’a pas répondu. Votre modification a peut-être été enregistrée malgré tout.',
  account_deletion_answer_lost_text:
    'Le serveur n’a pas répondu. Votre compte a peut-être été supprimé malgré tout : réessayez pour le vérifier.',
  signup_email_exists_error_alert_title: 'Cette adresse e-mail n’est pas disponible',
  signup_email_exists_error_alert_message:
    'Cette adresse e-mail est déjà utilisée. Connectez-vous ou réinitialisez votre mot de passe pour continuer.',
  signup_email_exists_error_alert_cancel: shared('Cancel', 'fr'),
  signup_email_exists_error_alert_login: shared('Log In', 'fr'),
  signup_email_exists_error_alert_recover: shared('Reset Password', 'fr'),
  signup_success_form_title: 'Inscription réussie',
  signup_success_form_text:
    'Avant de vous connecter à Brelvio, vous devez activer votre compte. Ouvrez le lien d’activation reçu par e-mail. Vous ne le trouvez pas ? Regardez dans vos courriers indésirables ou demandez-en un nouveau.',
  signup_success_form_login_button: shared('Log In', 'fr'),
  signup_success_form_send_link_again_button: 'Renvoyer le lien',
  signup_success_form_send_link_again_loading_message: shared('Loading...', 'fr'),

  facebook_button_continue_text: 'Continuer avec Facebook',
  google_button_continue_text: 'Se connecter avec Google',
  facebook_button_connect_text: 'Associer à Facebook',
  google_button_connect_text: 'Associer à Google',
  facebook_button_disconnect_text: 'Dissocier de Facebook',
  google_button_disconnect_text: 'Dissocier de Google',
  facebook_button_logging_in_loading_overlay: 'Connexion avec Facebook…',
  google_button_logging_in_loading_overlay: 'Connexion avec Google…',
  facebook_button_connecting_loading_overlay: 'Association à Facebook…',
  google_button_connecting_loading_overlay: 'Association à Google…',
  facebook_button_disconnecting_loading_overlay: 'Dissociation de Facebook…',
  google_button_disconnecting_loading_overlay: 'Dissociation de Google…',
  provider_disconnecting_without_password_popup_header: 'Dissocier sans mot de passe ?',
  provider_disconnecting_without_password_popup_text:
    'Vous ne pourrez plus vous connecter tant que vous n’aurez pas créé de mot de passe.',
  provider_disconnecting_without_password_popup_disconnect_button: shared('Disconnect', 'fr'),
  provider_disconnecting_without_password_popup_cancel_button: shared('Cancel', 'fr'),
  provider_stand_in_title: 'Connexion d’essai : {0}',
  provider_stand_in_text:
    'Cette fenêtre remplace {0}. Le même nom désigne la même personne ; l’adresse peut rester vide.',
  provider_stand_in_name_label: 'Nom',

  welcome_container_no_email_text:
    'Vous vous inscrivez avec {0} et nous avons besoin d’une adresse e-mail valide pour continuer.',
  provider_welcome_welcome_label: 'Bienvenue {0}',
  facebook_welcome_email_login_header: 'Vous vous connectez avec Facebook au compte',
  google_welcome_email_login_header: 'Vous vous connectez avec Google au compte',
  provider_welcome_continue_button: shared('Continue', 'fr'),
  provider_welcome_email_label: shared('Email address', 'fr'),
  google_welcome_error_189: 'Trop de temps s’est écoulé. Recommencez l’inscription',

  data_security_title: 'Vous gardez le contrôle.',
  data_security_registering_with_provider: 'Vous vous inscrivez via {0} avec {1}',
  data_security_privacy_policy_message:
    'Nous utilisons les informations que vous choisissez de saisir dans Brelvio conformément à notre {0}. Vos données sont toujours stockées et transmises de façon sécurisée, avec un chiffrement AES-256.',
  data_security_privacy_policy_link: shared('Privacy Policy', 'fr'),
  data_security_consent_native:
    'J’autorise {0} à stocker et à traiter les informations que je choisis de saisir dans Brelvio dans la mesure nécessaire au fonctionnement d’un compte. Je peux retirer ce consentement à tout moment en supprimant mon compte.',
  data_security_consent_not_provided_toast:
    'Votre consentement est nécessaire pour continuer. {0} ne peut pas fournir les fonctions de l’application sans stocker ni traiter les informations que vous saisissez dans Brelvio.',
  data_security_submit_button: 'Valider et continuer',
  data_security_web_eula_text: 'En vous inscrivant, vous acceptez le {0}.',
  data_security_web_eula_link: shared('End User License Agreement', 'fr'),

  eula_updated_form_title_text: 'Le contrat de licence a été mis à jour',
  eula_updated_message_1_text:
    'Nous devons vous informer lorsque ces conditions changent. Dans cette mise à jour :',
  eula_updated_message_2_text:
    '• nous avons réécrit les conditions pour les rendre plus faciles à lire et à comprendre',
  eula_updated_message_3_text:
    '• nous nous engageons à utiliser et à protéger vos données personnelles conformément à notre {0}',
  eula_updated_message_3_privacy_policy: shared('Privacy Policy', 'fr'),
  eula_updated_message_4_text:
    '• nous réaffirmons que nous ne divulguerons jamais vos données personnelles sans votre accord explicite',
  eula_updated_link_message: 'En vous inscrivant, vous acceptez le\n{0}',
  eula_updated_link_part: shared('End User License Agreement', 'fr'),
  eula_updated_continue_button: 'D’accord, continuer',

  password_checker_strength_label: 'Solidité : {0}',
  password_checker_score_1: 'Faible',
  password_checker_score_2: 'Moyenne',
  password_checker_score_3: 'Bonne',
  password_checker_score_4: 'Excellente',
  password_checker_at_least_8_chars: 'Au moins 8 caractères',
  password_checker_warning_straightRow: 'Les touches qui se suivent sur le clavier sont faciles à deviner.',
  password_checker_warning_keyPattern: 'Les motifs courts sur le clavier sont faciles à deviner.',
  password_checker_warning_simpleRepeat: 'Les caractères répétés comme « aaa » sont faciles à deviner.',
  password_checker_warning_extendedRepeat: 'Les motifs répétés comme « abcabcabc » sont faciles à deviner.',
  password_checker_warning_sequences: 'Les suites courantes comme « abc » sont faciles à deviner.',
  password_checker_warning_recentYears: 'Les années récentes sont faciles à deviner.',
  password_checker_warning_dates: 'Les dates sont faciles à deviner.',
  password_checker_warning_topTen: 'C’est l’un des mots de passe les plus utilisés.',
  password_checker_warning_topHundred: 'Ce mot de passe est très utilisé.',
  password_checker_warning_common: 'Ce mot de passe est courant.',
  password_checker_warning_similarToCommon: 'Cela ressemble à un mot de passe courant.',
  password_checker_warning_wordByItself: 'Un mot seul est facile à deviner.',
  password_checker_warning_namesByThemselves: 'Un prénom ou un nom seul est facile à deviner.',
  password_checker_warning_commonNames: 'Les prénoms et noms courants sont faciles à deviner.',
  password_checker_warning_userInputs: 'Évitez les données personnelles ou liées à cette page.',

  reset_password_screen_header: shared('Reset Password', 'fr'),
  reset_password_email_invalid_error: 'L’adresse e-mail n’est pas valide',
  reset_password_reset_password_button: 'Demander la réinitialisation',
  reset_password_loading_text: 'Envoi de la demande…',
  reset_password_success_text: shared('reset_password_success', 'fr'),
  reset_password_top_new_label: 'Mot de passe oublié ?\nPas d’inquiétude, nous allons vous aider',
  reset_password_bottom_new_label:
    'Saisissez l’adresse e-mail de votre compte : vous recevrez un message avec la marche à suivre.',

  change_password_screen_header: 'Changer de mot de passe',
  change_password_old_password_label: 'Ancien mot de passe',
  change_password_new_password_label: 'Nouveau mot de passe',
  change_password_new_password_too_short_error: 'Trop court : au moins 6 caractères',
  change_password_button_text: 'Changer de mot de passe',
  change_password_loading_text: 'Changement du mot de passe…',
  change_password_success_text: 'Le mot de passe a été changé',

  change_email_screen_header: 'Changer l’e-mail',
  change_email_old_email_label: 'Ancienne adresse e-mail',
  change_email_new_email_label: 'Nouvelle adresse e-mail',
  change_email_new_email_invalid_error: 'L’adresse e-mail n’est pas valide',
  change_email_password_label: shared('Password', 'fr'),
  change_email_button_text: 'Changer l’e-mail',
  change_email_loading_text: 'Changement de l’adresse e-mail…',
  change_email_success_text:
    'Demande envoyée. Consultez votre nouvelle boîte mail (et les courriers indésirables)',

  logout_logging_out_message_for_overlay: 'Déconnexion en cours…',
  logout_diary_returns_text:
    'Votre session est fermée. Votre journal est conservé dans votre compte : vous le retrouverez en vous reconnectant.',
  logout_diary_stays_title: 'Votre journal est encore sur cet appareil',
  logout_diary_stays_text:
    'Votre appareil n’a pas pu l’effacer. Libérez de l’espace et laissez Brelvio ouvert en attendant : de nouveaux essais sont en cours.',
  logout_sync_failed_title: 'Échec de la synchronisation à la déconnexion',
  logout_sync_failed_message:
    'Certaines données ne sont pas synchronisées. Elles seront perdues si vous forcez la déconnexion.',
  logout_sync_failed_force_logout_button: 'Se déconnecter et perdre les données',
  logout_sync_failed_try_again_button: 'Relancer la synchronisation',
  logout_sync_failed_cancel_button: shared('Cancel', 'fr'),
};
