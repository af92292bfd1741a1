import type { Language } from './languages';
import { de } from './phrases/de';
import { en } from './phrases/en';
import { es } from './phrases/es';
import { fr } from './phrases/fr';
import { ko } from './phrases/ko';
import { ru } from './phrases/ru';
import { zhRCN } from './phrases/zh-rCN';

export type Phrase = keyof typeof en;
export type Phrases = Readonly<Record<Phrase, string>>;

export const sharedStrings: Readonly<Record<Language, Phrases>> = { en, de, es, fr, ko, ru, 'zh-rCN': zhRCN };

/** A phrase that several features show. Catalogs take it in while their tables are built. */
export function shared(phrase: Phrase, language: Language): string {
  const text = sharedStrings[language]?.[phrase] || en[phrase];
  if (text) return text;
  console.log(`Not found shared string: ${phrase}`);
  return phrase;
}
