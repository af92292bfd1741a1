/*
 * Holds the guide's Spanish texts under the keys that the English catalog sets. Six of them are
 * looked up in the shared catalog by their English wording, so the first argument of shared is a
 * key and must not be translated. The second names the language and has to stay 'es'. The English
 * catalog is imported for its type alone and leaves no import behind when the program runs.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The texts use the formal "usted", as in "compruebe" and "Tiene", and new ones should match. The
 * introduction ends in "compruebe que:", so each point has to read on from there as a clause:
 * "Está en un lugar…", "Dispone de 15 minutos…". In the disclaimer "nuestro {0}" asks for a
 * masculine noun and "nuestra {1}" for a feminine one, so swapping the placeholders means swapping
 * these words too. "Bloqueado" and "completados" are masculine to agree with "módulo"; another
 * noun for a module could change both.
 */
export const es: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: 'No tiene acceso a Vuvi Rovaz',
  pain_guide_not_logged_in_error: shared('Log In', 'es'),

  pain_guide_card_featured_articles_title: 'Contenido recomendado',
  pain_guide_card_featured_articles_view_all_button: 'Ver todo',
  pain_guide_home_bookmarked_content_category_title: 'Contenido guardado',
  pain_guide_home_bookmarked_content_empty: 'Aún no hay contenido guardado',
  pain_guide_home_content_by_category_title: 'Contenido por categoría',
  pain_guide_home_about_pain_category: 'Entender el dolor',
  pain_guide_home_coping_strategy_category: 'Cómo afrontarlo',
  pain_guide_home_treatments_category: 'Tratamientos',
  pain_guide_home_user_stories_category: 'Testimonios',

  pain_guide_card_programs_title: 'Programas',
  pain_guide_card_show_completed_button: 'Ver completados',
  pain_guide_card_hide_completed_button: 'Ocultar completados',
  pain_guide_program_locked_text: 'Bloqueado',
  pain_guide_program_locked_message: 'Este módulo se abre cuando haya completado el anterior.',
  pain_guide_program_title: 'Programa',
  pain_guide_program_retrieve_error_button: 'No se pudo cargar el programa',
  pain_guide_program_retry_button: shared('Retry', 'es'),

  pain_guide_introduction_title: '¿Empezamos?',
  pain_guide_introduction_text:
    'Este es un programa autoguiado con lecturas, audios y actividades interactivas.\nAntes de empezar, compruebe que:',
  pain_guide_introduction_point1: 'Está en un lugar tranquilo y cómodo.',
  pain_guide_introduction_point2: 'Dispone de 15 minutos sin interrupciones.',
  pain_guide_introduction_point3: 'Tiene ánimo para explorar el dolor y las emociones a su ritmo.',
  pain_guide_introduction_continue_button: 'Continuar ahora',
  pain_guide_introduction_dismiss_button: 'Volveré más tarde',

  pain_guide_content_add_bookmark_header_button: 'Guardar contenido',
  pain_guide_content_remove_bookmark_header_button: 'Quitar de guardados',
  pain_guide_content_retrieve_error: 'No se pudo cargar el contenido',
  pain_guide_related_articles_title: 'Artículos relacionados',

  pain_guide_content_feedback_title: '¿Le ha resultado útil?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'es'),
  pain_guide_content_feedback_no_button: shared('No', 'es'),
  pain_guide_content_feedback_additional_field_text: 'Más comentarios',
  pain_guide_content_feedback_send_button: 'Enviar comentario',
  pain_guide_content_feedback_update_button: 'Actualizar comentario',
  pain_guide_content_feedback_success_message: 'Comentario actualizado',
  pain_guide_content_feedback_disclaimer_text:
    'Lo que escriba aquí NO se hará público. Solo se usará para mejorar la aplicación. Para saber cómo protegemos sus datos, consulte nuestro {0} y nuestra {1}.',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'es'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'es'),
};
