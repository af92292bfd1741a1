/*
 * Supplies the Spanish wording for the login, registration, account-change and logout texts, under
 * the same keys as the English object. Both en and Translation come in through import type, which
 * is erased when compiling, so these two imports load nothing at run time and en can't serve here
 * as a fallback value. The shared import is the one with a runtime effect: it has to be loaded
 * before the object is built, because the object calls it while being created. Captions that
 * recur, such as the one for 'Log In', go through shared(), and the literals address the user
 * formally as usted.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The first argument of shared() stays as it is in en, whether an English phrase such as 'Log In'
 * or an identifier such as 'reset_password_success': it is a key, and translating it would ask for
 * a different entry. The locale argument is what changes. Placeholders keep their numbers while
 * the words around them may move: with A for {0}, provider_welcome_welcome_label gives 'Le damos
 * la bienvenida, A'. 'Baja' and 'Buena' are feminine to agree with 'Seguridad', so score_3 in the
 * strength label reads 'Seguridad: Buena'. The answer_lost texts keep 'Puede que', since a silent
 * server doesn't prove that the request failed.
 */
export const es: Translation<typeof en> = {
  login_header_app_name: 'Brelvio',
  login_screen_header: shared('Log In', 'es'),
  login_below_social_buttons: 'o inicie sesión con su correo',
  login_email_label: shared('Email address', 'es'),
  login_password_label: shared('Password', 'es'),
  login_login_button: shared('Log In', 'es'),
  login_sign_up_header: `${shared('Not registered yet', 'es')} {0}`,
  login_sign_up_button: shared('Register For Free', 'es'),
  login_reset_password_button: shared('Reset Password', 'es'),
  login_loading_text: 'Iniciando sesión…',
  login_logged_out_warning_text: 'Por seguridad, se ha cerrado su sesión. Vuelva a iniciarla para continuar',
  login_different_account_text:
    'Está intentando iniciar sesión con otra cuenta. Inténtelo de nuevo con la suya',
  login_diary_moves_text:
    'El diario de este dispositivo aún no tiene cuenta. Pasará a la cuenta con la que inicie sesión.',
  login_keep_diary_header: '¿Ya no puede iniciar sesión?',
  login_keep_diary_button: 'Conservar el diario sin cuenta',
  login_keep_diary_title: '¿Continuar sin cuenta?',
  login_keep_diary_text:
    'Todo su diario se queda en este dispositivo. Solo estará guardado aquí hasta que inicie sesión o se registre: entonces pasará entero a esa cuenta. Los informes, los artículos y los cuestionarios requieren una cuenta.',
  login_keep_diary_confirm: 'Conservar el diario',
  login_keep_diary_toast: 'Su diario se queda en este dispositivo',
  login_force_logout_header: 'o cierre la sesión y descarte los cambios sin guardar',
  login_force_logout_button: shared('Log Out', 'es'),
  login_force_logout_warning: 'Los registros sin sincronizar se perderán. ¿Desea continuar?',
  login_force_logout_question:
    'El diario se quitará de este dispositivo. Si su cuenta ya no existe, se perderá para siempre.',
  login_force_logout_warning_log_out: shared('Log Out', 'es'),
  login_force_logout_warning_cancel: shared('Cancel', 'es'),

  activation_required_title: 'Falta activar la cuenta',
  activation_required_message:
    'Abra el enlace de activación que le enviamos por correo. ¿No lo encuentra? Mire en la carpeta de spam o pida uno nuevo.',
  activation_resend_success:
    'Enlace enviado. Abra el enlace de activación del correo y después inicie sesión',
  activation_ok_button_text: shared('OK', 'es'),
  activation_resend_button_text: 'Pedir un enlace nuevo',

  password_needs_to_be_set_title: shared('Password Not Set', 'es'),
  password_needs_to_be_set_message: 'Inicie sesión con Facebook o Google, o cree una contraseña.',
  password_needs_to_be_set_set_password_button: shared('Set Password', 'es'),
  password_needs_to_be_set_login_with_provider_button: shared('Log In', 'es'),
  password_needs_to_be_set_success_message: 'Ya puede crear una contraseña: revise su correo',
  password_needs_to_be_set_not_activated_title: 'No se puede iniciar sesión',
  password_needs_to_be_set_not_activated_message:
    'Debe activar su cuenta y crear una contraseña. Pruebe a iniciar sesión con Facebook.',
  password_needs_to_be_set_not_activated_cancel_button: shared('Cancel', 'es'),

  signup_screen_header: 'Registrarse',
  signup_below_social_buttons: 'o regístrese con su correo',
  signup_email_label: shared('Email address', 'es'),
  signup_email_invalid_error: 'El correo electrónico no es válido',
  signup_password_label: shared('Password', 'es'),
  signup_login_button_header: shared('already_registered', 'es'),
  signup_login_button: shared('Log In', 'es'),
  signup_signup_button: 'Registrarse',
  signup_loading_text: 'Creando la cuenta…',
  signup_answer_lost_text:
    'El servidor no ha respondido. Puede que su cuenta se haya creado de todos modos: busque nuestro correo antes de volver a intentarlo.',
  account_change_answer_lost_text:
    'El servidor no ha respondido. Puede que su cambio se haya guardado de todos modos.',
  account_deletion_answer_lost_text:
    'El servidor no ha respondido. Puede que su cuenta se haya eliminado de todos modos: inténtelo de nuevo para comprobarlo.',
  signup_email_exists_error_alert_title: 'No se puede usar este correo',
  signup_email_exists_error_alert_message:
    'El correo ya está en uso. Inicie sesión o restablezca su contraseña para continuar.',
  signup_email_exists_error_alert_cancel: shared('Cancel', 'es'),
  signup_email_exists_error_alert_login: shared('Log In', 'es'),
  signup_email_exists_error_alert_recover: shared('Reset Password', 'es'),
  signup_success_form_title: 'Cuenta creada',
  signup_success_form_text:
    'Antes de iniciar sesión en Brelvio debe activar su cuenta. Abra el enlace de activación que le enviamos por correo. ¿No lo encuentra? Mire en la carpeta de spam o pida uno nuevo.',
  signup_success_form_login_button: shared('Log In', 'es'),
  signup_success_form_send_link_again_button: 'Enviar el enlace de nuevo',
  signup_success_form_send_link_again_loading_message: shared('Loading...', 'es'),

  facebook_button_continue_text: 'Continuar con Facebook',
  google_button_continue_text: 'Iniciar sesión con Google',
  facebook_button_connect_text: 'Vincular con Facebook',
  google_button_connect_text: 'Vincular con Google',
  facebook_button_disconnect_text: 'Desvincular de Facebook',
  google_button_disconnect_text: 'Desvincular de Google',
  facebook_button_logging_in_loading_overlay: 'Iniciando sesión con Facebook…',
  google_button_logging_in_loading_overlay: 'Iniciando sesión con Google…',
  facebook_button_connecting_loading_overlay: 'Vinculando con Facebook…',
  google_button_connecting_loading_overlay: 'Vinculando con Google…',
  facebook_button_disconnecting_loading_overlay: 'Desvinculando de Facebook…',
  google_button_disconnecting_loading_overlay: 'Desvinculando de Google…',
  provider_disconnecting_without_password_popup_header: '¿Desvincular sin contraseña?',
  provider_disconnecting_without_password_popup_text:
    'No podrá iniciar sesión hasta que cree una contraseña.',
  provider_disconnecting_without_password_popup_disconnect_button: shared('Disconnect', 'es'),
  provider_disconnecting_without_password_popup_cancel_button: shared('Cancel', 'es'),
  provider_stand_in_title: 'Acceso de prueba: {0}',
  provider_stand_in_text:
    'Este cuadro sustituye a {0}. El mismo nombre es la misma persona; el correo puede quedar vacío.',
  provider_stand_in_name_label: 'Nombre',

  welcome_container_no_email_text:
    'Se está registrando con {0} y necesitamos un correo válido para continuar.',
  provider_welcome_welcome_label: 'Le damos la bienvenida, {0}',
  facebook_welcome_email_login_header: 'Va a iniciar sesión con Facebook como',
  google_welcome_email_login_header: 'Va a iniciar sesión con Google como',
  provider_welcome_continue_button: shared('Continue', 'es'),
  provider_welcome_email_label: shared('Email address', 'es'),
  google_welcome_error_189: 'Ha pasado demasiado tiempo. Regístrese de nuevo',

  data_security_title: 'Usted tiene el control.',
  data_security_registering_with_provider: 'Se está registrando con {0} como {1}',
  data_security_privacy_policy_message:
    'Usamos la información que usted decide introducir en Brelvio conforme a nuestra {0}. Sus datos siempre se guardan y se transmiten de forma segura con cifrado AES-256.',
  data_security_privacy_policy_link: shared('Privacy Policy', 'es'),
  data_security_consent_native:
    'Doy mi consentimiento para que {0} guarde y trate la información que decida introducir en Brelvio en la medida necesaria para ofrecer las funciones de una cuenta. Puedo retirarlo en cualquier momento eliminando mi cuenta.',
  data_security_consent_not_provided_toast:
    'Necesitamos su consentimiento para continuar. {0} no puede ofrecer las funciones de la aplicación sin guardar y tratar la información que introduzca en Brelvio.',
  data_security_submit_button: 'Aceptar y continuar',
  data_security_web_eula_text: 'Al registrarse, acepta el {0}.',
  data_security_web_eula_link: shared('End User License Agreement', 'es'),

  eula_updated_form_title_text: 'Se ha actualizado el contrato de licencia',
  eula_updated_message_1_text:
    'Es nuestro deber avisarle cuando cambiamos estas condiciones. En esta actualización:',
  eula_updated_message_2_text:
    '• hemos reescrito las condiciones para que sean más fáciles de leer y entender',
  eula_updated_message_3_text:
    '• nos comprometemos a usar y proteger sus datos personales conforme a nuestra {0}',
  eula_updated_message_3_privacy_policy: shared('Privacy Policy', 'es'),
  eula_updated_message_4_text:
    '• reiteramos que nunca revelaremos sus datos personales sin su consentimiento expreso',
  eula_updated_link_message: 'Al registrarse, acepta el\n{0}',
  eula_updated_link_part: shared('End User License Agreement', 'es'),
  eula_updated_continue_button: 'De acuerdo, continuar',

  password_checker_strength_label: 'Seguridad: {0}',
  password_checker_score_1: 'Baja',
  password_checker_score_2: 'Aceptable',
  password_checker_score_3: 'Buena',
  password_checker_score_4: 'Excelente',
  password_checker_at_least_8_chars: 'Debe tener al menos 8 caracteres',
  password_checker_warning_straightRow: 'Las teclas seguidas del teclado son fáciles de adivinar.',
  password_checker_warning_keyPattern: 'Los patrones cortos de teclado son fáciles de adivinar.',
  password_checker_warning_simpleRepeat: 'Los caracteres repetidos como «aaa» son fáciles de adivinar.',
  password_checker_warning_extendedRepeat: 'Los patrones repetidos como «abcabcabc» son fáciles de adivinar.',
  password_checker_warning_sequences: 'Las secuencias comunes como «abc» son fáciles de adivinar.',
  password_checker_warning_recentYears: 'Los años recientes son fáciles de adivinar.',
  password_checker_warning_dates: 'Las fechas son fáciles de adivinar.',
  password_checker_warning_topTen: 'Es una de las contraseñas más usadas.',
  password_checker_warning_topHundred: 'Es una contraseña muy usada.',
  password_checker_warning_common: 'Es una contraseña común.',
  password_checker_warning_similarToCommon: 'Se parece a una contraseña común.',
  password_checker_warning_wordByItself: 'Una sola palabra es fácil de adivinar.',
  password_checker_warning_namesByThemselves: 'Un nombre o apellido solo es fácil de adivinar.',
  password_checker_warning_commonNames: 'Los nombres y apellidos comunes son fáciles de adivinar.',
  password_checker_warning_userInputs: 'No use datos personales ni relacionados con esta página.',

  reset_password_screen_header: shared('Reset Password', 'es'),
  reset_password_email_invalid_error: 'El correo electrónico no es válido',
  reset_password_reset_password_button: 'Pedir enlace',
  reset_password_loading_text: 'Enviando la solicitud…',
  reset_password_success_text: shared('reset_password_success', 'es'),
  reset_password_top_new_label: '¿Olvidó su contraseña?\nNo se preocupe, le ayudamos a cambiarla',
  reset_password_bottom_new_label:
    'Escriba el correo de su cuenta y le enviaremos un mensaje con los pasos a seguir.',

  change_password_screen_header: 'Cambiar contraseña',
  change_password_old_password_label: 'Contraseña actual',
  change_password_new_password_label: 'Contraseña nueva',
  change_password_new_password_too_short_error: 'Demasiado corta: al menos 6 caracteres',
  change_password_button_text: 'Cambiar contraseña',
  change_password_loading_text: 'Cambiando la contraseña…',
  change_password_success_text: 'Contraseña cambiada',

  change_email_screen_header: 'Cambiar correo',
  change_email_old_email_label: 'Correo actual',
  change_email_new_email_label: 'Correo nuevo',
  change_email_new_email_invalid_error: 'El correo electrónico no es válido',
  change_email_password_label: shared('Password', 'es'),
  change_email_button_text: 'Cambiar correo',
  change_email_loading_text: 'Cambiando el correo…',
  change_email_success_text: 'Solicitud enviada. Revise su nuevo correo (también la carpeta de spam)',

  logout_logging_out_message_for_overlay: 'Cerrando sesión…',
  logout_diary_returns_text:
    'Ha cerrado la sesión. Su diario está guardado en su cuenta y lo recuperará al volver a iniciar sesión.',
  logout_diary_stays_title: 'Su diario sigue en este dispositivo',
  logout_diary_stays_text:
    'Su dispositivo no ha podido borrarlo. Libere espacio y mantenga Brelvio abierto mientras tanto: se seguirá intentando.',
  logout_sync_failed_title: 'Error de sincronización al cerrar sesión',
  logout_sync_failed_message:
    'Tiene datos sin sincronizar que se perderán si cierra la sesión de todos modos.',
  logout_sync_failed_force_logout_button: 'Cerrar sesión y perder los datos',
  logout_sync_failed_try_again_button: 'Reintentar la sincronización',
  logout_sync_failed_cancel_button: shared('Cancel', 'es'),
};
