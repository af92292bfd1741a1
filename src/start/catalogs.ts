import { registerCatalogs } from '@/core/catalogs/catalogIndex';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { Api } from '@/core/server/texts';
import { Auth } from '@/modules/Auth/texts';
import { Feed } from '@/modules/Feed/texts';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { Fields } from '@/modules/Fields/texts';
import { Filter } from '@/modules/Filter/texts';
import { ChartTexts } from '@/modules/Insights/texts';
import { Intro } from '@/modules/Intro/texts';
import { Meds } from '@/modules/Meds/texts';
import { Navigator } from '@/modules/Navigator/texts';
import { PainGuide } from '@/modules/PainGuide/texts';
import { Profile } from '@/modules/Profile/texts';
import { Questionnaires } from '@/modules/Questionnaires/texts';
import { Records } from '@/modules/Records/texts';
import { Report } from '@/modules/Report/texts';
import { Settings } from '@/modules/Settings/texts';
import { Sync } from '@/modules/Sync/texts/Sync';
import { Upgrade } from '@/modules/Sync/texts/Upgrade';
import { Start } from './texts';

export const catalogs = {
  Api,
  Auth,
  ChartTexts,
  Feed,
  FieldNames,
  Fields,
  Filter,
  Intro,
  Meds,
  Navigator,
  PainGuide,
  Profile,
  Questionnaires,
  Records,
  Report,
  Settings,
  SharedStrings,
  Start,
  Sync,
  Upgrade,
};

registerCatalogs(catalogs);
