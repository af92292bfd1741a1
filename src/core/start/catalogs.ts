/*
 * Gathers the texts of the features in one object and registers it as a side effect of the import,
 * so a module that needs them registered only has to import this one first.
 */
import { Auth } from '../../modules/Auth/texts';
import { Feed } from '../../modules/Feed/texts';
import { Fields } from '../../modules/Fields/texts';
import { Filter } from '../../modules/Filter/texts';
import { Intro } from '../../modules/Intro/texts';
import { Meds } from '../../modules/Meds/texts';
import { Navigator } from '../../modules/Navigator/texts';
import { Profile } from '../../modules/Profile/texts';
import { Records } from '../../modules/Records/texts';
import { Report } from '../../modules/Report/texts';
import { Settings } from '../../modules/Settings/texts';
import { Api } from '../../modules/Sync/texts/Api';
import { Sync } from '../../modules/Sync/texts/Sync';
import { Upgrade } from '../../modules/Sync/texts/Upgrade';
import { registerCatalogs, type Catalogs } from '../catalogs/catalogIndex';
import { SharedStrings } from '../catalogs/SharedStrings';

/**
 * The shorthand keys turn the import names into catalogue names, so renaming an import here also
 * renames its catalogue.
 */
export const catalogs: Catalogs = {
  Api,
  Auth,
  Feed,
  Fields,
  Filter,
  Intro,
  Meds,
  Navigator,
  Profile,
  Records,
  Report,
  Settings,
  SharedStrings,
  Sync,
  Upgrade,
};

registerCatalogs(catalogs);
