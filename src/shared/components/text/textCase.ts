import { SharedStrings } from '@/core/catalogs/SharedStrings';

/** "hELLO wORLD" becomes "Hello world". */
export function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}

/**
 * The case in which buttons and links show their captions; takes numbers, too. English phrases are kept in
 * title case. The other languages are written as they are shown: lowering them would spoil German nouns.
 */
export function toSentenceCase(value: unknown): string {
  const text = String(value);
  return SharedStrings.getLanguage() === 'en'
    ? capitalize(text)
    : text.charAt(0).toUpperCase() + text.slice(1);
}

/** Raises the first letter of each word and leaves the others: "back/neck PAIN" becomes "Back/Neck PAIN". */
export function toCapitalCase(text: string, separator = ' '): string {
  const result = text
    .split(separator)
    .map((piece) => piece.charAt(0).toUpperCase() + piece.slice(1))
    .join(separator);
  return separator === ' ' && result.includes('/') ? toCapitalCase(result, '/') : result;
}
