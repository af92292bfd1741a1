import { preferredLocales } from '@/platform/locale';
import { catalogTag, type Language, languages } from './languages';
import type { EnglishTexts, Translation } from './Translation';

export type { EnglishTexts, Translation };

type CatalogTables<English extends EnglishTexts> = { readonly en: English } & {
  readonly [Code in Exclude<Language, 'en'>]: Translation<English>;
};

export class StringCatalog<English extends EnglishTexts = EnglishTexts> {
  private readonly tables: ReadonlyMap<Language, ReadonlyMap<string, string>>;
  private current: Language = 'en';

  constructor(tables: CatalogTables<English>) {
    this.tables = new Map(languages.map((language) => [language, textsOf(tables[language])]));
    this.setLanguage(catalogTag(preferredLocales()[0] ?? 'en'));
  }

  /** The text of a known key. */
  text(key: keyof English & string): string {
    return this.find(key) ?? key;
  }

  /** The text of a key that was put together at run time; undefined when no language holds it. */
  find(key: string): string | undefined {
    return this.tables.get(this.current)?.get(key) ?? this.tables.get('en')?.get(key);
  }

  /** Every text that `find` gives in the current language. */
  all(): Record<string, string> {
    return Object.fromEntries([...(this.tables.get('en') ?? []), ...(this.tables.get(this.current) ?? [])]);
  }

  /** Takes a catalog code or a locale tag, which is shortened part by part until a language matches. */
  setLanguage(tag: string): void {
    for (let rest = tag; rest; rest = rest.slice(0, Math.max(rest.lastIndexOf('-'), 0))) {
      const match = languages.find((language) => language === rest);
      if (match) {
        this.current = match;
        return;
      }
    }
    this.current = 'en';
  }

  getLanguage(): Language {
    return this.current;
  }

  getAvailableLanguages(): Language[] {
    return [...this.tables.keys()];
  }

  readonly formatString = formatString;
}

function textsOf(table: Readonly<Record<string, string | null | undefined>>): Map<string, string> {
  return new Map(Object.entries(table).filter((entry): entry is [string, string] => entry[1] != null));
}

/**
 * Fills "{0}", "{1}" and so on. With a display element (a link, a bold word) among the values, the result is
 * the sequence of fragments for one text block.
 */
export function formatString(text: string, ...values: readonly (string | number)[]): string;
export function formatString<Element>(
  text: string,
  ...values: readonly (string | number | Element)[]
): string | (string | Element)[];
export function formatString(text: string, ...values: readonly unknown[]): unknown {
  const fragments = text.split(/(\{\d+\})/).map((part) => {
    const index = /^\{(\d+)\}$/.exec(part)?.[1];
    const value = index === undefined ? part : values[Number(index)];
    return value === undefined ? part : typeof value === 'number' ? String(value) : value;
  });
  return fragments.every((fragment) => typeof fragment === 'string')
    ? fragments.join('')
    : fragments.filter((fragment) => fragment !== '');
}
