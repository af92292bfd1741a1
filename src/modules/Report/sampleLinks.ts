import { type Language, languages } from '@/core/catalogs/languages';
import type { ConfigKey } from '@/core/config/defaults';
import { getConfig } from '@/core/config/getConfig';

const keys: Readonly<Record<Language, ConfigKey>> = {
  en: 'BRV_SAMPLE_REPORT_LINK_EN',
  de: 'BRV_SAMPLE_REPORT_LINK_DE',
  es: 'BRV_SAMPLE_REPORT_LINK_ES',
  fr: 'BRV_SAMPLE_REPORT_LINK_FR',
  ko: 'BRV_SAMPLE_REPORT_LINK_KO',
  ru: 'BRV_SAMPLE_REPORT_LINK_RU',
  'zh-rCN': 'BRV_SAMPLE_REPORT_LINK_ZH',
};

/** Empty when the build has no sample in that language. */
export function sampleLink(language: Language): string {
  const link = getConfig(keys[language]);
  return link.startsWith('/') ? getConfig('BRV_API_SERVER').replace(/\/+$/, '') + link : link;
}

/** Any other address could make the app save and open a stranger's file. */
export function isSampleLink(link: unknown): link is string {
  return Boolean(link) && languages.some((language) => sampleLink(language) === link);
}
