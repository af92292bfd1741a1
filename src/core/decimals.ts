import { byLanguage } from './catalogs/languages';

/** A comma in German, a point in English. */
export function decimalMarkOf(language: string): string {
  return new Intl.NumberFormat(language, byLanguage).format(0.5).charAt(1);
}

/** The points between digits become the mark. */
export function withMark(text: number | string, decimalMark: string): string {
  return String(text).replace(/(\d)\.(?=\d)/g, `$1${decimalMark}`);
}

const parts: Readonly<Record<string, string>> = {
  '¼': '25',
  '½': '5',
  '¾': '75',
  '⅛': '125',
  '⅜': '375',
  '⅝': '625',
  '⅞': '875',
};

const typedNumber = /^(\d*)(?:([.,·٫])(\d*)|\s?([¼½¾⅛⅜⅝⅞]))?$/;

/** The digits and marks of Arabic, Persian and Chinese keyboards become those that the others write. */
function withPlainMarks(typed: string): string {
  return typed
    .replace(/[٠-٩۰-۹０-９]/g, (digit) => String(digit.charCodeAt(0) & 15))
    .replace(/，/g, ',')
    .replace(/[。．]/g, '.');
}

/**
 * The typed number as it is stored, "1.5" for "1,5" or "1½"; empty when there is none yet. What isn't plainly one
 * number is null, and must never be taken for another one: "1/2", "4-6", or "1,125" where the decimal mark is a
 * point, so that it may mean thousands.
 */
export function readDecimal(typed: string, decimalMark: string): string | null {
  const found = typedNumber.exec(withPlainMarks(typed).trim());
  if (!found) return null;
  const [, whole = '', mark, decimals = '', part] = found;
  if (!whole && !decimals && !part) return '';
  const isForeign = (mark === '.' || mark === ',') && mark !== decimalMark;
  if (isForeign && decimals.length === 3 && /^[1-9]\d{0,2}$/.test(whole)) return null;
  return shortestDecimal(`${whole}.${part ? parts[part] : decimals}`);
}

/** "1.000" and "2.500" may mean thousands, and a wrong guess is a dose that is a thousand times off. */
const groupedThousands = /^[1-9]\d{0,2}\.\d\d0$/;

/**
 * A stored "05.50" becomes "5.5"; what isn't plainly one number becomes null. Works on the digits, so that none is
 * rounded away.
 */
export function shortestDecimal(text?: string | null): string | null {
  const [number = '', whole, fraction] = /^(\d*)(?:\.(\d*))?$/.exec(text?.trim() ?? '') ?? [];
  if ((!whole && !fraction) || groupedThousands.test(number)) return null;
  const decimals = fraction?.replace(/0+$/, '');
  return `${whole?.replace(/^0+/, '') || '0'}${decimals ? `.${decimals}` : ''}`;
}

/** A stored dose in its shortest form. Some hold the comma that was typed, and some, such as "1-2", are no number. */
export function tidyAmount(stored?: string | number | null): string {
  const text = String(stored ?? '');
  return shortestDecimal(text.replace(/[,，。]/g, '.')) ?? text;
}
