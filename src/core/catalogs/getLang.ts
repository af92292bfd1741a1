import { SharedStrings } from './SharedStrings';

/** The current language as the server names it. */
export function getLang(): string {
  const language = SharedStrings.getLanguage();
  return language === 'zh-rCN' ? 'zh-hans' : language;
}
