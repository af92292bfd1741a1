/** The languages as calls name them. */
export const serverLanguages = ['en', 'de', 'es', 'fr', 'ko', 'ru', 'zh-hans'] as const;

export type ServerLanguage = (typeof serverLanguages)[number];

export type Translated = Readonly<Record<ServerLanguage, string>>;

/** One text in every language, in the order above. */
export function translated(
  ...[en, de, es, fr, ko, ru, zh]: readonly [string, string, string, string, string, string, string]
): Translated {
  return { en, de, es, fr, ko, ru, 'zh-hans': zh };
}

export function toLanguage(code: unknown): ServerLanguage {
  return serverLanguages.find((language) => language === code) ?? 'en';
}
