/*
 * Holds the English wording for the questionnaire screens and gives the translations their shape:
 * the catalogs beside it take typeof en as the argument of their type. The loading and login
 * labels come from the shared catalog with 'en', while the texts of the two submit buttons are
 * written out here.
 */
import { shared } from '@/core/catalogs/shared';

/**
 * There is no type annotation, so the keys are just those written here, and a change to one
 * reaches the type of each translation. Without as const the literals widen to string, which
 * leaves other languages free to differ in wording. The numbers in braces set the meaning for the
 * translations: in questionnaire_completed_by, {0} is who and {1} is when.
 */
export const en = {
  questionnaires_screen_header: 'Questionnaire',
  questionnaires_plural_screen_header: 'Questionnaires',
  questionnaires_section_header: 'Questionnaires for {0} at {1}',
  questionnaire_due_date: 'Due date:',
  questionnaire_last_completed: 'Last Completed:',
  questionnaire_completed_by: 'Completed by: {0} on {1}',
  questionnaire_completed_by_update: 'Originally Completed by: {0} on {1}',
  questionnaire_completed_update_response:
    "You have been asked to update your questionnaire's response. Please try to answer as if you were answering on the originally-completed date.",
  questionnaire_submit_in_progress_text: 'Sending questionnaire result to server...',
  questionnaire_submit_success_text: 'Thank you for completing questionnaire!',
  questionnaire_submit_success_button: 'Close',
  questionnaire_submit_error_text: 'Error happened while trying to send results to server',
  questionnaire_submit_error_button: 'Retry',
  questionnaire_completed_text: 'Questionnaires Completed:',
  questionnaire_completed_out_of_text: '{0} out of {1}',
  questionnaire_empty_text: 'No questionnaires need to be completed at this time.',
  questionnaire_enter_responses_button: 'Enter Responses',
  questionnaire_not_institution_member_text:
    'No questionnaires need to be completed at this time - please make sure you are logged in to the correct account',
  questionnaire_status_text: 'Status:',
  questionnaire_status_to_be_updated: 'To be updated',
  questionnaire_status_to_be_completed: 'To be completed',
  questionnaire_status_recently_completed: 'Recently completed',
  questionnaire_loading_overlay: shared('Loading...', 'en'),
  questionnaire_status_incomplete_text: 'Partially completed',
  questionnaire_layout_error_text: "This questionnaire can't be shown. Please tell your clinic.",
  not_logged_in_scene_text: 'Please log in to continue',
  not_logged_in_button_text: shared('Log In', 'en'),
};
