/*
 * Holds the guide's German texts under the same keys as the English ones. Words that other parts
 * of the app may use too, such as those for retrying or for yes and no, come from the shared
 * catalog, and the rest is written out here. The second argument of shared has to stay 'de', or a
 * single label would appear in another language. English is imported as a type only, so this file
 * doesn't load its texts.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The user is addressed as "Sie" throughout, so new texts should keep to that form. In the
 * disclaimer "unserem {0}" needs a masculine or neuter noun and "unserer {1}" a feminine one, so
 * the two placeholders can't trade places without a change to the words before them. The
 * introduction text ends in a colon because the three points continue it, and its line break parts
 * the description from that lead-in. The key ending in retrieve_error_button holds a message,
 * while the retry button has a text of its own.
 */
export const de: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: 'Sie haben keinen Zugang zu Vuvi Rovaz',
  pain_guide_not_logged_in_error: shared('Log In', 'de'),

  pain_guide_card_featured_articles_title: 'Für Sie empfohlen',
  pain_guide_card_featured_articles_view_all_button: 'Alle ansehen',
  pain_guide_home_bookmarked_content_category_title: 'Lesezeichen',
  pain_guide_home_bookmarked_content_empty: 'Sie haben noch keine Lesezeichen',
  pain_guide_home_content_by_category_title: 'Inhalte nach Thema',
  pain_guide_home_about_pain_category: 'Schmerz verstehen',
  pain_guide_home_coping_strategy_category: 'Mit Schmerz umgehen',
  pain_guide_home_treatments_category: 'Behandlungen',
  pain_guide_home_user_stories_category: 'Erfahrungsberichte',

  pain_guide_card_programs_title: 'Programme',
  pain_guide_card_show_completed_button: 'Erledigte zeigen',
  pain_guide_card_hide_completed_button: 'Erledigte ausblenden',
  pain_guide_program_locked_text: 'Gesperrt',
  pain_guide_program_locked_message: 'Dieses Modul öffnet sich, sobald Sie das vorige abgeschlossen haben.',
  pain_guide_program_title: 'Programm',
  pain_guide_program_retrieve_error_button: 'Das Programm konnte nicht geladen werden',
  pain_guide_program_retry_button: shared('Retry', 'de'),

  pain_guide_introduction_title: 'Bereit?',
  pain_guide_introduction_text:
    'In diesem Programm lesen, hören und üben Sie selbstständig.\nAchten Sie vor dem Start darauf:',
  pain_guide_introduction_point1: 'Sie sind an einem ruhigen, bequemen Ort.',
  pain_guide_introduction_point2: 'Sie sind 15 Minuten lang ungestört.',
  pain_guide_introduction_point3: 'Sie sind bereit, Schmerz und Gefühle in Ihrem Tempo zu erkunden.',
  pain_guide_introduction_continue_button: 'Jetzt fortfahren',
  pain_guide_introduction_dismiss_button: 'Ich komme später wieder',

  pain_guide_content_add_bookmark_header_button: 'Merken',
  pain_guide_content_remove_bookmark_header_button: 'Nicht mehr merken',
  pain_guide_content_retrieve_error: 'Der Inhalt konnte nicht geladen werden',
  pain_guide_related_articles_title: 'Verwandte Artikel',

  pain_guide_content_feedback_title: 'War dieser Inhalt hilfreich?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'de'),
  pain_guide_content_feedback_no_button: shared('No', 'de'),
  pain_guide_content_feedback_additional_field_text: 'Weitere Anmerkungen',
  pain_guide_content_feedback_send_button: 'Rückmeldung senden',
  pain_guide_content_feedback_update_button: 'Rückmeldung ändern',
  pain_guide_content_feedback_success_message: 'Rückmeldung gespeichert',
  pain_guide_content_feedback_disclaimer_text:
    'Was Sie hier schreiben, wird NICHT veröffentlicht. Es dient nur dazu, die App zu verbessern. Wie wir Ihre Daten schützen, steht in unserem {0} und unserer {1}.',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'de'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'de'),
};
