export const device = { locales: ['en-US'] };

export function preferredLocales(): string[] {
  return device.locales;
}
