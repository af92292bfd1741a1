import { getLang } from '@/core/catalogs/getLang';
import type { Medication } from './model';

export type Named = Pick<Medication, 'common_name' | 'common_name_translation' | 'common_name_translations'>;

/** The server's translations follow the language; a medication that came from the search has only the one. */
export function translatedName(medication: Named): string | undefined {
  const { common_name_translations: all, common_name_translation: one } = medication;
  return (all?.length ? all.find(({ language }) => language === getLang())?.value : one) || undefined;
}

/** The common name in the user's language, as far as it is known. */
export function shownName(medication: Named): string {
  return translatedName(medication) ?? medication.common_name;
}
