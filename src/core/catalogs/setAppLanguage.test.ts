/*
 * Follows a language setting through to two catalogs and to the server's name for the language, on
 * a device whose locales are faked.
 */
import { Auth } from '@/modules/Auth/texts';
import { device } from '@/platform/fakes/locale';
import { registerCatalogs } from './catalogIndex';
import { getLang } from './getLang';
import { setAppLanguage } from './setAppLanguage';
import { SharedStrings } from './SharedStrings';

test.each([
  ['default', 'de-AT', 'de', 'de'],
  ['default', 'zh-Hans-CN', 'zh-rCN', 'zh-hans'],
  ['default', 'zh-CN', 'zh-rCN', 'zh-hans'],
  ['default', 'zh-Hant-TW', 'en', 'en'],
  ['default', 'pt-BR', 'en', 'en'],
  ['zh-rCN', 'de-DE', 'zh-rCN', 'zh-hans'],
  ['ZH-CN', 'de-DE', 'zh-rCN', 'zh-hans'],
  ['fr', 'de-DE', 'fr', 'fr'],
])('the setting "%s" on a device in %s switches the catalogs to %s', (setting, locale, language, server) => {
  registerCatalogs({ Auth, SharedStrings });
  // Only the first locale counts: "pt-BR" matches no catalog and ends at "en", although "es-ES"
  // comes next and has one.
  device.locales = [locale, 'es-ES'];
  setAppLanguage(setting);
  expect([SharedStrings.getLanguage(), Auth.getLanguage()]).toEqual([language, language]);
  expect(getLang()).toBe(server);
});
