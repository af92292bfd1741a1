import { getLang } from '@/core/catalogs/getLang';
import { getMixtNames } from '@/modules/Fields/medicationDisplay';
import type { Medication } from '@/modules/Meds/model';
import { capitalize } from '@/shared/components';

type Named = Pick<Medication, 'common_name' | 'common_name_translation' | 'common_name_translations'>;

/** The server's translations follow the language; a medication that came from the search has only the one. */
export function translatedName(medication: Named): string | undefined {
  const { common_name_translations: all, common_name_translation: one } = medication;
  return (all?.length ? all.find(({ language }) => language === getLang())?.value : one) || undefined;
}

/** The common name in the user's language, as far as it is known. */
export function shownName(medication: Named): string {
  return translatedName(medication) ?? medication.common_name;
}

const tidy = (names: readonly string[]) =>
  names
    .map((name) => name.trim())
    .filter(Boolean)
    .map((name) => capitalize(name));

/** The ingredients that each take a strength; there is always one. */
export function ingredientsOf(medication: Named): string[] {
  const name = medication.common_name;
  const own = name.includes('mixt') ? tidy(name.slice(0, name.lastIndexOf('mixt')).split(' - ')) : [];
  if (own.length === 0) return [name];
  const translated = tidy(getMixtNames(translatedName(medication) ?? ''));
  // With another number of names, a strength would stand beside the wrong ingredient.
  return translated.length === own.length ? translated : own;
}
