/*
 * Holds the German wording for the questionnaire screens as a flat object of keys and texts. The
 * labels for closing, retrying, loading and logging in come from the shared catalog, asked for
 * with 'de' while the module is evaluated; the other entries are literals. Translation and en are
 * imported as types alone, so nothing here loads the English texts at run time.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type is derived from en, so a key is added or renamed there first and then here. The numbers
 * in braces go by meaning: 2 and 5 in questionnaire_completed_out_of_text read '2 von 5'. Dropping
 * one while rewording loses that value. The sentences address the reader as Sie.
 */
export const de: Translation<typeof en> = {
  questionnaires_screen_header: 'Fragebogen',
  questionnaires_plural_screen_header: 'Fragebögen',
  questionnaires_section_header: 'Fragebögen für {0}, {1}',
  questionnaire_due_date: 'Fällig am:',
  questionnaire_last_completed: 'Zuletzt ausgefüllt:',
  questionnaire_completed_by: 'Ausgefüllt von: {0} am {1}',
  questionnaire_completed_by_update: 'Zuerst ausgefüllt von: {0} am {1}',
  questionnaire_completed_update_response:
    'Bitte überarbeiten Sie Ihre Antworten in diesem Fragebogen. Antworten Sie möglichst so, wie Sie es am Tag des ersten Ausfüllens getan hätten.',
  questionnaire_submit_in_progress_text: 'Ihre Antworten werden gesendet …',
  questionnaire_submit_success_text: 'Vielen Dank für Ihre Antworten!',
  questionnaire_submit_success_button: shared('Close', 'de'),
  questionnaire_submit_error_text: 'Ihre Antworten konnten nicht gesendet werden',
  questionnaire_submit_error_button: shared('Retry', 'de'),
  questionnaire_completed_text: 'Ausgefüllte Fragebögen:',
  questionnaire_completed_out_of_text: '{0} von {1}',
  questionnaire_empty_text: 'Zurzeit gibt es keine Fragebögen auszufüllen.',
  questionnaire_enter_responses_button: 'Ausfüllen',
  questionnaire_not_institution_member_text:
    'Zurzeit gibt es keine Fragebögen auszufüllen. Bitte prüfen Sie, ob Sie mit dem richtigen Konto angemeldet sind.',
  questionnaire_status_text: 'Status:',
  questionnaire_status_to_be_updated: 'Zu überarbeiten',
  questionnaire_status_to_be_completed: 'Auszufüllen',
  questionnaire_status_recently_completed: 'Kürzlich ausgefüllt',
  questionnaire_loading_overlay: shared('Loading...', 'de'),
  questionnaire_status_incomplete_text: 'Teilweise ausgefüllt',
  questionnaire_layout_error_text:
    'Dieser Fragebogen kann nicht angezeigt werden. Bitte sagen Sie Ihrer Klinik Bescheid.',
  not_logged_in_scene_text: 'Bitte melden Sie sich an',
  not_logged_in_button_text: shared('Log In', 'de'),
};
