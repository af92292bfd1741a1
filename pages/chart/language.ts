import { decimalMarkOf, withMark } from '@/core/decimals';
import type { ChartTextTable } from '@/modules/Insights/Chart/contract';

const names = (months: string, weekdays: string, dayPattern = '{day} {month}') => ({
  months: months.split(' '),
  weekdays: weekdays.split(' '),
  dayPattern,
});

const english = names('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec', 'Sun Mon Tue Wed Thu Fri Sat');

const dateNames: Readonly<Record<string, typeof english>> = {
  de: names(
    'Jan. Feb. März Apr. Mai Juni Juli Aug. Sep. Okt. Nov. Dez.',
    'So Mo Di Mi Do Fr Sa',
    '{day}. {month}',
  ),
  es: names('ene feb mar abr may jun jul ago sep oct nov dic', 'dom lun mar mié jue vie sáb'),
  fr: names(
    'janv. févr. mars avr. mai juin juil. août sept. oct. nov. déc.',
    'dim. lun. mar. mer. jeu. ven. sam.',
  ),
  ko: names('1월 2월 3월 4월 5월 6월 7월 8월 9월 10월 11월 12월', '일 월 화 수 목 금 토', '{month} {day}일'),
  ru: names('янв фев мар апр мая июн июл авг сен окт ноя дек', 'вс пн вт ср чт пт сб'),
  'zh-hans': names(
    '1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月',
    '星期日 星期一 星期二 星期三 星期四 星期五 星期六',
    '{month}{day}日',
  ),
};

let texts: Partial<ChartTextTable> = {};
let locale = english;
let decimalMark = '.';
let figures = new Intl.DateTimeFormat('en');

export function initTranslations(table: ChartTextTable, language: string, dateLocale: string): void {
  texts = table;
  locale = dateNames[language] ?? english;
  decimalMark = decimalMarkOf(language);
  figures = new Intl.DateTimeFormat(dateLocale, { year: 'numeric', month: '2-digit', day: '2-digit' });
  document.documentElement.lang = language;
}

/** A value fills the text's "{0}". */
export function translate(key: keyof ChartTextTable, value?: number | string): string {
  return (texts[key] ?? '').replace('{0}', String(value));
}

/** With the language's decimal mark. */
export function numberText(value: number): string {
  return withMark(value, decimalMark);
}

/** "5 Jan", or with the month first where a number before it would be misread. */
export function dayAndMonth(day: string, month: number): string {
  return locale.dayPattern.replace('{day}', day).replace('{month}', locale.months[month] ?? '');
}

/** In the order that the app's dates have: 5 April written month first reads as 4 May in most of the world. */
export function dateInFigures(date: Date): string {
  return figures.format(date);
}

/** Sunday first. */
export function weekdayNames(): readonly string[] {
  return locale.weekdays;
}

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
