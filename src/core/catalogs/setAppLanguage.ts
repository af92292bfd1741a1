/*
 * Resolves the setting to a catalog language, then brings the catalogs and the page in line with
 * it before announcing the change.
 */
import { preferredLocales } from '@/platform/locale';
import { setPageLanguage } from '@/platform/pageRoot';
import { switchCatalogs } from './catalogIndex';
import { announceLanguageChange } from './LanguageProvider';
import { catalogTag, localeTag } from './languages';
import { SharedStrings } from './SharedStrings';

/** Applies the language setting: a language code, or "default" to follow the device. */
export function setAppLanguage(setting: string): void {
  const tag = setting === 'default' ? (preferredLocales()[0] ?? 'en') : setting;
  // Goes first, because the later steps read the resolved language back: "de-AT" becomes "de"
  // here.
  SharedStrings.setLanguage(catalogTag(tag));
  switchCatalogs(SharedStrings.getLanguage());
  setPageLanguage(localeTag(SharedStrings.getLanguage()));
  announceLanguageChange();
}
