import type { Auth } from '../../modules/Auth/texts';
import type { Feed } from '../../modules/Feed/texts';
import type { Fields } from '../../modules/Fields/texts';
import type { Filter } from '../../modules/Filter/texts';
import type { Intro } from '../../modules/Intro/texts';
import type { Meds } from '../../modules/Meds/texts';
import type { Navigator } from '../../modules/Navigator/texts';
import type { Profile } from '../../modules/Profile/texts';
import type { Records } from '../../modules/Records/texts';
import type { Report } from '../../modules/Report/texts';
import type { Settings } from '../../modules/Settings/texts';
import type { Api } from '../../modules/Sync/texts/Api';
import type { Sync } from '../../modules/Sync/texts/Sync';
import type { Upgrade } from '../../modules/Sync/texts/Upgrade';
import type { SharedStrings } from './SharedStrings';

/** The catalogs that switch their language together. */
export interface Catalogs {
  readonly Api: typeof Api;
  readonly Auth: typeof Auth;
  readonly Feed: typeof Feed;
  readonly Fields: typeof Fields;
  readonly Filter: typeof Filter;
  readonly Intro: typeof Intro;
  readonly Meds: typeof Meds;
  readonly Navigator: typeof Navigator;
  readonly Profile: typeof Profile;
  readonly Records: typeof Records;
  readonly Report: typeof Report;
  readonly Settings: typeof Settings;
  readonly SharedStrings: typeof SharedStrings;
  readonly Sync: typeof Sync;
  readonly Upgrade: typeof Upgrade;
}

let registered: Partial<Catalogs> = {};

/** Start-up hands over all of them; a test only those that it reads. */
export function registerCatalogs(catalogs: Partial<Catalogs>): void {
  registered = catalogs;
}

/** How code below the features asks for a feature's texts. */
export function catalog<Name extends keyof Catalogs>(name: Name): Catalogs[Name] {
  const found = registered[name];
  if (!found) throw new Error(`The catalog ${name} is not registered`);
  return found;
}

export function switchCatalogs(language: string): void {
  for (const each of Object.values(registered)) each.setLanguage(language);
}
