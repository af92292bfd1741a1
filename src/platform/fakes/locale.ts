/*
 * Answers from the changeable `device` object at each call, so a test's change shows at the next
 * one.
 */
import type { DateSettings } from '../locale';

export const device = {
  locales: ['en-US'],
  uses24Hours: null as boolean | null,
  timeZone: null as string | null,
};

export function preferredLocales(): string[] {
  return device.locales;
}

export function dateSettings(): DateSettings {
  // "en-US" gives "US", and a plain "en" gives null. The list needs an entry, since `Intl.Locale`
  // throws on undefined.
  const region = new Intl.Locale(device.locales[0]!).region ?? null;
  return { region, uses24Hours: device.uses24Hours };
}

export function timeZoneName(): string | null {
  return device.timeZone;
}
