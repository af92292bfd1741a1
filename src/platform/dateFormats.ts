export type DateStyle = 'full' | 'long' | 'medium' | 'short';
export type DatePatterns = Record<DateStyle, string>;

// Each field is named, since the phone's engine does not promise the ready-made `dateStyle` and `timeStyle`.
const dateFields: Record<DateStyle, Intl.DateTimeFormatOptions> = {
  full: { weekday: 'long', year: 'numeric', month: 'long', day: 'numeric' },
  long: { year: 'numeric', month: 'long', day: 'numeric' },
  medium: { year: 'numeric', month: 'short', day: 'numeric' },
  short: { year: 'numeric', month: '2-digit', day: '2-digit' },
};

export function localeUses24Hours(locale: string): boolean {
  const { hourCycle } = new Intl.DateTimeFormat(locale, { hour: 'numeric' }).resolvedOptions();
  return hourCycle === 'h23' || hourCycle === 'h24';
}

/** Patterns of day, month, year and punctuation only: a word among them would be read as more fields. */
export function datePatterns(locale: string): DatePatterns {
  const patternOf = (style: 'long' | 'medium' | 'short', month: string) => {
    const tokens: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = { day: 'dd', month, year: 'yyyy' };
    return new Intl.DateTimeFormat(locale, dateFields[style])
      .formatToParts(0)
      .map(({ type, value }) => tokens[type] ?? value.replace(/[^.,/-]+/g, ' '))
      .join('')
      .replace(/[ .,]+$/, '');
  };
  const long = patternOf('long', 'MMMM');
  return { full: long, long, medium: patternOf('medium', 'MMM'), short: patternOf('short', 'MM') };
}

export function timePatterns(locale: string, uses24Hours: boolean): DatePatterns {
  // Korean and Chinese name the half of the day first.
  const withHalf = (time: string) => (/^(ko|zh)\b/.test(locale) ? `A ${time}` : `${time} A`);
  const short = uses24Hours ? 'HH:mm' : withHalf('h:mm');
  const long = uses24Hours ? 'HH:mm:ss' : withHalf('h:mm:ss');
  return { full: long, long, medium: short, short };
}

function timeFields(style: DateStyle, uses24Hours: boolean): Intl.DateTimeFormatOptions {
  return {
    hour: uses24Hours ? '2-digit' : 'numeric',
    minute: '2-digit',
    second: style === 'full' || style === 'long' ? '2-digit' : undefined,
    hourCycle: uses24Hours ? 'h23' : 'h12',
  };
}

const formatters = new Map<string, Intl.DateTimeFormat>();

/** What a clock shows, in ms as if it stood at UTC; a style of "none" leaves that half out. */
export function formatReading(
  reading: number,
  dateStyle: DateStyle | 'none',
  timeStyle: DateStyle | 'none',
  locale: string,
  uses24Hours: boolean,
): string {
  if (dateStyle === 'none' && timeStyle === 'none') return '';
  const key = [dateStyle, timeStyle, locale, uses24Hours].join();
  const formatter =
    formatters.get(key) ??
    new Intl.DateTimeFormat(locale, {
      ...(dateStyle !== 'none' && dateFields[dateStyle]),
      ...(timeStyle !== 'none' && timeFields(timeStyle, uses24Hours)),
      timeZone: 'UTC',
    });
  formatters.set(key, formatter);
  return formatter.format(reading);
}
