/*
 * Holds the guide's French texts under the keys of the English catalog. The labels for logging in,
 * retrying, yes and no and the names of the two legal documents come from the shared catalog, so
 * their wording is changed there and not here. Each of these calls has to name 'fr' itself, since
 * nothing in this object tells shared which language it belongs to. The type import of the English
 * texts is erased when the code is built.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Apostrophes are the curved kind, so the texts can stand in single quotes without escapes; a
 * straight one would end the string early. Question marks and colons have a space before them, as
 * French spelling asks. The introduction ends in "vérifiez que :", and each point goes on from it
 * with "Vous". In the disclaimer "notre" fits a noun of either gender, so here the order of {0}
 * and {1} doesn't affect the grammar. "Verrouillé" and "terminés" agree with the masculine
 * "module".
 */
export const fr: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: 'Vous n’avez pas accès à Vuvi Rovaz',
  pain_guide_not_logged_in_error: shared('Log In', 'fr'),

  pain_guide_card_featured_articles_title: 'Contenus recommandés',
  pain_guide_card_featured_articles_view_all_button: 'Tout voir',
  pain_guide_home_bookmarked_content_category_title: 'Favoris',
  pain_guide_home_bookmarked_content_empty: 'Vous n’avez pas encore de favoris',
  pain_guide_home_content_by_category_title: 'Contenus par catégorie',
  pain_guide_home_about_pain_category: 'Comprendre la douleur',
  pain_guide_home_coping_strategy_category: 'Faire face',
  pain_guide_home_treatments_category: 'Traitements',
  pain_guide_home_user_stories_category: 'Témoignages',

  pain_guide_card_programs_title: 'Programmes',
  pain_guide_card_show_completed_button: 'Voir les terminés',
  pain_guide_card_hide_completed_button: 'Masquer les terminés',
  pain_guide_program_locked_text: 'Verrouillé',
  pain_guide_program_locked_message: 'Ce module s’ouvre une fois que vous avez terminé le précédent.',
  pain_guide_program_title: 'Programme',
  pain_guide_program_retrieve_error_button: 'Impossible de charger le programme',
  pain_guide_program_retry_button: shared('Retry', 'fr'),

  pain_guide_introduction_title: 'On commence ?',
  pain_guide_introduction_text:
    'Ce programme se suit en autonomie, avec lectures, écoutes et activités interactives.\nAvant de commencer, vérifiez que :',
  pain_guide_introduction_point1: 'Vous êtes dans un endroit calme et confortable.',
  pain_guide_introduction_point2: 'Vous avez 15 minutes sans interruption.',
  pain_guide_introduction_point3: 'Vous avez envie d’explorer douleur et émotions à votre rythme.',
  pain_guide_introduction_continue_button: 'Continuer maintenant',
  pain_guide_introduction_dismiss_button: 'Je reviendrai plus tard',

  pain_guide_content_add_bookmark_header_button: 'Ajouter aux favoris',
  pain_guide_content_remove_bookmark_header_button: 'Retirer des favoris',
  pain_guide_content_retrieve_error: 'Impossible de charger le contenu',
  pain_guide_related_articles_title: 'Articles liés',

  pain_guide_content_feedback_title: 'Ce contenu vous a-t-il été utile ?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'fr'),
  pain_guide_content_feedback_no_button: shared('No', 'fr'),
  pain_guide_content_feedback_additional_field_text: 'Autres remarques',
  pain_guide_content_feedback_send_button: 'Envoyer l’avis',
  pain_guide_content_feedback_update_button: 'Modifier l’avis',
  pain_guide_content_feedback_success_message: 'Avis mis à jour',
  pain_guide_content_feedback_disclaimer_text:
    'Ce que vous écrivez ici ne sera PAS rendu public et servira uniquement à améliorer l’application. Pour savoir comment nous protégeons vos données, consultez notre {0} et notre {1}.',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'fr'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'fr'),
};
