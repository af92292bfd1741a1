/*
 * Holds the Spanish wording for the questionnaire screens, keyed like the English catalog. Buttons
 * for closing, retrying and logging in, and the loading text, are looked up in the shared catalog
 * with 'es' as the module is evaluated, so their wording is changed there and not here. The
 * imports of Translation and en vanish at run time, being types.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Values are placed by number: 3 and 4 in questionnaire_completed_out_of_text read '3 de 4'. In
 * the two completed_by texts 'el' stands before {1}, so that slot has to stay the date and {0} the
 * person. Requests use the formal address, as in 'Compruebe' and 'Avise', and a new text should
 * keep to it.
 */
export const es: Translation<typeof en> = {
  questionnaires_screen_header: 'Cuestionario',
  questionnaires_plural_screen_header: 'Cuestionarios',
  questionnaires_section_header: 'Cuestionarios para {0} en {1}',
  questionnaire_due_date: 'Fecha límite:',
  questionnaire_last_completed: 'Completado por última vez:',
  questionnaire_completed_by: 'Completado por: {0} el {1}',
  questionnaire_completed_by_update: 'Completado originalmente por: {0} el {1}',
  questionnaire_completed_update_response:
    'Se le ha pedido que actualice sus respuestas. Intente responder como lo habría hecho en la fecha original.',
  questionnaire_submit_in_progress_text: 'Enviando sus respuestas…',
  questionnaire_submit_success_text: '¡Gracias por completar el cuestionario!',
  questionnaire_submit_success_button: shared('Close', 'es'),
  questionnaire_submit_error_text: 'No se pudieron enviar sus respuestas',
  questionnaire_submit_error_button: shared('Retry', 'es'),
  questionnaire_completed_text: 'Cuestionarios completados:',
  questionnaire_completed_out_of_text: '{0} de {1}',
  questionnaire_empty_text: 'Ahora no hay cuestionarios pendientes.',
  questionnaire_enter_responses_button: 'Responder',
  questionnaire_not_institution_member_text:
    'Ahora no hay cuestionarios pendientes. Compruebe que ha iniciado sesión con la cuenta correcta.',
  questionnaire_status_text: 'Estado:',
  questionnaire_status_to_be_updated: 'Por actualizar',
  questionnaire_status_to_be_completed: 'Por completar',
  questionnaire_status_recently_completed: 'Completado hace poco',
  questionnaire_loading_overlay: shared('Loading...', 'es'),
  questionnaire_status_incomplete_text: 'Completado en parte',
  questionnaire_layout_error_text: 'No se puede mostrar este cuestionario. Avise a su clínica.',
  not_logged_in_scene_text: 'Inicie sesión para continuar',
  not_logged_in_button_text: shared('Log In', 'es'),
};
