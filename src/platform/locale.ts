import { getCalendars, getLocales } from 'expo-localization';
import { AppState } from 'react-native';

/** The locale tags that the user prefers, the first one most. */
export function preferredLocales(): string[] {
  return getLocales().map((locale) => locale.languageTag);
}

export interface DateSettings {
  /** Like "DE"; null for a language without one. */
  readonly region: string | null;
  /** Null in a browser, which doesn't tell. */
  readonly uses24Hours: boolean | null;
}

let known: DateSettings | undefined;
AppState.addEventListener('change', () => (known = undefined));

/**
 * What the device's settings say about dates. They are kept until the user may have changed them outside the app:
 * asking is slow, and every date in a list asks.
 */
export function dateSettings(): DateSettings {
  known ??= {
    region: getLocales()[0].languageRegionCode,
    uses24Hours: getCalendars()[0].uses24hourClock,
  };
  return known;
}

/** The zone's name in the time-zone database, such as "Europe/Berlin"; null where the device doesn't tell. */
export function timeZoneName(): string | null {
  return getCalendars()[0].timeZone;
}
