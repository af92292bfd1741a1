/*
 * Gives a category its title in the app's language, found by the name that the server sends.
 */
import type { PainGuideCategory } from './model';
import { PainGuide } from './texts';

/** The server names its categories in English, whatever the language. */
const CATEGORIES_TRANSLATIONS = new Map<string, Parameters<typeof PainGuide.text>[0]>([
  ['Learn About Pain', 'pain_guide_home_about_pain_category'],
  ['Coping Strategies', 'pain_guide_home_coping_strategy_category'],
  ['Treatments', 'pain_guide_home_treatments_category'],
  ['User Stories', 'pain_guide_home_user_stories_category'],
]);

export function categoryTitle({ name }: PainGuideCategory): string {
  // The match is exact, including capitals. A name that isn't in the map is shown as it came, so a
  // new category still has a title.
  const key = CATEGORIES_TRANSLATIONS.get(name);
  return key ? PainGuide.text(key) : name;
}
