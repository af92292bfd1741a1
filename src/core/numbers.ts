import { type Language, localeTag } from './catalogs/languages';
import { SharedStrings } from './catalogs/SharedStrings';
import { decimalMarkOf, readDecimal, withMark } from './decimals';
import { memoize } from './memoize';

const markOf = memoize((language: Language) => decimalMarkOf(localeTag(language)));
const currentMark = () => markOf(SharedStrings.getLanguage());

/**
 * A number, or a text that holds some, with the decimal mark of the user's language: in German "3.500" is three
 * thousand five hundred. Only for the screen: what is stored, sent or compared keeps its point.
 */
export function withDecimalMark(text: number | string): string {
  return withMark(text, currentMark());
}

/** What was typed in the user's language, as `readDecimal` reads it. */
export function readNumber(typed: string): string | null {
  return readDecimal(typed, currentMark());
}
