import { decimalMarkOf, withMark } from '@/core/decimals';
import type { ChartTextTable } from '@/modules/Insights/Chart/contract';

const names = (months: string, weekdays: string, datePattern: string, dayPattern = '{day} {month}') => ({
  months: months.split(' '),
  weekdays: weekdays.split(' '),
  datePattern,
  dayPattern,
});

const english = names(
  'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec',
  'Sun Mon Tue Wed Thu Fri Sat',
  'MM-DD-YYYY',
);

const dateNames: Readonly<Record<string, typeof english>> = {
  de: names(
    'Jan. Feb. März Apr. Mai Juni Juli Aug. Sep. Okt. Nov. Dez.',
    'So Mo Di Mi Do Fr Sa',
    'DD.MM.YYYY',
    '{day}. {month}',
  ),
  es: names('ene feb mar abr may jun jul ago sep oct nov dic', 'dom lun mar mié jue vie sáb', 'DD/MM/YYYY'),
  fr: names(
    'janv. févr. mars avr. mai juin juil. août sept. oct. nov. déc.',
    'dim. lun. mar. mer. jeu. ven. sam.',
    'DD/MM/YYYY',
  ),
  ko: names(
    '1월 2월 3월 4월 5월 6월 7월 8월 9월 10월 11월 12월',
    '일 월 화 수 목 금 토',
    'YYYY.MM.DD.',
    '{month} {day}일',
  ),
  ru: names('янв фев мар апр мая июн июл авг сен окт ноя дек', 'вс пн вт ср чт пт сб', 'DD.MM.YYYY'),
  'zh-hans': names(
    '1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月',
    '星期日 星期一 星期二 星期三 星期四 星期五 星期六',
    'YYYY/MM/DD',
    '{month}{day}日',
  ),
};

let texts: Partial<ChartTextTable> = {};
let locale = english;
let decimalMark = '.';
let firstWeekday = 0;

export function initTranslations(table: ChartTextTable, language: string): void {
  texts = table;
  locale = dateNames[language] ?? english;
  decimalMark = decimalMarkOf(language);
  firstWeekday = language === 'en' || language === 'ko' ? 0 : 1;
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

/** In the language's own order: 5 April written month first reads as 4 May in most of Europe. */
export function dateInFigures(date: Date): string {
  return locale.datePattern
    .replace('YYYY', String(date.getFullYear()))
    .replace('MM', twoDigits(date.getMonth() + 1))
    .replace('DD', twoDigits(date.getDate()));
}

/** The day that weeks begin on, 0 for Sunday and 1 for Monday. */
export function weekStart(): number {
  return firstWeekday;
}

/** From the first day of the week on. */
export function weekdayNames(): readonly string[] {
  return [...locale.weekdays.slice(firstWeekday), ...locale.weekdays.slice(0, firstWeekday)];
}

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
