/*
 * Holds the French wording for the questionnaire screens under the keys of the English catalog.
 * Four labels, for closing, retrying, loading and logging in, are taken from the shared catalog
 * with 'fr' when the module is evaluated; the rest is written out here. Only types are imported
 * from en, which therefore adds no run-time dependency.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * French sets a space before a colon or an exclamation mark, so the one in 'Date limite :' belongs
 * to the text. The curly apostrophe, as in 'n’ont', does not end a single-quoted string and needs
 * no escape. The section header puts a comma before {1}, which avoids a preposition that would
 * have to agree with the inserted name.
 */
export const fr: Translation<typeof en> = {
  questionnaires_screen_header: 'Questionnaire',
  questionnaires_plural_screen_header: 'Questionnaires',
  questionnaires_section_header: 'Questionnaires pour {0}, {1}',
  questionnaire_due_date: 'Date limite :',
  questionnaire_last_completed: 'Dernière réponse :',
  questionnaire_completed_by: 'Rempli par : {0} le {1}',
  questionnaire_completed_by_update: 'Rempli à l’origine par : {0} le {1}',
  questionnaire_completed_update_response:
    'On vous demande de mettre à jour vos réponses. Essayez de répondre comme si vous étiez à la date d’origine.',
  questionnaire_submit_in_progress_text: 'Envoi de vos réponses…',
  questionnaire_submit_success_text: 'Merci d’avoir rempli le questionnaire !',
  questionnaire_submit_success_button: shared('Close', 'fr'),
  questionnaire_submit_error_text: 'Vos réponses n’ont pas pu être envoyées',
  questionnaire_submit_error_button: shared('Retry', 'fr'),
  questionnaire_completed_text: 'Questionnaires remplis :',
  questionnaire_completed_out_of_text: '{0} sur {1}',
  questionnaire_empty_text: 'Aucun questionnaire à remplir pour le moment.',
  questionnaire_enter_responses_button: 'Répondre',
  questionnaire_not_institution_member_text:
    'Aucun questionnaire à remplir pour le moment. Vérifiez que vous utilisez le bon compte.',
  questionnaire_status_text: 'État :',
  questionnaire_status_to_be_updated: 'À mettre à jour',
  questionnaire_status_to_be_completed: 'À remplir',
  questionnaire_status_recently_completed: 'Rempli récemment',
  questionnaire_loading_overlay: shared('Loading...', 'fr'),
  questionnaire_status_incomplete_text: 'Rempli en partie',
  questionnaire_layout_error_text:
    'Ce questionnaire ne peut pas être affiché. Merci de prévenir votre clinique.',
  not_logged_in_scene_text: 'Connectez-vous pour continuer',
  not_logged_in_button_text: shared('Log In', 'fr'),
};
