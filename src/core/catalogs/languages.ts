/** The interface languages, in the order in which every catalog lists them. */
export const languages = ['en', 'de', 'es', 'fr', 'ko', 'ru', 'zh-rCN'] as const;

export type Language = (typeof languages)[number];

/** "zh-rCN" is the name of a resource folder, not a locale tag; libraries want the real one. */
export function localeTag(language: Language): string {
  return language === 'zh-rCN' ? 'zh-CN' : language;
}

/**
 * Belongs among the options of every `Intl` object. Otherwise the phone's engine takes the device's language in place
 * of a locale that it doesn't list exactly, such as "zh-CN" or "en-IR".
 */
export const byLanguage = { localeMatcher: 'lookup' } as const;

const simplifiedChineseTag = /^zh-hans|^zh-cn$|^zh-rcn$/i;

/** A device names Simplified Chinese in many ways; the catalogs know one. */
export function catalogTag(deviceTag: string): string {
  return simplifiedChineseTag.test(deviceTag) ? 'zh-rCN' : deviceTag;
}
