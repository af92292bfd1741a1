/*
 * Answers the app's searches for conditions, medications and brands, and gives other modules the
 * translated names. Each search walks a fixed list and compares simplified text, so case and
 * accents don't count. The lookups by id or common name need an exact match instead.
 */
import type { Area } from '../frame/area';
import { type ServerLanguage, serverLanguages, type Translated } from '../frame/languages';
import { catalogConditions } from './conditions';
import { type CatalogMedication, catalogMedications } from './medications';

export function conditionNames(fid: number): Translated | undefined {
  return catalogConditions.find((condition) => condition.fid === fid)?.names;
}

export function medicationTranslations(commonName: string) {
  const names = medicationNamed(commonName)?.names;
  return names && serverLanguages.map((language) => ({ language, value: names[language] }));
}

function medicationNamed(commonName: string): CatalogMedication | undefined {
  return catalogMedications.find(({ names }) => names.en === commonName);
}

function brandsOf(medication?: CatalogMedication): string[] {
  return ['Generic', ...(medication?.brands ?? [])];
}

/** Few type the accents of a medical name. */
function plain(text: string): string {
  // NFD splits "ä" into "a" and a mark, which the replacement then drops: " Migräne" becomes
  // "migrane". Both sides of a comparison must pass through here. Blank text becomes '', which
  // every name contains.
  return text
    .trim()
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{Mark}/gu, '');
}

function contains(text: string, wanted: string): boolean {
  return plain(text).includes(plain(wanted));
}

/** The caller's language is tried first. */
function matchedLanguage(names: Translated, wanted: string, own: ServerLanguage): ServerLanguage | undefined {
  return [own, ...serverLanguages].find((language) => contains(names[language], wanted));
}

export const catalog: Area = {
  handlers: {
    coreFindConditionPost: ({ language }, { value }) =>
      catalogConditions.flatMap(({ fid, names }) => {
        // A Spanish caller who types "Migraine" misses "Migraña" but matches another language, so
        // the row carries "Migraña" as its translation.
        const matched = matchedLanguage(names, value, language);
        if (!matched) return [];
        // The app offers a translation as a row of its own.
        const translated_value = names[language] === names[matched] ? undefined : names[language];
        return { fid, matched_value: names[matched], matched_language: matched, translated_value };
      }),

    coreFindMedicationPost: ({ language }, { value }) =>
      catalogMedications.flatMap((medication) => {
        const { names, brands, forms, strengths } = medication;
        // "Paracetamol" matches a name and brings "Generic", "Panadol" and "Tylenol"; "tylenol"
        // matches only a brand and brings that row alone.
        const found = matchedLanguage(names, value, language)
          ? brandsOf(medication)
          : brands.filter((brand) => contains(brand, value));
        return found.map((brand_name) => ({
          common_name: names.en,
          common_name_translation: names[language],
          brand_name,
          top_dosage_units: forms,
          top_strengths: strengths,
        }));
      }),

    // An unknown common name still leaves "Generic" to search in.
    coreFindMedicationBrandPost: (_, { value, common_name }) =>
      brandsOf(medicationNamed(common_name)).filter((brand) => contains(brand, value)),
  },
};
