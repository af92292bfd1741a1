import { collatorOf } from '@/core/catalogs/collatorOf';
import type { Language } from '@/core/catalogs/languages';
import { memoize } from '@/core/memoize';
import table from './countries.json';

const none = { id: ' ', text: '–' };

/** A blank choice, then every country in the order of the language. `scripts/writeCountries.mjs` makes the table. */
export const allCountries = memoize((language: Language) => {
  const [columns, ...rows] = table;
  const column = columns!.findIndex((name) => name === language.split('-')[0]);
  const countries = rows.map((row) => ({ id: row[0]!, text: row[column]! }));
  const { compare } = collatorOf(language);
  return [none, ...countries.sort((a, b) => compare(a.text, b.text))];
});
