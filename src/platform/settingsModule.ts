import { getCalendars } from 'expo-localization';
import { AppState } from 'react-native';
import {
  type DatePatterns,
  datePatterns,
  type DateStyle,
  formatReading,
  localeUses24Hours,
  timePatterns,
} from './dateFormats';
import { preferredLocales } from './locale';
import { systemSettings } from './systemSettings';

export type { DatePatterns, DateStyle };

/** Takes the language setting: "default" or the code of an interface language. */
function localeOf(setting: string): string {
  const preferred = preferredLocales();
  const locale =
    setting === 'default' ? preferred[0] : preferred.find((tag) => tag.split('-')[0] === setting);
  // The setting writes Chinese like a resource folder ("zh-rCN").
  return locale ?? setting.replace('-r', '-');
}

/** Asking is slow, and every date in a list asks. The user can change the setting only outside the app. */
const knownClocks = new Map<string, boolean>();
AppState.addEventListener('change', () => knownClocks.clear());

function uses24Hours(locale: string): boolean {
  const answer = knownClocks.get(locale) ?? getCalendars()[0].uses24hourClock ?? localeUses24Hours(locale);
  knownClocks.set(locale, answer);
  return answer;
}

/** The device's settings: its date and time formats, and the system pages where the user grants permissions. */
export const SettingsModule = {
  ...systemSettings,

  /** The zone's name in the time-zone database, such as "Europe/Berlin". */
  async getTimeZone(): Promise<string> {
    return getCalendars()[0].timeZone ?? '';
  },

  async getDateFormats(setting: string): Promise<{ dateFormats: DatePatterns; timeFormats: DatePatterns }> {
    const locale = localeOf(setting);
    return { dateFormats: datePatterns(locale), timeFormats: timePatterns(locale, uses24Hours(locale)) };
  },

  async is24HoursUsed(setting: string): Promise<boolean> {
    return uses24Hours(localeOf(setting));
  },

  /** What a clock shows, in ms as if it stood at UTC, as people read it; a style of "none" leaves that half out. */
  async dateFormat(
    reading: number,
    dateStyle: DateStyle | 'none',
    timeStyle: DateStyle | 'none',
    setting: string,
  ): Promise<string> {
    const locale = localeOf(setting);
    return formatReading(reading, dateStyle, timeStyle, locale, uses24Hours(locale));
  },
};
