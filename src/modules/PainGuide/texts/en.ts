/*
 * Holds the guide's English texts, and with them the set of keys: the other languages take their
 * type from this object. A key added, renamed or removed here therefore concerns each of those
 * catalogs too. The object is declared without "as const", so its written-out texts have the type
 * string, and a translation isn't tied to the English words.
 */
import { shared } from '@/core/catalogs/shared';

/**
 * "Login" and "EULA" are written out here, while the other languages take the matching texts from
 * the shared catalog, so a change there doesn't reach these two. {0} and {1} in the disclaimer are
 * places for other texts and must survive any rewording; one "our" serves both. The introduction's
 * points are full sentences that follow its closing colon, and the 15 minutes in the second are
 * repeated in each translation. Texts with a straight apostrophe stand in double quotes, which
 * saves escaping it.
 */
export const en = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: "You don't have access to Vuvi Rovaz",
  pain_guide_not_logged_in_error: 'Login',

  pain_guide_card_featured_articles_title: 'Recommended Content',
  pain_guide_card_featured_articles_view_all_button: 'View all',
  pain_guide_home_bookmarked_content_category_title: 'Bookmarked content',
  pain_guide_home_bookmarked_content_empty: 'There is no bookmarked content yet',
  pain_guide_home_content_by_category_title: 'Content by Category',
  pain_guide_home_about_pain_category: 'Learn About Pain',
  pain_guide_home_coping_strategy_category: 'Coping Strategies',
  pain_guide_home_treatments_category: 'Treatments',
  pain_guide_home_user_stories_category: 'User Stories',

  pain_guide_card_programs_title: 'Programs',
  pain_guide_card_show_completed_button: 'Show completed',
  pain_guide_card_hide_completed_button: 'Hide completed',
  pain_guide_program_locked_text: 'Locked',
  pain_guide_program_locked_message: 'This module opens once you have completed the one before it.',
  pain_guide_program_title: 'Program',
  pain_guide_program_retrieve_error_button: 'Failed to retrieve program',
  pain_guide_program_retry_button: shared('Retry', 'en'),

  pain_guide_introduction_title: 'Ready to start?',
  pain_guide_introduction_text:
    'This is a self-guided program with reading, listening, and interactive activities.\nBefore you start, make sure:',
  pain_guide_introduction_point1: "You're in a quiet, comfortable space.",
  pain_guide_introduction_point2: 'You have 15 minutes of uninterrupted time.',
  pain_guide_introduction_point3: "You're ready to explore pain and emotions at your own pace.",
  pain_guide_introduction_continue_button: 'Continue now',
  pain_guide_introduction_dismiss_button: 'I’ll come back later',

  pain_guide_content_add_bookmark_header_button: 'Bookmark Content',
  pain_guide_content_remove_bookmark_header_button: 'Remove Bookmark',
  pain_guide_content_retrieve_error: 'Failed to retrieve content',
  pain_guide_related_articles_title: 'Related Articles',

  pain_guide_content_feedback_title: 'Was this content helpful?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'en'),
  pain_guide_content_feedback_no_button: shared('No', 'en'),
  pain_guide_content_feedback_additional_field_text: 'Additional feedback',
  pain_guide_content_feedback_send_button: 'Send Feedback',
  pain_guide_content_feedback_update_button: 'Update Feedback',
  pain_guide_content_feedback_success_message: 'Feedback updated',
  pain_guide_content_feedback_disclaimer_text:
    'Anything you write here as feedback will NOT be shared publicly. It will be only used for improving the user experience. To know more about how we protect your data please visit our {0} and {1}.',
  pain_guide_content_feedback_disclaimer_eula_text: 'EULA',
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'en'),
};
