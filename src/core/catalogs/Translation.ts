// Apart from the catalog, which needs the phone: the local server reads some tables too.

export type EnglishTexts = Readonly<Record<string, string>>;

type PluralEnding = `${string}_${'zero' | 'one' | 'few' | 'many' | 'other'}`;

/**
 * Every key of English. A text may be null, which shows the English one, and a language may add the plural
 * forms that only it needs.
 */
export type Translation<English extends EnglishTexts> = {
  readonly [Key in keyof English]: string | null;
} & { readonly [Key in PluralEnding]?: string | null };
