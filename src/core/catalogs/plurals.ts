import { fr, ru } from 'make-plural/cardinals';
import type { Language } from './languages';
import type { EnglishTexts, StringCatalog } from './StringCatalog';

const pluralForms = ['zero', 'one', 'few', 'many', 'other'] as const;
type PluralForm = (typeof pluralForms)[number];
type Forms = Partial<Record<PluralForm, string>>;

/** Gives the text for a count. The count fills no placeholder: pass it again as a value to show it. */
type PluralFunction = (count: number, ...values: readonly (string | number)[]) => string;
type PluralKey<English> = keyof English extends infer Key
  ? Key extends `${infer Name}_other`
    ? Name
    : never
  : never;

/** One registry for the whole app: no two catalogs may share a plural key. */
const registry = new Map<Language, Map<string, Forms>>();

function pluralizeString(catalog: StringCatalog, key: string): Forms {
  return Object.fromEntries(pluralForms.map((form) => [form, catalog.find(`${key}_${form}`)]));
}

/** Which forms to try for a count. French takes "one" for all below 2, and Russian has forms for few and many. */
function formsToTry(language: Language, count: number): PluralForm[] {
  if (language === 'fr') return [fr(count), 'other'];
  return language === 'ru' ? [ru(count), 'other'] : [count === 1 ? 'one' : 'other'];
}

/** Registers the forms of the keys in every language and gives back a function for each key. */
export function pluralFunc<English extends EnglishTexts, Key extends PluralKey<English> & string>(
  catalog: StringCatalog<English>,
  keys: readonly Key[],
): Record<Key, PluralFunction> {
  const before = catalog.getLanguage();
  for (const language of catalog.getAvailableLanguages()) {
    catalog.setLanguage(language);
    const registered = registry.get(language) ?? new Map<string, Forms>();
    registry.set(language, registered);
    for (const key of keys) {
      if (!registered.has(key)) registered.set(key, pluralizeString(catalog, key));
    }
  }
  catalog.setLanguage(before);

  const functionOf =
    (key: Key): PluralFunction =>
    (count, ...values) => {
      const language = catalog.getLanguage();
      const forms = registry.get(language)?.get(key) ?? {};
      const form = formsToTry(language, count).find((candidate) => forms[candidate] !== undefined);
      return catalog.formatString(withoutEmpty((form && forms[form]) ?? '', values), ...values);
    };
  return Object.fromEntries(keys.map((key) => [key, functionOf(key)])) as Record<Key, PluralFunction>;
}

/** An empty value also removes its space: "every {0} day" becomes "every day". */
function withoutEmpty(text: string, values: readonly (string | number)[]): string {
  return values.reduce<string>(
    (rest, value, index) => (value === '' ? rest.replace(`{${index}} `, '') : rest),
    text,
  );
}

/** A catalog with count-dependent texts keeps their functions as its `plurals`. */
export function withPlurals<English extends EnglishTexts, Key extends PluralKey<English> & string>(
  catalog: StringCatalog<English>,
  keys: readonly Key[],
): StringCatalog<English> & { readonly plurals: Record<Key, PluralFunction> } {
  return Object.assign(catalog, { plurals: pluralFunc(catalog, keys) });
}
