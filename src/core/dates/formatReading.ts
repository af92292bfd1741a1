import { dateSettings } from '@/platform/locale';
import { byLanguage, localeTag } from '../catalogs/languages';
import { SharedStrings } from '../catalogs/SharedStrings';
import { memoize } from '../memoize';

export type DateStyle = 'medium' | 'short' | 'dayAndMonth';

// Each field is named, since the phone's engine does not promise the ready-made `dateStyle` and `timeStyle`.
const dateFields: Record<DateStyle, Intl.DateTimeFormatOptions> = {
  medium: { year: 'numeric', month: 'short', day: 'numeric' },
  short: { year: 'numeric', month: '2-digit', day: '2-digit' },
  dayAndMonth: { month: 'short', day: 'numeric' },
};

/**
 * Region and language decide about a date's order, calendar and digits: English in Thailand would count the years of
 * the Buddha. So a region counts only where people do write the language. Elsewhere English puts the day first, as
 * most of the world does.
 */
const regionalLocale = memoize((tag: string) => {
  const { locale } = new Intl.DateTimeFormat(tag, byLanguage).resolvedOptions();
  if (locale === tag) return tag;
  const [language = tag] = tag.split('-');
  return language === 'en' ? 'en-GB' : language;
});

/** The interface language as the device's region writes it. */
export function dateLocale(): string {
  const language = localeTag(SharedStrings.getLanguage());
  const { region } = dateSettings();
  // Simplified Chinese names its region itself.
  return region && !language.includes('-') ? regionalLocale(`${language}-${region}`) : language;
}

const localeUses24Hours = memoize((locale: string) => {
  const { hourCycle } = new Intl.DateTimeFormat(locale, { hour: 'numeric', ...byLanguage }).resolvedOptions();
  return hourCycle === 'h23' || hourCycle === 'h24';
});

export function uses24Hours(): boolean {
  return dateSettings().uses24Hours ?? localeUses24Hours(dateLocale());
}

/** Writes the halves of the day in Korean, for which newer language data has the English "AM" and "PM". */
const withKoreanHalves = (text: string) => text.replace('AM', '오전').replace('PM', '오후');

const formatters = new Map<string, Intl.DateTimeFormat>();

/**
 * What a clock shows, in ms as if it stood at UTC, as the reader of the interface language writes it. A style of
 * "none" leaves that half out.
 */
export function formatReading(
  reading: number,
  dateStyle: DateStyle | 'none',
  timeStyle: 'short' | 'none' = 'none',
): string {
  if (dateStyle === 'none' && timeStyle === 'none') return '';
  const locale = dateLocale();
  const hourCycle = uses24Hours() ? 'h23' : 'h12';
  const key = [dateStyle, timeStyle, locale, hourCycle].join();
  const formatter =
    formatters.get(key) ??
    new Intl.DateTimeFormat(locale, {
      ...(dateStyle !== 'none' && dateFields[dateStyle]),
      ...(timeStyle !== 'none' && {
        hour: hourCycle === 'h23' ? '2-digit' : 'numeric',
        minute: '2-digit',
        hourCycle,
      }),
      timeZone: 'UTC',
      ...byLanguage,
    });
  formatters.set(key, formatter);
  const formatted = formatter.format(reading);
  const text = locale.startsWith('ko') ? withKoreanHalves(formatted) : formatted;
  // A line never ends within a time.
  return dateStyle === 'none' ? text.replace(/\s/g, '\u00a0') : text;
}
