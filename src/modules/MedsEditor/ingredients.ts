import { getMixtNames } from '@/modules/Fields/medicationDisplay';
import { type Named, translatedName } from '@/modules/Meds/names';
import { capitalize } from '@/shared/components';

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
