import type { Language } from './languages';
import { de } from './phrases/de';
import { en, type Phrase, type Phrases } from './phrases/en';
import { es } from './phrases/es';
import { fr } from './phrases/fr';
import { ko } from './phrases/ko';
import { ru } from './phrases/ru';
import { zhRCN } from './phrases/zh-rCN';

const phraseTable: Readonly<Record<Language, Phrases>> = { en, de, es, fr, ko, ru, 'zh-rCN': zhRCN };

/** A phrase that several features show. Catalogs take it in while their tables are built. */
export function shared(phrase: Phrase, language: Language): string {
  const text = phraseTable[language]?.[phrase] ?? en[phrase];
  if (text !== undefined) return text;
  console.log(`Not found shared string: ${phrase}`);
  return phrase;
}
