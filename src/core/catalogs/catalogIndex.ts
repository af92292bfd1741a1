import type { StringCatalog } from './StringCatalog';

type Catalogs = Readonly<Record<string, Pick<StringCatalog, 'setLanguage'>>>;

let registered: Catalogs = {};

/** Names the catalogs that switch their language together. Start-up hands over all; a test those that it reads. */
export function registerCatalogs(catalogs: Catalogs): void {
  registered = catalogs;
}

export function switchCatalogs(language: string): void {
  for (const each of Object.values(registered)) each.setLanguage(language);
}
