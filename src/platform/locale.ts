import { getLocales } from 'expo-localization';

/** The locale tags that the user prefers, the first one most. */
export function preferredLocales(): string[] {
  return getLocales().map((locale) => locale.languageTag);
}
