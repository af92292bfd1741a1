import type { Language } from '@/core/catalogs/languages';
import { de } from './de';
import { en, type Pages } from './en';
import { es } from './es';
import { fr } from './fr';
import { ko } from './ko';
import { ru } from './ru';
import { zhRCN } from './zh-rCN';

/** The help and legal pages, packed with the app so that they open without a network. */
export const pages: Readonly<Record<Language, Pages>> = { en, de, es, fr, ko, ru, 'zh-rCN': zhRCN };
