/*
 * Holds the texts, weekday names, decimal mark and date formats that the charts write with.
 * initTranslations replaces them together and has to run before a chart is drawn, since it does
 * not rewrite finished drawings. Until then texts are empty, and the rest is English.
 */
import { decimalMarkOf, withMark } from '@/core/decimals';
import type { ChartTextTable } from '@/modules/Insights/Chart/contract';

const english = 'Sun Mon Tue Wed Thu Fri Sat';

/**
 * Sunday first and split at blanks, so a name may hold none itself. A language without an entry
 * gets the English names.
 */
const weekdays: Readonly<Record<string, string>> = {
  de: 'So Mo Di Mi Do Fr Sa',
  es: 'dom lun mar mié jue vie sáb',
  fr: 'dim. lun. mar. mer. jeu. ven. sam.',
  ko: '일 월 화 수 목 금 토',
  ru: 'вс пн вт ср чт пт сб',
  'zh-hans': '星期日 星期一 星期二 星期三 星期四 星期五 星期六',
};

const dateFormats = (locale: string) => ({
  figures: new Intl.DateTimeFormat(locale, { year: 'numeric', month: '2-digit', day: '2-digit' }),
  dayAndMonth: new Intl.DateTimeFormat(locale, { month: 'short', day: 'numeric' }),
});

let texts: Partial<ChartTextTable> = {};
let weekdaysShown = english;
let decimalMark = '.';
let dates = dateFormats('en');

export function initTranslations(table: ChartTextTable, language: string, dateLocale: string): void {
  texts = table;
  weekdaysShown = weekdays[language] ?? english;
  decimalMark = decimalMarkOf(language);
  dates = dateFormats(dateLocale);
  document.documentElement.lang = language;
}

/** A value fills the text's "{0}". */
export function translate(key: keyof ChartTextTable, value?: number | string): string {
  // An unknown key gives an empty text. Only the first "{0}" is filled, and a text that has one
  // needs a value, or it reads "undefined".
  return (texts[key] ?? '').replace('{0}', String(value));
}

/** With the language's decimal mark. */
export function numberText(value: number): string {
  return withMark(value, decimalMark);
}

// In the order that the app's dates have: 5 April written month first reads as 4 May in most of the world.
export const dateInFigures = (date: Date) => dates.figures.format(date);
export const dayAndMonth = (date: Date) => dates.dayAndMonth.format(date);

/** Sunday first. */
export function weekdayNames(): readonly string[] {
  return weekdaysShown.split(' ');
}

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
