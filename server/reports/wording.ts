/*
 * Gives the report its words, numbers and dates in one language. `wordingOf` picks the app's
 * tables for the language, builds the formatters once and returns functions that share them. Where
 * a table lacks an entry, a function falls back to English, to a plain pattern or to the name
 * itself, so a gap in the translations doesn't break a report. Dates are formatted in UTC, so
 * callers must pass times that already include the user's offset.
 */
import type { Phrase } from '@/core/catalogs/phrases/en';
import { shared } from '@/core/catalogs/shared';
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { decimalMarkOf, withMark } from '@/core/decimals';
import { de as deNames } from '@/modules/Fields/fieldNames/de';
import { en as enNames } from '@/modules/Fields/fieldNames/en';
import { es as esNames } from '@/modules/Fields/fieldNames/es';
import { fr as frNames } from '@/modules/Fields/fieldNames/fr';
import { ko as koNames } from '@/modules/Fields/fieldNames/ko';
import { ru as ruNames } from '@/modules/Fields/fieldNames/ru';
import { zhRCN as zhNames } from '@/modules/Fields/fieldNames/zh-rCN';
import { de as deMeds } from '@/modules/Meds/texts/de';
import { en as enMeds } from '@/modules/Meds/texts/en';
import { es as esMeds } from '@/modules/Meds/texts/es';
import { fr as frMeds } from '@/modules/Meds/texts/fr';
import { ko as koMeds } from '@/modules/Meds/texts/ko';
import { ru as ruMeds } from '@/modules/Meds/texts/ru';
import { zhRCN as zhMeds } from '@/modules/Meds/texts/zh-rCN';
import { de as deReport } from '@/modules/Report/texts/de';
import { en as enReport } from '@/modules/Report/texts/en';
import { es as esReport } from '@/modules/Report/texts/es';
import { fr as frReport } from '@/modules/Report/texts/fr';
import { ko as koReport } from '@/modules/Report/texts/ko';
import { ru as ruReport } from '@/modules/Report/texts/ru';
import { zhRCN as zhReport } from '@/modules/Report/texts/zh-rCN';
import type { ServerLanguage } from '../frame/languages';
import { texts } from './texts';

type Table = Readonly<Record<string, string | null | undefined>>;

/**
 * The record type demands an entry for every `ServerLanguage`, so a new language fails to compile
 * until it has its tables.
 */
const tables: Readonly<Record<ServerLanguage, { names: Table; meds: Table; report: Table }>> = {
  en: { names: enNames, meds: enMeds, report: enReport },
  de: { names: deNames, meds: deMeds, report: deReport },
  es: { names: esNames, meds: esMeds, report: esReport },
  fr: { names: frNames, meds: frMeds, report: frReport },
  ko: { names: koNames, meds: koMeds, report: koReport },
  ru: { names: ruNames, meds: ruMeds, report: ruReport },
  'zh-hans': { names: zhNames, meds: zhMeds, report: zhReport },
};

/** How a report puts things in one language. It takes the app's own words, so that both read alike. */
export function wordingOf(language: ServerLanguage) {
  const { names, meds, report } = tables[language];
  const dates = new Intl.DateTimeFormat(language, { dateStyle: 'long', timeZone: 'UTC' });
  const fullDates = new Intl.DateTimeFormat(language, { dateStyle: 'full', timeZone: 'UTC' });
  // English shows midnight as 12:00 AM, the others as 00:00.
  const times = new Intl.DateTimeFormat(language, {
    dateStyle: 'full',
    timeStyle: 'short',
    hourCycle: language === 'en' ? 'h12' : 'h23',
    timeZone: 'UTC',
  });
  const plurals = new Intl.PluralRules(language);
  const decimalMark = decimalMarkOf(language);
  // Looks only at the table's own keys. A name typed by a user, such as "constructor", would
  // otherwise find an inherited function.
  const find = (table: Table, key: string) => (Object.hasOwn(table, key) ? table[key] : undefined);
  // The catalogs of the app know Simplified Chinese under another tag than the server does.
  const phrase = (name: Phrase) => shared(name, language === 'zh-hans' ? 'zh-rCN' : language);
  return {
    language,
    own: (key: keyof typeof texts) => texts[key][language],
    phrase,
    // Only a missing text falls back to English; an empty one stays empty.
    app: (key: keyof typeof enReport) => (report[key] ?? enReport[key]).trim(),
    // A name that isn't built in, such as a place the user added, comes back as it is.
    builtInValue: (name: string) => find(names, name) ?? name,
    /** The amount can be any text, such as "1/2". */
    dosage: (amount: string, unit: string) => {
      // For "21" and "Tablets" in Russian the key is `constants_dosage_tablets_count_one`.
      const count = `constants_dosage_${unit.toLowerCase()}_count`;
      // "1/2" becomes NaN, for which the rules choose "other".
      const form = plurals.select(Number(amount));
      // A unit without texts is put behind the amount as it is, so "5" and "ml" give "5 ml".
      const text = find(meds, `${count}_${form}`) ?? find(meds, `${count}_other`) ?? `{0} ${unit}`;
      // Passed as a function, because `replace` gives "$" a special meaning in a plain replacement
      // text, and the amount can be any text.
      return text.replace('{0}', () => amount);
    },
    list: (items: readonly string[]) => items.join(phrase('list_separator')),
    // Rounds to one decimal, 5.46 to 5.5, unless the options say otherwise.
    number: (value: number, options?: Intl.NumberFormatOptions) =>
      value.toLocaleString(language, { maximumFractionDigits: 1, ...options }),
    /** A text that holds numbers, with the language's decimal mark. */
    decimals: (text: string) => withMark(text, decimalMark),
    day: (day: number) => dates.format(day * MILLISECONDS_IN_DAY),
    // Parts that both days share, such as the month and year, are written once, and equal days
    // give a single date.
    days: (first: number, last: number) =>
      dates.formatRange(first * MILLISECONDS_IN_DAY, last * MILLISECONDS_IN_DAY),
    fullDate: (reading: number) => fullDates.format(reading),
    reading: (reading: number) => times.format(reading),
  };
}

export type Wording = ReturnType<typeof wordingOf>;
